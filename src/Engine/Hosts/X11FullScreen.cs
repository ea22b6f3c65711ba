namespace GreyBastion.Engine;

/// <summary>
/// Asks the window manager for the full screen. It then hides its panels, follows the screen's resolution, and gives the window its place back.
/// </summary>
internal static unsafe class X11FullScreen
{
    private const int ClientMessage = 33,
        PropertyLimit = 4096;

    /// <summary>Whom the window manager listens to: SubstructureNotifyMask and SubstructureRedirectMask.</summary>
    private const nint ToWindowManager = 3 << 19;

    /// <summary>Whether there is a window manager that can do it.</summary>
    public static bool IsKnown =>
        Xlib.IsAvailable
        && Xlib.glXGetCurrentDisplay() is not 0 and var display
        && IsListed(display, Xlib.XDefaultRootWindow(display), "_NET_SUPPORTED");

    /// <summary>Whether a window has it now. Window managers have shortcuts of their own for it.</summary>
    public static bool IsOn(nuint window) => IsListed(Xlib.glXGetCurrentDisplay(), window, "_NET_WM_STATE");

    /// <summary>Begins or ends it for a window.</summary>
    public static void Set(nuint window, bool isFull)
    {
        var display = Xlib.glXGetCurrentDisplay();
        var request = new Xlib.Request
        {
            Type = ClientMessage,
            Window = window,
            Message = Xlib.XInternAtom(display, "_NET_WM_STATE", 0),
            Bits = 32,
            Action = isFull ? 1 : 0,
            State = State(display),
            Source = 1,
        };
        _ = Xlib.XSendEvent(display, Xlib.XDefaultRootWindow(display), 0, ToWindowManager, request);
        Xlib.XSync(display, 0);
    }

    private static bool IsListed(nint display, nuint window, string property)
    {
        var list = Xlib.XInternAtom(display, property, 0);
        if (
            Xlib.XGetWindowProperty(display, window, list, 0, PropertyLimit, 0, 0, out _, out _, out var count, out _, out var atoms) != 0
            || atoms == null
        )
            return false;
        var isListed = new ReadOnlySpan<nuint>(atoms, (int)count).Contains(State(display));
        _ = Xlib.XFree(atoms);
        return isListed;
    }

    private static nuint State(nint display) => Xlib.XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0);
}
