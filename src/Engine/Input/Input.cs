using System.Numerics;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>
/// What the player does with keys, mouse, touch and gamepad, read once a tick. The window tells it, or a test, or a bot:
/// all through the same calls. Nothing is lost between ticks: what was pressed and let go at once reads as held for one tick.
/// </summary>
public sealed class Input
{
    private const int KeyCodes = 512, MouseButtons = 3;

    private readonly Queue<InputEvent> waiting = new();
    private readonly bool[] keys = new bool[KeyCodes], keyChanged = new bool[KeyCodes];
    private readonly bool[] buttons = new bool[MouseButtons], buttonChanged = new bool[MouseButtons];
    private readonly List<Touch> touches = [];
    private readonly StringBuilder typed = new();
    private readonly List<Key> pressedKeys = [];

    /// <summary>Where the mouse points, in pixels from the top left.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>How far the captured mouse slid in this tick, in pixels, right and down positive.</summary>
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

    /// <summary>Whether the mouse steers the camera: its arrow is hidden, stays within the window and reaches no page.</summary>
    public bool IsPointerCaptured
    {
        get;
        set
        {
            // The click that led back into the game is over; it neither strikes nor uses what is near.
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

    /// <summary>Text that other programs share; the window leads it to the system's own.</summary>
    public string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? field;
        set
        {
            field = value;
            WriteClipboard?.Invoke(value);
        }
    } = "";

    internal Func<string?>? ReadClipboard { get; set; }

    internal Action<string>? WriteClipboard { get; set; }

    /// <summary>Whether a key is held.</summary>
    public bool IsDown(Key key) => keys[(int)key];

    /// <summary>Whether a key went down in this tick.</summary>
    public bool WasPressed(Key key) => keys[(int)key] && keyChanged[(int)key];

    /// <summary>Whether a key was let go in this tick.</summary>
    public bool WasReleased(Key key) => !keys[(int)key] && keyChanged[(int)key];

    /// <summary>Whether a mouse button is held.</summary>
    public bool IsDown(MouseButton button) => buttons[(int)button];

    /// <summary>Whether a mouse button went down in this tick.</summary>
    public bool WasPressed(MouseButton button) => buttons[(int)button] && buttonChanged[(int)button];

    /// <summary>Whether a mouse button was let go in this tick.</summary>
    public bool WasReleased(MouseButton button) => !buttons[(int)button] && buttonChanged[(int)button];

    /// <summary>A key goes down, or repeats while held.</summary>
    public void Press(Key key) => waiting.Enqueue(new(InputEventKind.KeyDown, (int)key));

    /// <summary>A key is let go.</summary>
    public void Release(Key key) => waiting.Enqueue(new(InputEventKind.KeyUp, (int)key));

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
            waiting.Enqueue(new(InputEventKind.Character, rune.Value));
    }

    /// <summary>The mouse points somewhere else, in pixels from the top left.</summary>
    public void MovePointer(Vector2 to) => waiting.Enqueue(new(InputEventKind.PointerMove, 0, to));

    /// <summary>The arrow shows again at some place, without the player's doing.</summary>
    internal void PlacePointer(Vector2 at) => waiting.Enqueue(new(InputEventKind.PointerPlace, 0, at));

    /// <summary>The mouse slides on the table while its arrow is captured.</summary>
    public void SlidePointer(Vector2 by) => waiting.Enqueue(new(InputEventKind.PointerSlide, 0, by));

    /// <summary>A mouse button goes down.</summary>
    public void Press(MouseButton button) => waiting.Enqueue(new(InputEventKind.ButtonDown, (int)button));

    /// <summary>A mouse button is let go.</summary>
    public void Release(MouseButton button) => waiting.Enqueue(new(InputEventKind.ButtonUp, (int)button));

    /// <summary>The wheel turns, away from the player positive.</summary>
    public void Turn(float notches) => waiting.Enqueue(new(InputEventKind.Wheel, 0, new(notches)));

    /// <summary>A finger comes down.</summary>
    public void TouchDown(int id, Vector2 at) => waiting.Enqueue(new(InputEventKind.TouchDown, id, at));

    /// <summary>A finger slides.</summary>
    public void TouchMove(int id, Vector2 to) => waiting.Enqueue(new(InputEventKind.TouchMove, id, to));

    /// <summary>A finger is lifted.</summary>
    public void TouchUp(int id) => waiting.Enqueue(new(InputEventKind.TouchUp, id));

