namespace GreyBastion.Game;

/// <summary>The mission of a room: what it asks of the player, and what he has won in it. Each kind of mission has its own.</summary>
public abstract partial class BattleBase : Behaviour, IMissionExperience
{
    private static readonly Sole<BattleBase> sole = new();
    private static readonly WorldLocal<MissionWinnings> won = new(static () => new MissionWinnings());

    /// <summary>The mission of the present room; null where there is none.</summary>
    public static BattleBase? instance => sole.Value;

    /// <summary>Coins picked up in the mission.</summary>
    public static int rewardGold { get => won.Value.Gold; set => won.Value.Gold = value; }

    /// <summary>All experience of the mission.</summary>
    public static int rewardExp { get => won.Value.Experience; set => won.Value.Experience = value; }

    /// <summary>Things picked up in the mission, in order: their ids, and beside them their levels.</summary>
    public static List<int> rewardItems => won.Value.Items;

    /// <inheritdoc cref="rewardItems"/>
    public static List<int> rewardItemLevels => won.Value.Levels;

    public static int killedEnemyInThisMission { get => won.Value.Kills; set => won.Value.Kills = value; }

    public static int killedBossInThisMission { get => won.Value.BossKills; set => won.Value.BossKills = value; }

    /// <summary>What it is about.</summary>
    public abstract QuestType questType { get; }

    /// <summary>Whether the room is ready for it.</summary>
    public bool hasInit { get; protected set; }

    /// <summary>Whether the player is at it: not before it starts, nor after it has ended.</summary>
    public bool onMission { get; protected set; }

    /// <summary>Whether it is won; only the way out is left.</summary>
    public bool isFinishedMission { get; protected set; }

    /// <summary>Experience of the mission that no new level has used up yet.</summary>
    public int CurrentGainedExp { get; set; }

    /// <summary>Whether the one thing was dropped that an advert unlocks.</summary>
    public bool droppedMissionAdc { get; set; }

    /// <summary>Its place among the things picked up; -1 for none.</summary>
    public int missionAdsRewardIndex { get; set; } = -1;

    /// <summary>Something happened in the room; a mission cares for what is of its own kind.</summary>
    public abstract void RefreshMissionProgress(QuestType in_type, int in_value);

    /// <summary>Lets the mission go on, or halts it.</summary>
    public void SetOnMission(bool isOn) => onMission = isOn;

    /// <summary>Experience was won; it may lift the warrior to a new level.</summary>
    public void AddRewardExp(int deltaEXP)
    {
        rewardExp += deltaEXP;
        CurrentGainedExp += deltaEXP;
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: true);
    }

    /// <summary>Whoever gives up keeps nothing of what he learnt.</summary>
    public void ClearXP() => CurrentGainedExp = rewardExp = 0;

    /// <summary>Takes over the room. The maps of one run through the dark zone share what was won.</summary>
    protected override void OnCreate()
    {
        sole.Value = this;
        if (!MapManager.IsDarkZoneScene)
            won.Value = new MissionWinnings();
    }
}
