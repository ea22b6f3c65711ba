namespace GreyBastion.Fight;

/// <summary>The trigger at the end of an escort, which reports the NPC's arrival.</summary>
public sealed class BattleProtectNPCExitPoint : Behaviour
{
    private const float Radius = 1.6f;

    /// <summary>Creates the trigger with its mark on the floor.</summary>
    public static SceneObject Make() =>
        new("EscortExit")
        {
            Components =
            [
                new BattleProtectNPCExitPoint(),
                new SphereCollider
                {
                    Radius = Radius,
                    Centre = Vector3.UnitY,
                    IsTrigger = true,
                },
            ],
            Children = [MissionObjects.FloorMark(Radius)],
        };

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Owner.Get<NPCDetectorHandler>() != null)
            BattleBase.instance!.RefreshMissionProgress(QuestType.ProtectNpc, 1);
    }
}