    /// <summary>A gamepad comes or goes.</summary>
    public void ConnectPad(bool isThere) => waiting.Enqueue(new(InputEventKind.PadConnected, isThere ? 1 : 0));

    /// <summary>An input of the gamepad reads something else.</summary>
    public void SetPad(int place, float value) => waiting.Enqueue(new(InputEventKind.PadValue, place, new(value)));

    /// <summary>Lets go of everything, as when the player turns to another window.</summary>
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

    internal void Read()
    {
        Array.Clear(keyChanged);
        Array.Clear(buttonChanged);
        pressedKeys.Clear();
        typed.Clear();
        PointerMove = default;
        Wheel = 0;
        Pad.Keep();
        padChanged = 0;
        wasPointerUsed = wasFingerMoved = false;
        while (waiting.TryPeek(out var next) && Take(next))
            waiting.Dequeue();
    }

    private int padChanged;
    private bool wasPointerUsed, wasFingerMoved;

    /// <summary>Takes an event in; false when it must wait for the next tick, so that nobody misses the one before it.</summary>
    private bool Take(InputEvent told)
    {
        switch (told.Kind)
        {
            case InputEventKind.KeyDown:
                if (keyChanged[told.Code] && !keys[told.Code])
                    return false;
                keyChanged[told.Code] |= !keys[told.Code];
                keys[told.Code] = true;
                pressedKeys.Add((Key)told.Code);
                (UsesKeys, UsesPad) = (true, false);
                return true;
            case InputEventKind.KeyUp:
                if (keyChanged[told.Code] && keys[told.Code])
                    return false;
                keyChanged[told.Code] |= keys[told.Code];
                keys[told.Code] = false;
                return true;
            case InputEventKind.Character:
                if (pressedKeys.Exists(static key => key is >= Key.Escape and <= Key.End))
                    return false;
                typed.Append(new Rune(told.Code).ToString());
                return true;
            case InputEventKind.PointerMove:
            case InputEventKind.PointerPlace:
                if (wasPointerUsed)
                    return false;
                UsesKeys &= told.Kind == InputEventKind.PointerPlace || Vector2.DistanceSquared(Pointer, told.Value) < 4;
                Pointer = told.Value;
                return true;
            case InputEventKind.PointerSlide:
                PointerMove += told.Value;
                return true;
            case InputEventKind.ButtonDown:
            case InputEventKind.ButtonUp:
                if (buttonChanged[told.Code])
                    return false;
                buttonChanged[told.Code] = buttons[told.Code] != (told.Kind == InputEventKind.ButtonDown);
                buttons[told.Code] = told.Kind == InputEventKind.ButtonDown;
                wasPointerUsed = true;
                UsesKeys = UsesPad = false;
                return true;
            case InputEventKind.Wheel:
                Wheel += told.Value.X;
                return true;
            case InputEventKind.TouchDown:
            case InputEventKind.TouchMove:
            case InputEventKind.TouchUp:
                return TakeTouch(told);
            case InputEventKind.PadConnected:
                Pad.IsConnected = told.Code != 0;
                if (!Pad.IsConnected)
                {
                    Pad.Rest();
                    UsesPad = false;
                }
                return true;
            default:
                var bit = 1 << told.Code;
                if (told.Code < Gamepad.Buttons && (padChanged & bit) != 0)
                    return false;
                padChanged |= bit;
                Pad[told.Code] = told.Value.X;
                var isMeant = told.Code < Gamepad.Buttons || MathF.Abs(told.Value.X) is > 0.5f and var far && (far < 1 || told.Code >= Gamepad.FirstOfCross);
                (UsesKeys, UsesPad) = (UsesKeys | isMeant, UsesPad | isMeant);
                return true;
        }
    }

    private bool TakeTouch(InputEvent told)
    {
        if (wasPointerUsed || wasFingerMoved && told.Kind == InputEventKind.TouchUp)
            return false;
        var place = touches.Count - 1;
        while (place >= 0 && touches[place].Id != told.Code)
            place--;
        if (told.Kind == InputEventKind.TouchUp && place >= 0)
            touches.RemoveAt(place);
        else if (told.Kind == InputEventKind.TouchMove && place >= 0)
            touches[place] = new(told.Code, told.Value);
        else if (told.Kind == InputEventKind.TouchDown && place < 0)
            touches.Add(new(told.Code, told.Value));
        wasPointerUsed = told.Kind != InputEventKind.TouchMove;
        wasFingerMoved |= !wasPointerUsed;
        UsesKeys = UsesPad = false;
        return true;
    }
}
