using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>Names the accent keys on X11, where SDL doesn't.</summary>
internal static partial class X11Accents
{
    /// <summary>The keys with letters and signs, by their numbers on X11.</summary>
    private const string Keys = @"-=  QWERTYUIOP[]  ASDFGHJKL;'` \ZXCVBNM,./";

    /// <summary>The accents, in the order of their numbers.</summary>
    private const string Accents = "`´^~¯˘˙¨";

    private const int FirstKey = 20,
        FirstAccent = 0xfe50,
        AnyKeyboard = 0x100;

    /// <summary>The accent that a key puts on the next letter; 0 for none.</summary>
    /// <param name="display">The connection to the screen; 0 on another window system.</param>
    /// <param name="key">The key.</param>
    public static char On(nint display, Key key)
    {
        if (display == 0 || Keys.IndexOf((char)key) is var place && place < 0)
            return '\0';
        _ = XkbGetState(display, AnyKeyboard, out var state);
        return Accents.ElementAtOrDefault((int)XkbKeycodeToKeysym(display, (byte)(FirstKey + place), state.Layout, 0) - FirstAccent);
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XkbGetState(nint display, uint keyboard, out KeyboardState state);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XkbKeycodeToKeysym(nint display, byte key, int layout, int level);

    [StructLayout(LayoutKind.Sequential, Size = 32)]
    private record struct KeyboardState(byte Layout);
}
