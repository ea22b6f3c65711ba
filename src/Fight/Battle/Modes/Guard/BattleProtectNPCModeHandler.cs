namespace GreyBastion.Fight;

/// <summary>Escort mode: keep an NPC alive on the way to the exit. Killing every enemy wins too.</summary>
public sealed class BattleProtectNPCModeHandler : BattleGuardModeHandler
{
    private const int StoryFloor = 8,
        StorySession = 3;
    private const float npcHp = 60,
        StartDelay = 2;

    /// <summary>Enemies come this close before they swing, or a walking target would be out of reach by the time the swing lands.</summary>
    private const float StrikeDistance = 1.2f;

    /// <summary>The person to escort on each floor; a stranger on the others.</summary>
    private static readonly Dictionary<int, NPCType> escorted = new()
    {
        [2] = NPCType.ChipShop,
        [8] = NPCType.EnergyDrink,
        [12] = NPCType.ItemShop,
    };

    private readonly ProtectedNPCAIController controller = new() { runSpeed = 1.2f };

    /// <summary>The person to escort.</summary>
    public int npcId { get; init; } = (int)NPCType.IntroNPC;

    /// <summary>The escorted NPC.</summary>
    public NPCDetectorHandler npc => (NPCDetectorHandler)Protected!;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.ProtectNpc;

    /// <inheritdoc/>
    protected override int NameId => npcId;

    /// <inheritdoc/>
    protected override bool IsSafe => progressValue > 0 || !LivingEnemies.Any();

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        var start = playerStartPoint.Add(new SceneObject("NpcStartPoint") { LocalPosition = new(0.9f, 0, 2) });
        Protect(MissionObjects.Npc(npcId, controller), start, npcHp);
        controller.npcPaths.AddRange(Room.pathNodes);
        controller.exitPoint = Room.exitPoint;
        Room.exitPoint.Add(BattleProtectNPCExitPoint.Make());
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        hasInit = Battle.enemys.Count > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value)
    {
        if (in_type == questType)
            progressValue += in_value;
    }

    /// <inheritdoc/>
    public override void RefreshInstruction() => ShowObjective(GameLanguageManager.GetStringById(ModeTexts.StayWithAlly), npc.Owner);

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        base.OnMissionStart();
        Battle.escorted = npc;
        foreach (var enemy in Battle.enemys.Select(ControllerOf))
            enemy.stopDistance = MathF.Min(enemy.stopDistance, StrikeDistance);
        controller.SetMoveLocation(Room.pathNodes.Count == 0 ? Room.exitPoint : null);
        Tween.Delay(this, StartDelay, () => controller.onAI = true);
    }

    /// <inheritdoc/>
    protected override void CheckVictory()
    {
        if (progressValue > 0 && Battle is { missionFloorNumber: StoryFloor, missionSessionId: StorySession })
        {
            onMission = false;
            NoteWin();
            DisableAllEnemyAI();
            Cutscene.Play("Cutscene_Event_7", FinishedMission);
        }
        else if (progressValue > 0 || Battle.enemys.Count == 0)
        {
            FinishedMission();
        }
    }

    [MissionMode(QuestType.ProtectNpc)]
    private static BattleProtectNPCModeHandler For(MissionRoom room) =>
        new() { npcId = (int)escorted.GetValueOrDefault(room.Request.Floor, NPCType.Story) };
}
