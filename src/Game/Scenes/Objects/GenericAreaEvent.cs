namespace GreyBastion.Game;

/// <summary>The spot where a step springs an area.</summary>
public sealed class GenericAreaEvent : Behaviour
{
    /// <summary>The area.</summary>
    public GameAreaManager? colliderHandler { get => field.Alive(); set; }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!other.IsTrigger && other.Owner.Tag == "Player")
            colliderHandler?.OnTriggerEnterTrap();
    }
}
