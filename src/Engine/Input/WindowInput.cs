using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Tells a game what the player does in its window.</summary>
internal sealed class WindowInput
{
    private const int Pad = 0, FirstTrigger = 3;

    /// <summary>The window's name for each of a gamepad's buttons.</summary>
    private static readonly GamepadButton[] padButtons =
    [
        GamepadButton.RightFaceLeft, GamepadButton.RightFaceDown, GamepadButton.RightFaceRight, GamepadButton.RightFaceUp,
        GamepadButton.LeftTrigger1, GamepadButton.RightTrigger1, GamepadButton.LeftTrigger2, GamepadButton.RightTrigger2,
        GamepadButton.MiddleLeft, GamepadButton.MiddleRight, GamepadButton.LeftThumb, GamepadButton.RightThumb, GamepadButton.Middle,
    ];

    private readonly List<KeyboardKey> held = [];
    private readonly float[] pad = new float[Gamepad.Buttons + Gamepad.Axes];
    private Vector2 pointer = new(float.NaN);
    private bool hasPad, isCaptured;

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
        PollPointer(input);
        PollPad(input);
    }

    private void PollKeys(Input input)
    {
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            input.Press((Key)key);
            if (!held.Contains((KeyboardKey)key))
                held.Add((KeyboardKey)key);
        }
        for (var i = held.Count - 1; i >= 0; i--)
            if (Raylib.IsKeyUp(held[i]))
            {
                input.Release((Key)held[i]);
                held.RemoveAt(i);
            }
            else if (Raylib.IsKeyPressedRepeat(held[i]))
                input.Press((Key)held[i]);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Type(char.ConvertFromUtf32(letter));
    }

    private void PollPointer(Input input)
    {
        if (isCaptured != input.IsPointerCaptured)
        {
            isCaptured = input.IsPointerCaptured;
            if (isCaptured)
                Raylib.DisableCursor();
            else
                Raylib.EnableCursor();
        }
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        if (isCaptured)
        {
            if (Raylib.GetMouseDelta() is var slide && slide != Vector2.Zero)
                input.SlidePointer(slide * pixels);
        }
        else if (Raylib.GetMousePosition() * pixels is var at && at != pointer)
            input.MovePointer(pointer = at);
        foreach (var button in (ReadOnlySpan<MouseButton>)[MouseButton.Left, MouseButton.Right, MouseButton.Middle])
        {
            if (Raylib.IsMouseButtonPressed((Raylib_cs.MouseButton)button))
                input.Press(button);
            if (Raylib.IsMouseButtonReleased((Raylib_cs.MouseButton)button))
                input.Release(button);
        }
        if (Raylib.GetMouseWheelMove() is var notches && notches != 0)
            input.Turn(notches);
    }

    private void PollPad(Input input)
    {
        if (hasPad != Raylib.IsGamepadAvailable(Pad))
            input.ConnectPad(hasPad = !hasPad);
        if (input.Pad.TakeRumble() is var (deep, fine, seconds) && hasPad)
            Raylib.SetGamepadVibration(Pad, deep, fine, seconds);
        if (!hasPad)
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
