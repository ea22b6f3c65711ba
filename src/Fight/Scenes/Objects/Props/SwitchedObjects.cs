namespace GreyBastion.Fight;

/// <summary>Two objects of which one is there, until something enters the trigger beside this component.</summary>
public abstract class SwitchedObjects : Behaviour
{
    /// <summary>What appears; null for nothing.</summary>
    public SceneObject? AutoEnableObject { get; init; }

    /// <summary>What disappears; null for nothing.</summary>
    public SceneObject? AutoDisableObject { get; init; }

    /// <inheritdoc/>
    protected override void OnCreate() => Switch(false);

    /// <summary>Whether the player walked into its trigger, or out of it.</summary>
    protected static bool IsPlayer(Collider own, Collider other) => own.IsTrigger && !other.IsTrigger && other.Owner.Tag == "Player";

    protected void Switch(bool isOn)
    {
        AutoEnableObject?.IsActive = isOn;
        AutoDisableObject?.IsActive = !isOn;
    }
}
