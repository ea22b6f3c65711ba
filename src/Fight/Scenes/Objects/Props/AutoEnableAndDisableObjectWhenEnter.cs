namespace GreyBastion.Fight;

/// <summary>Switches its objects when the player first comes by.</summary>
public sealed class AutoEnableAndDisableObjectWhenEnter : SwitchedObjects
{
    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (IsPlayer(own, other))
            Switch(true);
    }
}
