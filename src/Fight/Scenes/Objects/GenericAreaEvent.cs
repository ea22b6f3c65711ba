namespace GreyBastion.Fight;

/// <summary>A trigger that sets off a trap area.</summary>
public sealed class GenericAreaEvent : Behaviour
{
    public GameAreaManager? colliderHandler
    {
        get => field.Alive();
        set;
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!other.IsTrigger && other.Owner.Tag == "Player")
            colliderHandler?.OnTriggerEnterTrap();
    }
}
