using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The life cycle of a mission: set-up, start, and the victory check of every tick.</content>
public abstract partial class BattleBase
{
    /// <summary>The floors on which two raiders may strike at once. Further up, one alone is dangerous.</summary>
    private const int FirstPairs = 3,
        LastPairs = 5;

    private readonly AttackTurns turns = new();
    private bool isLost;

    /// <summary>The mission's progress: kills, chests, steps.</summary>
    protected int progressValue { get; set; }

    /// <summary>Where the player starts.</summary>
    public SceneObject playerStartPoint => Owner.Get<MissionRoom>()!.playerStartPoint;

    /// <summary>Where a player who fell out of the level is put back.</summary>
    public virtual SceneObject ReturnPoint => playerStartPoint;

    /// <summary>What it opens with; null when it starts at once.</summary>
    public virtual MissionIntro? Intro => MissionIntros.Of(Battle.missionId);

    /// <summary>The mission's room.</summary>
    protected static MissionRoom Room => MissionRoom.instance!;

    /// <summary>The battle that the mission is part of.</summary>
    protected static BattleManager Battle => BattleManager.instance!;

    /// <summary>The enemies that are alive.</summary>
    protected static IEnumerable<DetectorHandler> LivingEnemies =>
        Battle.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead() && enemy.teamIndex != Battle.player?.teamIndex);

    /// <summary>
    /// Sets the mission up and then sets <see cref="hasInit"/>. It stays false in a room that lacks the objective, which would be won at
    /// once.
    /// </summary>
    public abstract IEnumerator<Wait> InitMission();

    /// <summary>Runs once the player is in the room, before input is enabled.</summary>
    public virtual void AwakeMission() => InitPlayer();

    /// <summary>Opens the mission with its intro, if it has one, and then starts it.</summary>
    public virtual void Open() => MissionIntroManager.PrepareIntro(this);

    /// <summary>Starts the mission; further calls do nothing.</summary>
    public virtual void StartMission()
    {
        if (onMission || !hasInit || isFinishedMission)
            return;

        // The objectives of a dark-zone run count over both of its maps.
        if (questType != QuestType.AdventureBoss)
            BattleQuestCounterManager.instance.Clear();
        if (MapManager.IsNormalScene)
            UIMissionObjectiveInGame.instance!.FillAllObjective();
        turns.MaxAttackers = questType == QuestType.ProtectNpc || Battle.missionFloorNumber is >= FirstPairs and <= LastPairs ? 2 : 1;
        onMission = true;
        OnMissionStart();
        RefreshInstruction();
    }

    /// <summary>Puts the player at the room's start point, standing still.</summary>
    public void InitPlayer()
    {
        PresetStartMissionPosition();
        Battle.player?.animatorHandler?.Play(States.Idle);
    }

    /// <summary>Puts the player at the room's start point, with the camera behind.</summary>
    public void PresetStartMissionPosition()
    {
        if (Battle.player is not { } player)
            return;
        player.teamIndex = Hostility.PlayerTeam;
        PlayerRoot.Place(player, playerStartPoint.Position, playerStartPoint.Heading);
    }

    /// <summary>Whether its last enemy has fallen. A player who died just before still wins.</summary>
    public virtual bool IsDecided => false;

    /// <summary>Whether the player fell together with the last enemy, and only has to get up to have won.</summary>
    public bool IsWonByTheFallen => IsDecided && Battle.player?.IsDead() == true;

    /// <summary>Stops the mission after a death, until the player has decided how to go on.</summary>
    internal void OnLoss()
    {
        (isLost, onMission) = (true, false);
        BattleQuestCounterManager.instance.PauseTimer();
        NoteFall();
    }

    /// <summary>Resumes the mission after a revive.</summary>
    public virtual void OnRevive()
    {
        TakeLootBack();
        (isLost, onMission) = (false, true);
        BattleQuestCounterManager.instance.ResumeTimer();
    }

    /// <summary>Stops the mission without a result, because the player leaves the room.</summary>
    public void Abort()
    {
        hasInit = onMission = isLost = false;
        (_finishedMissionAction, noted) = (null, default);
        StopRoutines();
        Tween.Cancel(this);
        Tween.Cancel(Owner);
    }

    /// <summary>Updates the objective line at the top of the screen.</summary>
    public virtual void RefreshInstruction() { }

    /// <summary>Runs when the mission starts.</summary>
    protected virtual void OnMissionStart() { }

    /// <summary>Checks for victory; runs every tick of the mission.</summary>
    protected abstract void CheckMissionResult();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // Coins come in streams, and each note is a save.
        if (IsWon && Clock.Ticks % (Clock.Rate / 20) == 0)
            NoteFinds();
        if (!hasInit || !onMission)
            return;
        CheckMissionResult();
        if (questType is not (QuestType.Adventure or QuestType.AdventureBoss))
            turns.Update(Battle.enemys, Battle.player);
    }

    /// <summary>Adds to the progress, unless it is another mission type's, and shows it.</summary>
    protected void CountProgress(QuestType type, int value)
    {
        if (type != questType)
            return;
        progressValue += value;
        RefreshInstruction();
    }

    /// <summary>An objective's text followed by the progress towards a goal.</summary>
    protected string ProgressText(int textId, int goal) => $"{GameLanguageManager.GetStringById(textId)} {progressValue}/{goal}";

    /// <summary>
    /// The goal that is nearest to the player. The present one stays until another is less than half as far, or the arrow would send him to
    /// and fro.
    /// </summary>
    protected static T? NearestGoal<T>(IEnumerable<T> goals, T? present)
        where T : Behaviour =>
        Battle.player?.Owner.Position is { } from
            ? goals.MinBy(goal => Vector3.Distance(goal.Owner.Position, from) * (goal == present ? 0.5f : 1))
            : null;

    /// <summary>Shows the objective line, with an arrow to the target if there is one.</summary>
    protected static void ShowObjective(string text, SceneObject? target = null)
    {
        if (target != null)
            UISpeechManager.instance!.EnterTopInstruction(text, target);
        else
            UISpeechManager.instance!.EnterTopInstruction(text);
    }
}
