namespace GreyBastion.Game;

/// <summary>What lies under a player's thumbs beside the buttons: the stick, and the half of the screen that turns the camera.</summary>
public sealed class TouchControls : Group
{
    private readonly ViewPad view = new() { Area = new(0.5f, 0, 0.5f, 1) };

    public TouchControls()
    {
        Add(view);
        Add(Stick);
    }

    /// <summary>The stick under the left thumb.</summary>
    public VirtualStick Stick { get; } = new() { Left = 56, Bottom = 150, Opacity = 0 };

    /// <summary>Whether the player has his fingers on the screen, rather than on keys or a gamepad.</summary>
    public bool IsTouched { get; private set; }

    /// <summary>Shows itself as soon as a finger comes down, and hides again for keys and gamepad.</summary>
    public void Follow(Input input)
    {
        IsTouched = input.Touches.Count > 0 || IsTouched && !input.UsesKeys;
        Stick.Opacity += ((IsTouched ? 1 : 0) - Stick.Opacity) * 0.2f;
        view.IsSolid = Stick.IsSolid = IsTouched;
    }

    /// <summary>The half of the screen that turns the camera.</summary>
    private sealed class ViewPad : Element
    {
        protected override bool TakesPointer => true;

        protected override void PointerMoved(Vector2 at, Vector2 by) => PlayerControls.instance?.Look(by * World.Current.Interface.Scale);

        protected override void PointerUp(Vector2 at, bool isInside) => PlayerControls.instance?.EndLook();
    }
}
