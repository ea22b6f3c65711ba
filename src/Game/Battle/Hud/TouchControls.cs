using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The stick and the buttons under a player's thumbs. With other devices nobody sees them.</summary>
public sealed class TouchControls : Group
{
    private const float Big = 104, Small = 66;

    private bool isTouched;

    public TouchControls()
    {
        (Left, Top, Right, Bottom) = (0, 0, 0, 0);
        Opacity = 0;
        Add(new ViewPad { Area = new(0.5f, 0, 0.5f, 1), Left = 0, Top = 0, Right = 0, Bottom = 0 });
        Add(Stick);
        Round(Icons.Sword, Big, 60, 60, PlayerAction.Attack);
        Round(Icons.Again, Small, 182, 54, PlayerAction.Roll);
        Round(Icons.Rise, Small, 168, 140, PlayerAction.Strong);
        Round(Icons.Right, Small, 84, 186, PlayerAction.Sprint);
        Round(Icons.Swap, Small, 262, 60, PlayerAction.Counter);
        Round(Icons.Potion, Small, 250, 146, PlayerAction.Potion);
        Round(Icons.Eye, Small, 60, 300, PlayerAction.Lock);
    }

    /// <summary>The stick under the left thumb.</summary>
    public VirtualStick Stick { get; } = new() { Left = 56, Bottom = 170 };

    /// <summary>Shows itself as soon as a finger comes down, and hides again for keys and gamepad.</summary>
    public void Follow(Input input)
    {
        isTouched = input.Touches.Count > 0 || isTouched && !input.UsesKeys;
        Opacity += ((isTouched ? 1 : 0) - Opacity) * 0.2f;
    }

    private void Round(Icon icon, float size, float right, float bottom, PlayerAction action) => Add(new Button
    {
        Right = right,
        Bottom = bottom,
        Width = size,
        Height = size,
        CanBeChosen = false,
        Sound = null,
        Pressed = () => PlayerControls.instance?.Press(action),
        Released = () => PlayerControls.instance?.Release(action),
        Children = [new Panel { Left = 0, Top = 0, Right = 0, Bottom = 0, Corner = size / 2, Colour = Style.Glass.Fade(0.5f), BlocksTouches = false }, new Image(icon, Style.Ink, size * 0.45f)],
    });

    /// <summary>The half of the screen that turns the camera.</summary>
    private sealed class ViewPad : Element
    {
        public ViewPad() => IsSolid = true;

        protected override bool TakesPointer => true;

        protected override void PointerMoved(Vector2 at, Vector2 by) => PlayerControls.instance?.Look(by * World.Current.Interface.Scale);

        protected override void PointerUp(Vector2 at, bool isInside) => PlayerControls.instance?.EndLook();
    }
}
