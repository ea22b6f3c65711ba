namespace GreyBastion.Tests;

/// <summary>A game without a window, seen and touched the way a player would: by what stands on buttons and labels.</summary>
public sealed class Screen : IDisposable
{
    public Screen(int width = 1334, int height = 750) : this(new World()) => World.Interface.Resize(width, height);

    /// <summary>The screen of a game that is under way.</summary>
    public Screen(World world) => World = world;

    public World World { get; }

    /// <summary>Everything that can be read now, from the lowest page to the topmost.</summary>
    public IReadOnlyList<string> Words => [.. Shown.OfType<Label>().Select(static label => label.Shown)];

    private IEnumerable<Element> Shown => World.Interface.Pages.Where(static page => page.Size.X > 0).SelectMany(Below);

    private static IEnumerable<Element> Below(Element element) =>
        element is { IsActive: true, IsShown: true, IsDestroyed: false, Opacity: > 0.01f } ? [element, .. element.Children.OfType<Element>().SelectMany(Below)] : [];

    /// <summary>The topmost button that carries these words.</summary>
    public Button Button(string words) =>
        Shown.OfType<Button>().Last(button => Below(button).OfType<Label>().Any(label => label.Shown == words));

    public void Wait(float seconds = Clock.Delta)
    {
        for (var left = (int)MathF.Ceiling(seconds * Clock.Rate - 0.01f); left > 0; left--)
            World.Tick();
    }

    public void Click(string words) => Click(Button(words));

    public void Click(Element element)
    {
        PointAt(element);
        World.Input.Press(MouseButton.Left);
        World.Input.Release(MouseButton.Left);
        Wait(3 * Clock.Delta);
    }

    public void PointAt(Element element) => World.Input.MovePointer(World.Interface.ToScreen(element.Bounds.Centre));

    /// <summary>Drags something by so many canvas units, right and down positive.</summary>
    public void Drag(Element element, Vector2 way)
    {
        var from = element.Bounds.Centre;
        World.Input.MovePointer(World.Interface.ToScreen(from));
        World.Input.Press(MouseButton.Left);
        Wait(2 * Clock.Delta);
        for (var i = 1; i <= 10; i++)
        {
            World.Input.MovePointer(World.Interface.ToScreen(from + way * i / 10));
            Wait();
        }
        World.Input.Release(MouseButton.Left);
        Wait(2 * Clock.Delta);
    }

    public void Tap(Key key)
    {
        World.Input.Tap(key);
        Wait(3 * Clock.Delta);
    }

    public void Type(string text)
    {
        World.Input.Type(text);
        Wait();
    }

    public void Tap(int padButton)
    {
        World.Input.SetPad(padButton, 1);
        World.Input.SetPad(padButton, 0);
        Wait(3 * Clock.Delta);
    }

    /// <summary>Pushes the gamepad's cross once: right and up positive.</summary>
    public void Push(int right, int up)
    {
        World.Input.SetPad(Gamepad.Buttons + 6, right);
        World.Input.SetPad(Gamepad.Buttons + 7, up);
        Wait();
        World.Input.SetPad(Gamepad.Buttons + 6, 0);
        World.Input.SetPad(Gamepad.Buttons + 7, 0);
        Wait();
    }

    public void Dispose() => World.Dispose();
}
