using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Follows the player's keyboard layout, and lets the system's input method work only while he writes.</summary>
internal sealed unsafe class WindowKeyboard(nuint x11Window)
{
    private readonly X11Keyboard? x11 = X11Keyboard.Listen(x11Window);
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
        }
    }
}
