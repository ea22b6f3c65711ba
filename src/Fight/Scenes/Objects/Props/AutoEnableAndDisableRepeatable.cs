namespace GreyBastion.Fight;

/// <summary>Switches its objects while the player stands there.</summary>
public sealed class AutoEnableAndDisableRepeatable : SwitchedObjects
{
    private const float Volume = 0.4f;

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!IsPlayer(own, other))
            return;
        Switch(false);
        Switch(true);
        SoundHandler.Play3DSound(Owner, "MenuEffect/NoticeMenu", Volume);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (IsPlayer(own, other))
            Switch(false);
    }
}
