namespace GreyBastion.Game;

/// <content>The road of a mission: the room is made ready, the player steps in, it starts, and each tick somebody asks whether it is won.</content>
public abstract partial class BattleBase
{
    private readonly AttackTurns turns = new();

    /// <summary>How far the mission is: kills, chests, steps.</summary>
    protected int progressValue { get; set; }

    /// <summary>Where everything is.</summary>
    protected static MissionRoom Room => MissionRoom.instance!;

    /// <summary>The battle that the mission is part of.</summary>
    protected static BattleManager Battle => BattleManager.instance!;

    /// <summary>Enemies that live.</summary>
    protected static IEnumerable<DetectorHandler> LivingEnemies => Battle.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead() && enemy.teamIndex != Battle.player?.teamIndex);

    /// <summary>Makes the room ready; <see cref="hasInit"/> says that it is. A room that lacks what the mission is about never gets ready: it would be won at once.</summary>
    public abstract IEnumerator<Wait> InitMission();

    /// <summary>The player is in the room, and still can't move.</summary>
    public virtual void AwakeMission() => InitPlayer();

    /// <summary>The player can move: it begins.</summary>
    public void StartMission()
    {
        if (onMission || !hasInit)
            return;
        BattleQuestCounterManager.instance.Clear();
        UIMissionObjectiveInGame.instance?.FillAllObjective();
        turns.Most = FormulaManager.getLimitedNumberOfEnemyAttackByFloor(Battle.missionFloorNumber) + (questType == QuestType.ProtectNpc ? 1 : 0);
        onMission = true;
        OnMissionStart();
        RefreshInstruction();
    }

    /// <summary>Puts the player where the room begins.</summary>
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

    /// <summary>What the player reads at the top about his task.</summary>
    public virtual void RefreshInstruction()
    {
    }

    /// <summary>What a kind of mission does besides when it begins.</summary>
    protected virtual void OnMissionStart()
    {
    }

    /// <summary>Whether it is won, asked every tick while it runs.</summary>
    protected abstract void CheckMissionResult();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!hasInit || !onMission)
            return;
        CheckMissionResult();
        if (questType is not (QuestType.Adventure or QuestType.AdventureBoss))
            turns.Share(Battle.enemys, Battle.player);
    }

    /// <summary>Tells the player his task, and points at what it is about.</summary>
    protected static void Instruct(string text, SceneObject? target = null)
    {
        if (target != null)
            UISpeechManager.instance?.EnterTopInstruction(text, target);
        else
            UISpeechManager.instance?.EnterTopInstruction(text);
    }
}
