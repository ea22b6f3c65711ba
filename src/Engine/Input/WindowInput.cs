using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Feeds the window's input events to the game.</summary>
internal sealed class WindowInput(string title) : IDisposable
{
    private const int Pad = 0,
        FirstTrigger = 3;

    /// <summary>Raylib's id for each gamepad button.</summary>
    private static readonly GamepadButton[] padButtons =
    [
        GamepadButton.RightFaceLeft,
        GamepadButton.RightFaceDown,
        GamepadButton.RightFaceRight,
        GamepadButton.RightFaceUp,
        GamepadButton.LeftTrigger1,
        GamepadButton.RightTrigger1,
        GamepadButton.LeftTrigger2,
        GamepadButton.RightTrigger2,
        GamepadButton.MiddleLeft,
        GamepadButton.MiddleRight,
        GamepadButton.LeftThumb,
        GamepadButton.RightThumb,
        GamepadButton.Middle,
    ];

    private readonly List<Key> held = [];
    private readonly float[] pad = new float[Gamepad.Buttons + Gamepad.Axes];
    private readonly WindowPointer pointer = new(title);
    private bool? hasPad;

    /// <summary>Whether F11, or Enter with Alt, was pressed since the last frame.</summary>
    public bool IsFullScreenSwitched { get; private set; }

    /// <summary>Lets the game read and write the system's clipboard.</summary>
    public static void Connect(Input input)
    {
        input.ReadClipboard = static () => Raylib.GetClipboardText_() is { Length: > 0 } text ? text : null;
        input.WriteClipboard = static text => Raylib.SetClipboardText(text);
    }

    /// <summary>Forwards all events since the last frame.</summary>
    public void Poll(Input input)
    {
        PollKeys(input);
        pointer.Poll(input);
        PollPad(input);
    }

    /// <inheritdoc/>
    public void Dispose() => pointer.Dispose();

    private void PollKeys(Input input)
    {
        IsFullScreenSwitched = false;
        for (var key = (Key)Raylib.GetKeyPressed(); key != Key.None; key = (Key)Raylib.GetKeyPressed())
            if (key == Key.F11 || key == Key.Enter && held.Contains(Key.LeftAlt))
                IsFullScreenSwitched = true;
            else
                Press(input, key);
        while (TypeNext(input)) { }
        for (var i = held.Count - 1; i >= 0; i--)
            if (Raylib.IsKeyUp((KeyboardKey)held[i]))
            {
                input.Release(held[i]);
                held.RemoveAt(i);
            }
            else if (Raylib.IsKeyPressedRepeat((KeyboardKey)held[i]))
                input.Press(held[i]);
    }

    private void Press(Input input, Key key)
    {
        if (held.Contains(key))
            input.Release(key);
        else
            held.Add(key);
        input.Press(key);
        // Characters have their own queue; pairing each with its key keeps them in order with Backspace and Tab.
        if (key is < Key.Escape or >= Key.Keypad0 and <= Key.KeypadAdd)
            TypeNext(input);
    }

    private static bool TypeNext(Input input)
    {
        var letter = Raylib.GetCharPressed();
        if (letter != 0)
            input.Type(char.ConvertFromUtf32(letter));
        return letter != 0;
    }

    private void PollPad(Input input)
    {
        bool isConnected = Raylib.IsGamepadAvailable(Pad);
        if (hasPad != isConnected)
        {
            hasPad = isConnected;
            input.ConnectPad(isConnected);
            Array.Clear(pad);
            Debug.Log(isConnected ? $"Gamepad connected: {Raylib.GetGamepadName_(Pad)}" : "No gamepad connected.");
        }
        if (input.Pad.TakeRumble() is var (deep, fine, seconds) && isConnected)
            Raylib.SetGamepadVibration(Pad, deep, fine, seconds);
        if (!isConnected)
            return;
        for (var i = 0; i < padButtons.Length; i++)
            Send(i, Raylib.IsGamepadButtonDown(Pad, padButtons[i]) ? 1 : 0);
        Send(Gamepad.Buttons, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftX));
        Send(Gamepad.Buttons + 1, -Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftY));
        Send(Gamepad.Buttons + 2, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightX));
        Send(Gamepad.Buttons + FirstTrigger, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftTrigger));
        Send(Gamepad.Buttons + FirstTrigger + 1, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightTrigger));
        Send(Gamepad.Buttons + 5, -Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightY));
        Send(Gamepad.Buttons + 6, DPadAxis(GamepadButton.LeftFaceRight, GamepadButton.LeftFaceLeft));
        Send(Gamepad.Buttons + 7, DPadAxis(GamepadButton.LeftFaceUp, GamepadButton.LeftFaceDown));

        void Send(int index, float value)
        {
            if (pad[index] != value)
                input.SetPad(index, pad[index] = value);
        }

        static int DPadAxis(GamepadButton more, GamepadButton less) =>
            (Raylib.IsGamepadButtonDown(Pad, more) ? 1 : 0) - (Raylib.IsGamepadButtonDown(Pad, less) ? 1 : 0);
    }
}
