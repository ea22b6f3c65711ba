using System.Numerics;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>
/// Keyboard, mouse, touch and gamepad state, updated once a tick. The window, tests and the bot all feed it through the same calls. Nothing
/// is lost between ticks: a press and release within one tick reads as held for one tick.
/// </summary>
public sealed class Input
{
    private const int KeyCodes = 512,
        MouseButtons = 5;

    private readonly Queue<InputEvent> events = new();
    private readonly bool[] keys = new bool[KeyCodes],
        keyChanged = new bool[KeyCodes];
    private readonly bool[] buttons = new bool[MouseButtons],
        buttonChanged = new bool[MouseButtons];
    private readonly List<Touch> touches = [];
    private readonly StringBuilder typed = new();
    private readonly List<Key> pressedKeys = [];
    private Vector2 slide;
    private int padChanged;
    private bool wasPointerUsed,
        wasFingerMoved,
        isPadReplaced;

    /// <summary>Where the mouse points, in pixels from the top left.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>How far the captured mouse moved in this tick, in pixels, right and down positive.</summary>
    public Vector2 PointerMove { get; private set; }

    /// <summary>Notches of the wheel in this tick, away from the player positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>The fingers on the screen.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>The gamepad; it reads as idle when there is none.</summary>
    public Gamepad Pad { get; } = new();

    /// <summary>The characters typed in this tick.</summary>
    public StringBuilder Typed => typed;

    /// <summary>The keys that went down in this tick, in order; a held key that repeats comes again.</summary>
    public IReadOnlyList<Key> PressedKeys => pressedKeys;

    /// <summary>What is written on those keys that have another letter or sign than on a US keyboard.</summary>
    public IReadOnlyDictionary<Key, string> Letters { get; set; } = new Dictionary<Key, string>();

    /// <summary>Whether the mouse controls the camera: the cursor is hidden, locked to the window and ignored by pages.</summary>
    public bool IsPointerCaptured
    {
        get;
        set
        {
            // The click that closed a page must not also attack or interact.
            if (value && !field)
            {
                Array.Clear(buttons);
                Array.Clear(buttonChanged);
            }
            field = value;
        }
    }

    /// <summary>Whether the player last used keys or a gamepad rather than a pointer.</summary>
    public bool UsesKeys { get; private set; }

    /// <summary>Whether the player last used the gamepad rather than anything else.</summary>
    public bool UsesPad { get; private set; }

    /// <summary>Whether the player last used a finger rather than anything else.</summary>
    public bool UsesTouch { get; private set; }

    /// <summary>Whether the player can press a button that lies over the game: with a finger, or with the free pointer.</summary>
    public bool CanPoint => UsesTouch || !IsPointerCaptured;

