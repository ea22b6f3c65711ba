namespace GreyBastion.Game;

/// <summary>The trigger inside a boss room that starts the fight.</summary>
public sealed class BossGameAreaNode : Behaviour
{
    /// <summary>The room that it belongs to.</summary>
    public required BossGameAreaManager areaManager { get; init; }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!other.IsTrigger && other.Owner.Tag == "Player")
            areaManager.TriggerBossFight();
    }
}
