using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Reads multi-touch input from X11. On a desktop, Raylib only reports the first touch, as the mouse.</summary>
internal sealed unsafe class X11Touch(nint display) : IDisposable
{
    private const int AllPointers = 1;
    private const int AnyButton = 15,
        AnyMotion = 17,
        TouchBegin = 18,
        TouchUpdate = 19,
        TouchEnd = 20,
        AnyTouch = 22;

    private readonly X11Places places = new(display);

    /// <summary>How far a mouse that tells places moved since the last call; null if it tells ways, as most do.</summary>
    /// <param name="pointer">Where on the screen it led the pointer.</param>
    public Vector2? TakeMouseWay(Vector2 pointer) => places.TakeWay(pointer);

    /// <summary>Whether the player last used a finger rather than the mouse.</summary>
    public bool AreUsed { get; private set; }

    /// <summary>Starts listening on a separate connection; null where the X server has no touch support.</summary>
    public static X11Touch? Listen(nuint window)
    {
        if (window == 0 || Xlib.XOpenDisplay(0) is var display && display == 0)
            return null;
        var (major, minor) = (2, 2);
        if (Xlib.XIQueryVersion(display, ref major, ref minor) != 0 || minor < 2)
        {
            Xlib.XCloseDisplay(display);
            return null;
        }
        SelectEvents(display, window, 1 << TouchBegin | 1 << TouchUpdate | 1 << TouchEnd);
        // Raw events arrive even while the mouse is grabbed.
        SelectEvents(display, Xlib.XDefaultRootWindow(display), 1 << AnyButton | 1 << AnyMotion | 1 << AnyTouch);
        Xlib.XSync(display, 0);
        return new(display);
    }

    /// <summary>Forwards all events since the last frame.</summary>
    public void Poll(Input input)
    {
        Xlib.Event xEvent;
        while (Xlib.XPending(display) > 0)
        {
            Xlib.XNextEvent(display, &xEvent);
            if (Xlib.XGetEventData(display, &xEvent) == 0)
                continue;
            if (xEvent.DeviceEventType is TouchBegin or TouchUpdate or TouchEnd)
                Tell(input, xEvent.DeviceEventType, xEvent.Data->Finger, new((float)xEvent.Data->X, (float)xEvent.Data->Y));
            else
                AreUsed = xEvent.DeviceEventType == AnyTouch;
            if (xEvent.DeviceEventType == AnyMotion)
                places.Note(*xEvent.Data);
            Xlib.XFreeEventData(display, &xEvent);
        }
    }

    /// <inheritdoc/>
    public void Dispose() => Xlib.XCloseDisplay(display);

    private static void SelectEvents(nint display, nuint window, int events) =>
        Xlib.XISelectEvents(display, window, new(AllPointers, sizeof(int), (nint)(&events)), 1);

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
