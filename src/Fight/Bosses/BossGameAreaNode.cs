namespace GreyBastion.Fight;

/// <summary>The trigger inside a boss room that starts the fight.</summary>
public sealed class BossGameAreaNode : Behaviour
{
    private bool isPlayerInside;

    /// <summary>The room that it belongs to.</summary>
    public required BossGameAreaManager areaManager { get; init; }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) => isPlayerInside |= IsPlayer(other);

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other) => isPlayerInside &= !IsPlayer(other);

    /// <summary>A player who fell dead into the room fights once he is revived.</summary>
    protected override void OnFrame()
    {
        if (isPlayerInside)
            areaManager.TriggerBossFight();
    }

    private static bool IsPlayer(Collider other) => !other.IsTrigger && other.Owner.Tag == "Player";
}
