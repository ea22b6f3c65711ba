namespace GreyBastion.Game;

/// <content>The life cycle of a mission: set-up, start, and the victory check of every tick.</content>
public abstract partial class BattleBase
{
    private readonly AttackTurns turns = new();

    /// <summary>The mission's progress: kills, chests, steps.</summary>
    protected int progressValue { get; set; }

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

    /// <summary>Starts the mission.</summary>
    public void StartMission()
    {
        if (onMission || !hasInit)
            return;
        BattleQuestCounterManager.instance.Clear();
        UIMissionObjectiveInGame.instance?.FillAllObjective();
        turns.MaxAttackers =
            FormulaManager.getLimitedNumberOfEnemyAttackByFloor(Battle.missionFloorNumber) + (questType == QuestType.ProtectNpc ? 1 : 0);
        onMission = true;
        OnMissionStart();
        RefreshInstruction();
    }

    /// <summary>Puts the player at the room's start point.</summary>
    public void InitPlayer()
    {
        if (Battle.player is not { } player)
            return;
        player.teamIndex = Hostility.PlayerTeam;
        player.Owner.Position = Room.playerStartPoint.Position;
        player.Owner.Rotation = Room.playerStartPoint.Rotation;
        player.rigidBody?.Velocity = default;
        player.animatorHandler?.Play("Idle");
        v3rdPersonCamera.instance?.LookAtPlayerBehind();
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
        if (!hasInit || !onMission)
            return;
        CheckMissionResult();
        if (questType is not (QuestType.Adventure or QuestType.AdventureBoss))
            turns.Update(Battle.enemys, Battle.player);
    }

    /// <summary>Shows the objective line, with an arrow to the target if there is one.</summary>
    protected static void ShowObjective(string text, SceneObject? target = null)
    {
        if (target != null)
            UISpeechManager.instance?.EnterTopInstruction(text, target);
        else
            UISpeechManager.instance?.EnterTopInstruction(text);
    }
}
