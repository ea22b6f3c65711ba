using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Tells a game what the player does in its window.</summary>
internal sealed class WindowInput(string title) : IDisposable
{
    private const int Pad = 0, FirstTrigger = 3;

    /// <summary>The window's name for each of a gamepad's buttons.</summary>
    private static readonly GamepadButton[] padButtons =
    [
        GamepadButton.RightFaceLeft, GamepadButton.RightFaceDown, GamepadButton.RightFaceRight, GamepadButton.RightFaceUp,
        GamepadButton.LeftTrigger1, GamepadButton.RightTrigger1, GamepadButton.LeftTrigger2, GamepadButton.RightTrigger2,
        GamepadButton.MiddleLeft, GamepadButton.MiddleRight, GamepadButton.LeftThumb, GamepadButton.RightThumb, GamepadButton.Middle,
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

    /// <summary>Hands on everything that happened since the last frame.</summary>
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
        // Letters wait in a line of their own; each goes back beside its key, so that none overtakes Backspace or Tab.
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
        bool isThere = Raylib.IsGamepadAvailable(Pad);
        if (hasPad != isThere)
        {
            hasPad = isThere;
            input.ConnectPad(isThere);
            Array.Clear(pad);
            Debug.Log(isThere ? $"There is a gamepad: {Raylib.GetGamepadName_(Pad)}" : "There is no gamepad; one can be plugged in at any time.");
        }
        if (input.Pad.TakeRumble() is var (deep, fine, seconds) && isThere)
            Raylib.SetGamepadVibration(Pad, deep, fine, seconds);
        if (!isThere)
            return;
        for (var i = 0; i < padButtons.Length; i++)
            Tell(i, Raylib.IsGamepadButtonDown(Pad, padButtons[i]) ? 1 : 0);
        Tell(Gamepad.Buttons, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftX));
        Tell(Gamepad.Buttons + 1, -Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftY));
        Tell(Gamepad.Buttons + 2, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightX));
        Tell(Gamepad.Buttons + FirstTrigger, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.LeftTrigger));
        Tell(Gamepad.Buttons + FirstTrigger + 1, Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightTrigger));
        Tell(Gamepad.Buttons + 5, -Raylib.GetGamepadAxisMovement(Pad, GamepadAxis.RightY));
        Tell(Gamepad.Buttons + 6, Cross(GamepadButton.LeftFaceRight, GamepadButton.LeftFaceLeft));
        Tell(Gamepad.Buttons + 7, Cross(GamepadButton.LeftFaceUp, GamepadButton.LeftFaceDown));

        void Tell(int place, float value)
        {
            if (pad[place] != value)
                input.SetPad(place, pad[place] = value);
        }

        static int Cross(GamepadButton more, GamepadButton less) => (Raylib.IsGamepadButtonDown(Pad, more) ? 1 : 0) - (Raylib.IsGamepadButtonDown(Pad, less) ? 1 : 0);
    }
}
