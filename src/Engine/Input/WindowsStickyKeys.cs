using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>
/// Switches off the shortcut for Windows' sticky keys while the game has the focus: it is five taps on Shift, which is the sprint. Windows
/// forgets that at the next sign-in, and players who use sticky keys keep everything.
/// </summary>
internal sealed partial class WindowsStickyKeys
{
    private const string Mark = "StickyKeysShortcutIsOff";

    private const uint Get = 0x3a,
        Set = 0x3b,
        InUse = 1,
        HasShortcut = 4;

    private readonly Preferences preferences;
    private bool hadFocus,
        isOff;

    public WindowsStickyKeys(Preferences preferences)
    {
        this.preferences = preferences;
        // The last game was killed before it could give the shortcut back.
        isOff = preferences.Has(Mark);
        GiveBack();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => SwitchOn();
        AppDomain.CurrentDomain.UnhandledException += (_, _) => SwitchOn();
    }

    /// <summary>Call it every frame.</summary>
    public void Follow(bool hasFocus)
    {
        if (hasFocus == hadFocus)
            return;
        hadFocus = hasFocus;
        if (!hasFocus)
            GiveBack();
        else if ((Read() & (InUse | HasShortcut)) == HasShortcut)
        {
            preferences.Set(Mark, 1);
            preferences.Flush();
            isOff = true;
            Write(Read() & ~HasShortcut);
        }
    }

    private void GiveBack()
    {
        SwitchOn();
        preferences.Delete(Mark);
        preferences.Flush();
    }

    private void SwitchOn()
    {
        if (isOff)
            Write(Read() | HasShortcut);
        isOff = false;
    }

    private static uint Read()
    {
        var keys = new StickyKeys(8, 0);
        SystemParametersInfoW(Get, 8, ref keys, 0);
        return keys.Flags;
    }

    private static void Write(uint flags)
    {
        var keys = new StickyKeys(8, flags);
        SystemParametersInfoW(Set, 8, ref keys, 0);
    }

    [LibraryImport("user32")]
    private static partial int SystemParametersInfoW(uint action, uint size, ref StickyKeys keys, uint store);

    private record struct StickyKeys(uint Size, uint Flags);
}