    /// <summary>The clipboard; in a window, the system's.</summary>
    public string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? field;
        set
        {
            field = value;
            WriteClipboard?.Invoke(value);
        }
    } = "";

    /// <summary>How many ticks come before the next events. They share the mouse's way, or the view would turn in jerks.</summary>
    public int TicksToShare
    {
        get;
        set => field = Math.Max(1, value);
    } = 1;

    internal Func<string?>? ReadClipboard { get; set; }

    internal Action<string>? WriteClipboard { get; set; }

    /// <summary>Whether a key is held.</summary>
    public bool IsDown(Key key) => key < Key.MouseLeft ? keys[(int)key] : IsDown(ButtonOf(key));

    /// <summary>Whether a key went down in this tick.</summary>
    public bool WasPressed(Key key) => key < Key.MouseLeft ? keys[(int)key] && keyChanged[(int)key] : WasPressed(ButtonOf(key));

    /// <summary>Whether a key was let go in this tick.</summary>
    public bool WasReleased(Key key) => key < Key.MouseLeft ? !keys[(int)key] && keyChanged[(int)key] : WasReleased(ButtonOf(key));

    /// <summary>Whether a mouse button is held.</summary>
    public bool IsDown(MouseButton button) => buttons[(int)button];

    /// <summary>Whether a mouse button went down in this tick.</summary>
    public bool WasPressed(MouseButton button) => buttons[(int)button] && buttonChanged[(int)button];

    /// <summary>Whether a mouse button was let go in this tick.</summary>
    public bool WasReleased(MouseButton button) => !buttons[(int)button] && buttonChanged[(int)button];

    /// <summary>A key goes down, or repeats while held.</summary>
    public void Press(Key key)
    {
        if (key < Key.MouseLeft)
            events.Enqueue(new(InputEventKind.KeyDown, (int)key));
        else
            Press(ButtonOf(key));
    }

    /// <summary>A key is let go.</summary>
    public void Release(Key key)
    {
        if (key < Key.MouseLeft)
            events.Enqueue(new(InputEventKind.KeyUp, (int)key));
        else
            Release(ButtonOf(key));
    }

    /// <summary>A key is pressed and let go.</summary>
    public void Tap(Key key)
    {
        Press(key);
        Release(key);
    }

    /// <summary>Text is typed.</summary>
    public void Type(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            events.Enqueue(new(InputEventKind.Character, rune.Value));
    }

    /// <summary>The mouse points somewhere else, in pixels from the top left.</summary>
    public void MovePointer(Vector2 to) => events.Enqueue(new(InputEventKind.PointerMove, 0, to));

    /// <summary>Moves the cursor without counting as player input.</summary>
    internal void PlacePointer(Vector2 at) => events.Enqueue(new(InputEventKind.PointerPlace, 0, at));

    /// <summary>The captured mouse moves.</summary>
    public void SlidePointer(Vector2 by) => slide += by;

    /// <summary>A mouse button goes down.</summary>
    public void Press(MouseButton button) => events.Enqueue(new(InputEventKind.ButtonDown, (int)button));

    /// <summary>A mouse button is let go.</summary>
    public void Release(MouseButton button) => events.Enqueue(new(InputEventKind.ButtonUp, (int)button));

    /// <summary>The wheel turns, away from the player positive.</summary>
    public void Scroll(float notches) => events.Enqueue(new(InputEventKind.Wheel, 0, new(notches)));

    /// <summary>A finger comes down.</summary>
    public void TouchDown(int id, Vector2 at) => events.Enqueue(new(InputEventKind.TouchDown, id, at));

    /// <summary>A finger slides.</summary>
    public void TouchMove(int id, Vector2 to) => events.Enqueue(new(InputEventKind.TouchMove, id, to));

    /// <summary>A finger is lifted.</summary>
    public void TouchUp(int id) => events.Enqueue(new(InputEventKind.TouchUp, id));

    /// <summary>A gamepad is connected or disconnected.</summary>
    public void ConnectPad(bool isConnected) => events.Enqueue(new(InputEventKind.PadConnected, isConnected ? 1 : 0));

    /// <summary>A gamepad button or axis changes its value.</summary>
    public void SetPad(int index, float value) => events.Enqueue(new(InputEventKind.PadValue, index, new(value)));

    /// <summary>Releases everything, as when the window loses focus.</summary>
    public void ReleaseAll()
    {
        for (var key = 0; key < KeyCodes; key++)
            if (keys[key])
                Release((Key)key);
        for (var button = 0; button < MouseButtons; button++)
            if (buttons[button])
                Release((MouseButton)button);
        foreach (var touch in touches)
            TouchUp(touch.Id);
    }

    private static MouseButton ButtonOf(Key key) => (MouseButton)(key - Key.MouseLeft);

    internal void Read()
    {
        Array.Clear(keyChanged);
        Array.Clear(buttonChanged);
        pressedKeys.Clear();
        typed.Clear();
        PointerMove = slide / TicksToShare;
        slide -= PointerMove;
        TicksToShare--;
        Wheel = 0;
        Pad.StorePrevious();
        padChanged = 0;
        wasPointerUsed = wasFingerMoved = isPadReplaced = false;
        while (events.TryPeek(out var next) && TryApply(next))
            events.Dequeue();
    }

    /// <summary>Applies an event; false when it must wait for the next tick so that the previous one is not missed.</summary>
    private bool TryApply(InputEvent inputEvent)
    {
        switch (inputEvent.Kind)
        {
            case InputEventKind.KeyDown:
                if (keyChanged[inputEvent.Code] && !keys[inputEvent.Code])
                    return false;
                keyChanged[inputEvent.Code] |= !keys[inputEvent.Code];
                keys[inputEvent.Code] = true;
                pressedKeys.Add((Key)inputEvent.Code);
                (UsesKeys, UsesPad, UsesTouch) = (true, false, false);
                return true;
            case InputEventKind.KeyUp:
                if (keyChanged[inputEvent.Code] && keys[inputEvent.Code])
                    return false;
                keyChanged[inputEvent.Code] |= keys[inputEvent.Code];
                keys[inputEvent.Code] = false;
                return true;
            case InputEventKind.Character:
                if (pressedKeys.Exists(static key => key is >= Key.Escape and <= Key.End))
                    return false;
                typed.Append(new Rune(inputEvent.Code).ToString());
                return true;
            case InputEventKind.PointerMove:
            case InputEventKind.PointerPlace:
                if (wasPointerUsed)
                    return false;
                var isStill = inputEvent.Kind == InputEventKind.PointerPlace || Vector2.DistanceSquared(Pointer, inputEvent.Value) < 4;
                (UsesKeys, UsesPad) = (UsesKeys && isStill, UsesPad && isStill);
                Pointer = inputEvent.Value;
                return true;
            case InputEventKind.ButtonDown:
            case InputEventKind.ButtonUp:
                if (buttonChanged[inputEvent.Code])
                    return false;
                buttonChanged[inputEvent.Code] = buttons[inputEvent.Code] != (inputEvent.Kind == InputEventKind.ButtonDown);
                buttons[inputEvent.Code] = inputEvent.Kind == InputEventKind.ButtonDown;
                wasPointerUsed = true;
                UsesKeys = UsesPad = UsesTouch = false;
                return true;
            case InputEventKind.Wheel:
                Wheel += inputEvent.Value.X;
                return true;
            case InputEventKind.TouchDown:
            case InputEventKind.TouchMove:
            case InputEventKind.TouchUp:
                return TryApplyTouch(inputEvent);
            case InputEventKind.PadConnected:
                if (isPadReplaced)
                    return false;
                isPadReplaced = true;
                Pad.IsConnected = inputEvent.Code != 0;
                if (!Pad.IsConnected)
                {
                    Pad.Reset();
                    UsesPad = false;
                }
                return true;
            default:
                var bit = 1 << inputEvent.Code;
                if (inputEvent.Code is < Gamepad.Buttons or >= Gamepad.FirstDPadAxis && (padChanged & bit) != 0)
                    return false;
                padChanged |= bit;
                Pad[inputEvent.Code] = inputEvent.Value.X;
                // Triggers rest at -1, and count as buttons.
                var isDeliberate =
                    inputEvent.Code < Gamepad.Buttons || !Gamepad.IsTrigger(inputEvent.Code) && MathF.Abs(inputEvent.Value.X) > 0.5f;
                (UsesKeys, UsesPad, UsesTouch) = (UsesKeys | isDeliberate, UsesPad | isDeliberate, UsesTouch && !isDeliberate);
                return true;
        }
    }

    private bool TryApplyTouch(InputEvent inputEvent)
    {
        if (wasPointerUsed || wasFingerMoved && inputEvent.Kind == InputEventKind.TouchUp)
            return false;
        var index = touches.Count - 1;
        while (index >= 0 && touches[index].Id != inputEvent.Code)
            index--;
        if (inputEvent.Kind == InputEventKind.TouchUp && index >= 0)
            touches.RemoveAt(index);
        else if (inputEvent.Kind == InputEventKind.TouchMove && index >= 0)
            touches[index] = new(inputEvent.Code, inputEvent.Value);
        else if (inputEvent.Kind == InputEventKind.TouchDown && index < 0)
            touches.Add(new(inputEvent.Code, inputEvent.Value));
        wasPointerUsed = inputEvent.Kind != InputEventKind.TouchMove;
        wasFingerMoved |= !wasPointerUsed;
        (UsesKeys, UsesPad, UsesTouch) = (false, false, true);
        return true;
    }
}
