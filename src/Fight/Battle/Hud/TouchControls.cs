namespace GreyBastion.Fight;

/// <summary>The touch controls besides the buttons: the movement stick and the camera drag area.</summary>
public sealed class TouchControls : Group
{
    private readonly CameraPad view = new() { Area = new(0.5f, 0, 0.5f, 1) };

    public TouchControls()
    {
        Add(view);
        Add(Stick);
    }

    /// <summary>The movement stick.</summary>
    public VirtualStick Stick { get; } =
        new()
        {
            Left = 56,
            Bottom = 150,
            Opacity = 0,
            KeyStick = static () => KeyBindings.Current.Direction,
            PadStick = static () => PadBindings.Current.LeftStick,
        };

    /// <summary>Fades in on the first touch, and out for keyboard and gamepad.</summary>
    public void Refresh()
    {
        var isUsed = World.Current.Input.UsesTouch;
        Stick.Opacity += ((isUsed ? 1 : 0) - Stick.Opacity) * 0.2f;
        view.IsSolid = Stick.IsSolid = isUsed;
    }

    /// <summary>The half of the screen that turns the camera.</summary>
    private sealed class CameraPad : Element
    {
        protected override bool TakesPointer => true;

        protected override void PointerMoved(Vector2 at, Vector2 by) => PlayerControls.instance?.Look(by * World.Current.Interface.Scale);
    }
}
