namespace GreyBastion.Desktop;

/// <summary>Removes a placed target or weight when Delete is pressed.</summary>
internal sealed class mouseClickObjKiller : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (World.Current.Input.WasPressed(Key.Delete))
            Owner.Destroy();
    }
}
