namespace GreyBastion.Desktop;

/// <summary>Left Alt locks the pointer for one frame, which puts it back in the middle of the window.</summary>
internal sealed class cameraRotationControll : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame() => World.Current.Input.IsPointerCaptured = World.Current.Input.WasPressed(Key.LeftAlt);
}
