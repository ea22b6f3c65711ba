using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Defend mode: protect an NPC who works at something while waves attack.</summary>
public sealed class BattleDefendNPCModeHandler : BattleDefendModeHandler
{
    /// <summary>The man at the radio of floor 5. He is met nowhere else, so <see cref="NPCType"/> doesn't list him.</summary>
    internal const NPCType RadioOperator = (NPCType)500021;

    private const int TankMission = 100503;
    private const float npcHp = 75;

    /// <summary>The person to defend on each floor, and what he or she does meanwhile.</summary>
    private static readonly Dictionary<int, (NPCType Npc, DefendNpcType Pose, WorkSite Site)> defended = new()
    {
        [1] = (NPCType.ArmourShop, DefendNpcType.RepairAndInstall, WorkSite.Pump),
        [3] = (NPCType.InfoShop, DefendNpcType.SitAndTyping, WorkSite.Terminal),
        [5] = (RadioOperator, DefendNpcType.RepairAndInstall, WorkSite.Radio),
    };

    /// <summary>The person to defend.</summary>
    public int npcId { get; init; } = (int)NPCType.IntroNPC;

    /// <summary>What the NPC does meanwhile.</summary>
    public DefendNpcType defendType { get; init; }

    /// <summary>What the NPC works at.</summary>
    public required WorkSite Site { get; init; }

    /// <summary>The defended NPC.</summary>
    public NPCDetectorHandler npc => (NPCDetectorHandler)Protected!;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.DefendNpc;

    /// <inheritdoc/>
    protected override int NameId => npcId;

    /// <inheritdoc/>
    protected override int Gunmen => 1;

    /// <inheritdoc/>
    protected override void PlaceProtected(SceneObject point)
    {
        RoomFactory.AddProp(point, WorkSites.Of(Site), Room.Request.Theme);
        Protect(MissionObjects.Npc(npcId, new DefendNPCAIController { onAI = true }), point, npcHp);
        npc.animatorHandler!.Set(Parameters.DefendType, (int)defendType);
        npc.animatorHandler.Set(Parameters.Defend, true);
    }

    /// <inheritdoc/>
    protected override void OnWavesCleared()
    {
        if (Battle.missionId == TankMission)
            Cutscene.Play("CutScene_Tank", FinishedMission);
        else
            FinishedMission();
    }

    [MissionMode(QuestType.DefendNpc)]
    private static BattleDefendNPCModeHandler For(MissionRoom room)
    {
        var floor = room.Request.Floor;
        var (npc, pose, site) = defended.GetValueOrDefault(floor, (NPCType.Story, DefendNpcType.SitAndInjured, WorkSite.Sickbed));
        return new()
        {
            npcId = (int)npc,
            defendType = pose,
            Site = site,
            waveData = FloorWaves.OfDefence(floor),
        };
    }
}
