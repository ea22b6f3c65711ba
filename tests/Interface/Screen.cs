namespace GreyBastion.Tests;

/// <summary>Drives the interface of a headless game as a player would: by the texts on buttons and labels.</summary>
public sealed class Screen : IDisposable
{
    public Screen(int width = 1334, int height = 750)
        : this(new World()) => World.Interface.Resize(width, height);

    /// <summary>Wraps a world that is already running.</summary>
    public Screen(World world) => World = world;

    public World World { get; }

    /// <summary>All visible texts, from the lowest page to the topmost.</summary>
    public IReadOnlyList<string> Words => [.. Shown.OfType<Label>().Select(static label => label.Shown)];

    private IEnumerable<Element> Shown => World.Interface.VisibleElements();

    /// <summary>The topmost button with this text.</summary>
    public Button Button(string words) =>
        Shown.OfType<Button>().LastOrDefault(button => button.VisibleElements().OfType<Label>().Any(label => label.Shown == words))
        ?? throw new InvalidOperationException($"No button says \"{words}\". On the screen is: {string.Join(" | ", Words)}");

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

    public void Touch(Element element)
    {
        World.Input.TouchDown(1, World.Interface.ToScreen(element.Bounds.Centre));
        World.Input.TouchUp(1);
        Wait(3 * Clock.Delta);
    }

    public void PointAt(Element element) => World.Input.MovePointer(World.Interface.ToScreen(element.Bounds.Centre));

    /// <summary>Drags something by so many canvas units, right and down positive.</summary>
    public void Drag(Element element, Vector2 offset)
    {
        var from = element.Bounds.Centre;
        World.Input.MovePointer(World.Interface.ToScreen(from));
        World.Input.Press(MouseButton.Left);
        Wait(2 * Clock.Delta);
        for (var i = 1; i <= 10; i++)
        {
            World.Input.MovePointer(World.Interface.ToScreen(from + offset * i / 10));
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

    /// <summary>Holds a key for as long as a button needs that takes something.</summary>
    public void Hold(Key key, float seconds = Interface.HoldTime)
    {
        World.Input.Press(key);
        Wait(seconds + 3 * Clock.Delta);
        World.Input.Release(key);
        Wait(2 * Clock.Delta);
    }

    /// <inheritdoc cref="Hold(Key, float)"/>
    public void Hold(int padButton, float seconds = Interface.HoldTime)
    {
        World.Input.SetPad(padButton, 1);
        Wait(seconds + 3 * Clock.Delta);
        World.Input.SetPad(padButton, 0);
        Wait(2 * Clock.Delta);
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

    /// <summary>Taps the D-pad once: right and up positive.</summary>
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
