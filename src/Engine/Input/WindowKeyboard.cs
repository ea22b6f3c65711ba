using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Follows the player's keyboard layout, and lets the system's input method work only while he writes.</summary>
internal sealed unsafe class WindowKeyboard(nuint x11Window) : IDisposable
{
    private readonly X11Keyboard? x11 = X11Keyboard.Listen(x11Window);
    private readonly WindowsStickyKeys? stickyKeys = OperatingSystem.IsWindows() ? new(World.Current.Preferences) : null;
    private nint layout;
    private bool? wasTyping;

    /// <summary>Call it every frame.</summary>
    public void Poll(Input input)
    {
        var isTyping = World.Current.Interface.IsTyping;
        if (x11 != null)
        {
            x11.IsTyping = isTyping;
            if (x11.HasReturned())
                input.Letters = KeyLetters.Read(x11.CharacterOn);
        }
        else if (OperatingSystem.IsWindows())
        {
            if (layout != WindowsKeyboard.Layout)
                input.Letters = KeyLetters.Read(WindowsKeyboard.CharacterOn);
            if (wasTyping != isTyping)
                WindowsKeyboard.UseInputMethod((nint)Raylib.GetWindowHandle(), isTyping);
            (layout, wasTyping) = (WindowsKeyboard.Layout, isTyping);
            stickyKeys!.Follow(Raylib.IsWindowFocused());
        }
    }

    /// <inheritdoc/>
    public void Dispose() => stickyKeys?.Follow(hasFocus: false);

    /// <summary>Whether a key is up. Raylib takes Caps Lock and Num Lock for held as long as their lamps are on.</summary>
    public bool IsUp(Key key) =>
        key is not (Key.CapsLock or Key.NumLock) ? Raylib.IsKeyUp((KeyboardKey)key)
        : x11 != null ? !x11.IsHeld(key == Key.CapsLock ? 0x3a : 0x45)
        : !OperatingSystem.IsWindows() || !WindowsKeyboard.IsHeld(key == Key.CapsLock ? 0x14 : 0x90);
}
