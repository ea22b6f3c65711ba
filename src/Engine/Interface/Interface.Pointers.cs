using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Interface
{
    private readonly List<Hand> hands = [new(Hand.Mouse)];

    /// <summary>Whether the mouse points at something of the interface, so that the world behind must not answer.</summary>
    public bool IsPointerOver => hands[0].Over != null;

    /// <summary>The topmost solid element at a point of the canvas; null where the world shows.</summary>
    public Element? At(Vector2 canvas)
    {
        Settle();
        for (var i = pages.Count - 1; i >= 0; i--)
            if (pages[i].Hit(canvas) is { } hit)
                return hit;
        return null;
    }

    /// <summary>The element that a press at a point of the canvas would reach, answering or not.</summary>
    public Element? PressedBy(Vector2 canvas) => Listener(At(canvas));

    private static Element? Listener(Element? from)
    {
        while (from is { TakesPointer: false })
            from = from.Container;
        return from;
    }

    private void ReadPointers()
    {
        var input = World.Current.Input;
        if (input.IsPointerCaptured)
            hands[0].Leave();
        else // A button still held from the fight presses nothing on the page that interrupts it.
            Follow(hands[0], FromScreen(input.Pointer), hands[0].IsDown ? input.IsDown(MouseButton.Left) : input.WasPressed(MouseButton.Left), input.Wheel);
        foreach (var touch in input.Touches)
            Follow(HandOf(touch.Id), FromScreen(touch.Position), true, 0);
        for (var i = hands.Count - 1; i > 0; i--)
            if (!IsTouching(input, hands[i].Id))
            {
                Follow(hands[i], hands[i].Position, false, 0);
                hands[i].Leave();
                hands.RemoveAt(i);
            }
    }

    private static bool IsTouching(Input input, int id)
    {
        foreach (var touch in input.Touches)
            if (touch.Id == id)
                return true;
        return false;
    }

    private Hand HandOf(int id)
    {
        foreach (var hand in hands)
            if (hand.Id == id)
                return hand;
        hands.Add(new(id));
        return hands[^1];
    }

    private void Follow(Hand hand, Vector2 position, bool isDown, float wheel)
    {
        var over = At(position);
        var move = position - hand.Position;
        hand.Position = position;
        hand.PointAt(over, Listener(over));
        if (hand.IsDown && move != Vector2.Zero)
            Drag(hand, move);
        if (isDown && !hand.IsDown)
            Grasp(hand);
        else if (!isDown && hand.IsDown)
            LetGo(hand);
        hand.IsDown = isDown;
        if (wheel != 0)
            for (var element = over; element != null && !(element.IsReady && element.Wheel(wheel)); element = element.Container) { }
    }

    private void Grasp(Hand hand)
    {
        var target = hand.Target;
        if (Focused != target)
            Focus(null);
        hand.DownAt = hand.Position;
        hand.Dragger = null;
        hand.Pressed = target is { IsReady: true } ? target : null;
        if (hand.Pressed is not { } pressed)
            return;
        if (pressed.TakesFocus)
            Focus(pressed);
        Guard(pressed, () => pressed.PointerDown(hand.Position));
    }

    /// <summary>The first clear movement decides who follows: a list that scrolls that way, or what was pressed.</summary>
    private static void Drag(Hand hand, Vector2 move)
    {
        const float Still = 6;
        if (hand.Pressed.Alive() is not { } pressed)
            return;
        var way = hand.Position - hand.DownAt;
        if (hand.Dragger == null && way.Length() > Still)
        {
            hand.Dragger = pressed;
            for (var above = pressed.KeepsDrags ? null : pressed.Container; above != null; above = above.Container)
                if (above.TakesDrag(way))
                {
                    hand.Dragger = above;
                    pressed.PointerLost();
                    hand.Pressed = above;
                    above.PointerDown(hand.DownAt);
                    break;
                }
            move = way;
        }
        if (hand.Dragger.Alive() is { } dragger)
            Guard(dragger, () => dragger.PointerMoved(hand.Position, move));
        else if (pressed.KeepsDrags)
            Guard(pressed, () => pressed.PointerMoved(hand.Position, move));
    }

    private static void LetGo(Hand hand)
    {
        if (hand.Pressed.Alive() is { } pressed)
            Guard(pressed, () => pressed.PointerUp(hand.Position, ReferenceEquals(hand.Target, pressed)));
        hand.Pressed = hand.Dragger = null;
    }

    private static void Guard(Element element, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Debug.LogError($"{element.Path}: {error}");
        }
    }

    /// <summary>The mouse, or one finger.</summary>
    private sealed class Hand(int id)
    {
        public const int Mouse = -1;

        public int Id => id;

        public Vector2 Position { get; set; }

        public Vector2 DownAt { get; set; }

        public bool IsDown { get; set; }

        public Element? Over { get => field.Alive(); private set; }

        public Element? Target { get => field.Alive(); private set; }

        public Element? Pressed { get; set; }

        public Element? Dragger { get; set; }

        public void PointAt(Element? over, Element? target)
        {
            Over = over;
            if (ReferenceEquals(target, Target))
                return;
            if (id == Mouse)
                Target?.Hover(false);
            Target = target;
            if (id == Mouse)
                target?.Hover(true);
        }

        public void Leave()
        {
            PointAt(null, null);
            Pressed.Alive()?.PointerLost();
            Pressed = Dragger = null;
            IsDown = false;
        }
    }
}
