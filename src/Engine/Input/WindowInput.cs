using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Feeds the window's input events to the game.</summary>
internal sealed class WindowInput : IDisposable
{
    private readonly List<Key> held = [];
    private readonly WindowPointer pointer;
    private readonly WindowKeyboard keyboard;
    private readonly WindowPads pads = new();

    public WindowInput(string title)
    {
        pointer = new(title);
        keyboard = new(pointer.X11Window);
    }

    /// <inheritdoc cref="WindowPointer.X11Window"/>
    public nuint X11Window => pointer.X11Window;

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
        keyboard.Poll(input);
        PollKeys(input);
        pointer.Poll(input);
        pads.Poll(input);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        pointer.Dispose();
        keyboard.Dispose();
    }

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
            if (keyboard.IsUp(held[i]))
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
}
