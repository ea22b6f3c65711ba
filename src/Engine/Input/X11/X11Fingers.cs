using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Hears every finger on the window. Raylib knows none on a desktop: to it the first one is the mouse.</summary>
internal sealed unsafe class X11Fingers(nint display) : IDisposable
{
    private const int AllPointers = 1;
    private const int AnyButton = 15, AnyMotion = 17, TouchBegin = 18, TouchUpdate = 19, TouchEnd = 20, AnyTouch = 22;

    /// <summary>Whether the player last used a finger rather than the mouse.</summary>
    public bool AreUsed { get; private set; }

    /// <summary>Begins to listen, on a connection of its own; null where the system is too old to know fingers.</summary>
    public static X11Fingers? Listen(nuint window)
    {
        if (window == 0 || Xlib.XOpenDisplay(0) is var display && display == 0)
            return null;
        var (major, minor) = (2, 2);
        if (Xlib.XIQueryVersion(display, ref major, ref minor) != 0 || minor < 2)
        {
            Xlib.XCloseDisplay(display);
            return null;
        }
        Ask(display, window, 1 << TouchBegin | 1 << TouchUpdate | 1 << TouchEnd);
        // These come even while the captured mouse takes all else for itself.
        Ask(display, Xlib.XDefaultRootWindow(display), 1 << AnyButton | 1 << AnyMotion | 1 << AnyTouch);
        Xlib.XSync(display, 0);
        return new(display);
    }

    /// <summary>Hands on everything that happened since the last frame.</summary>
    public void Poll(Input input)
    {
        Xlib.Event told;
        while (Xlib.XPending(display) > 0)
        {
            Xlib.XNextEvent(display, &told);
            if (Xlib.XGetEventData(display, &told) == 0)
                continue;
            if (told.DeviceEventType is TouchBegin or TouchUpdate or TouchEnd)
                Tell(input, told.DeviceEventType, told.Data->Finger, new((float)told.Data->X, (float)told.Data->Y));
            else
                AreUsed = told.DeviceEventType == AnyTouch;
            Xlib.XFreeEventData(display, &told);
        }
    }

    /// <inheritdoc/>
    public void Dispose() => Xlib.XCloseDisplay(display);

    private static void Ask(nint display, nuint window, int events) => Xlib.XISelectEvents(display, window, new(AllPointers, sizeof(int), (nint)(&events)), 1);

    private static void Tell(Input input, int type, int finger, Vector2 at)
    {
        if (type == TouchBegin)
            input.TouchDown(finger, at);
        else if (type == TouchUpdate)
            input.TouchMove(finger, at);
        else
            input.TouchUp(finger);
    }
}
