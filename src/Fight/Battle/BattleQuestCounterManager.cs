using static GreyBastion.Domain.QuestCounterType;

namespace GreyBastion.Fight;

/// <summary>Counts what the challenges of a mission ask for.</summary>
public sealed class BattleQuestCounterManager
{
    private static readonly WorldLocal<BattleQuestCounterManager> current = new(static () => new BattleQuestCounterManager());

    private readonly Dictionary<QuestCounterType, int> counters = [];
    private readonly HashSet<QuestCounterType> failed = [];
    private double startedAt = Clock.Now;
    private double? pausedAt;

    /// <summary>The counters of the running game.</summary>
    public static BattleQuestCounterManager instance => current.Value;

    /// <summary>The hardest hit of the mission.</summary>
    public int highestDamage { get; private set; }

    /// <summary>The blows that the player has landed in the mission.</summary>
    public int numberOfHitCount { get; private set; }

    /// <summary>The warrior's level when the mission began.</summary>
    public int FirstLevel { get; private set; }

    /// <summary>Whole seconds since the mission began, without pauses.</summary>
    public int SecondsPlayed => (int)((pausedAt ?? Clock.Now) - startedAt);

    /// <summary>Resets the counters and starts the timer.</summary>
    public void Clear()
    {
        (highestDamage, numberOfHitCount, startedAt, pausedAt) = (0, 0, Clock.Now, null);
        FirstLevel = StaticHelper.HasWarrior ? StaticHelper.GetCurrentWarrior().warriorLv : 0;
        counters.Clear();
        failed.Clear();
    }

    /// <summary>Remembers that a challenge has failed, also on the next map of a dark-zone run.</summary>
    public void Fail(QuestCounterType challenge) => failed.Add(challenge);

    /// <summary>Whether a challenge has failed since the mission began.</summary>
    public bool HasFailed(QuestCounterType challenge) => failed.Contains(challenge);

    /// <summary>Pauses the timer.</summary>
    public void PauseTimer() => pausedAt ??= Clock.Now;

    /// <summary>Resumes the timer.</summary>
    public void ResumeTimer()
    {
        startedAt += Clock.Now - (pausedAt ?? Clock.Now);
        pausedAt = null;
    }

    public void AddCounter(QuestCounterType in_type, int in_value) => counters[in_type] = GetResultCounter(in_type) + in_value;

    public void SetCounter(QuestCounterType in_type, int in_value) => counters[in_type] = in_value;

    /// <summary>A counter's value. Time counters run by themselves; health counters start at 100 percent.</summary>
    public int GetResultCounter(QuestCounterType typeValue) =>
        IsTimeLimit(typeValue) ? SecondsPlayed : counters.GetValueOrDefault(typeValue, IsHealth(typeValue) ? 100 : 0);

    /// <summary>Counts a kill by a skill, if a challenge can ask for that skill.</summary>
    public void AddKillType(SkillTreeType killType)
    {
        if (CombatItemHelper.Find(killType) is { Challenge: not None and var challenge })
            AddCounter(challenge, 1);
    }

    /// <summary>Counts a blow that the player has landed.</summary>
    public void AddHitCount() => numberOfHitCount++;

    /// <summary>Keeps the damage of a hit if none was harder.</summary>
    public void RefreshHighestDamage(int damage) => highestDamage = Math.Max(highestDamage, damage);

    /// <summary>How much a challenge asks for, or allows.</summary>
    public static float GetQuestNeedValue(QuestCounterType quest) =>
        quest switch
        {
            KillEnemy_1
            or OpenTreasureBox_1
            or Kill_Tank_1
            or Kill_Boomer_1
            or Use_Punch_Kill
            or (>= Use_Kick_Kill and <= Use_Laser_Kill) => 1,
            OpenTreasureBox_2 => 2,
            KillEnemy_3 or OpenTreasureBox_3 => 3,
            KillEnemy_5 => 5,
            KillEnemy_7 => 7,
            GetHit_Less_15 => 15,
            GetHit_Less_20 => 20,
            HP_Greater_30 or NPCHP_Greater_30 => 30,
            HP_Greater_50 or NPCHP_Greater_50 => 50,
            TimeAttack_2Min => 120,
            TimeAttack_3Min => 180,
            TimeAttack_4Min => 240,
            TimeAttack_5Min => 300,
            TimeAttack_10Min => 600,
            TimeAttack_15Min => 900,
            _ => 0,
        };

    /// <summary>Whether a challenge is about time.</summary>
    public static bool IsTimeLimit(QuestCounterType quest) =>
        quest is (>= TimeAttack_5Min and <= TimeAttack_15Min) or (>= TimeAttack_2Min and <= TimeAttack_4Min);

    /// <summary>Whether a challenge is about remaining health.</summary>
    public static bool IsHealth(QuestCounterType quest) => quest is HP_Greater_30 or HP_Greater_50 or NPCHP_Greater_30 or NPCHP_Greater_50;
}
