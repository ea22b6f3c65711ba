using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Intercepts mouse button and wheel events before Raylib, which keeps only the last state of each frame and so loses short clicks. The
/// callbacks of its window library are not exported.
/// </summary>
internal sealed unsafe class X11Mouse
{
    private const int ButtonPress = 4,
        ButtonRelease = 5,
        MotionNotify = 6,
        ConfigureNotify = 22,
        PropertyNotify = 28,
        TitleProperty = 39;

    private static X11Mouse? listening;
    private static delegate* unmanaged<nint, Xlib.Event*, void*, int> unpack;

    private readonly ConcurrentQueue<ButtonEvent> events = new();

    /// <summary>The X11 id of the game's window.</summary>
    public nuint Window { get; private set; }

    /// <summary>Where on the whole screen the mouse last moved to.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>How often the window was moved or resized.</summary>
    public int WindowMoves { get; private set; }

    /// <summary>Begins to listen to the window that was just opened; null on another window system.</summary>
    public static X11Mouse? Listen(string title)
    {
        if (!Xlib.IsAvailable || Xlib.glXGetCurrentDisplay() is var display && display == 0)
            return null;
        listening = new();
        foreach (var type in (ReadOnlySpan<int>)[ButtonPress, ButtonRelease, MotionNotify, ConfigureNotify, PropertyNotify])
            unpack = Xlib.XESetWireToEvent(display, type, &Intercept);
        // Raylib doesn't expose the window's id, but the event for a title change carries it.
        Raylib.SetWindowTitle(title);
        Xlib.XSync(display, 0);
        return listening;
    }

    /// <summary>Takes the oldest event.</summary>
    public bool TryTake(out ButtonEvent mouseEvent) => events.TryDequeue(out mouseEvent);

    [UnmanagedCallersOnly]
    private static int Intercept(nint display, Xlib.Event* xEvent, void* packed)
    {
        var answer = unpack(display, xEvent, packed);
        if (xEvent->Type is ButtonPress or ButtonRelease)
            listening!.events.Enqueue(new((Part)xEvent->Button, xEvent->Type == ButtonPress, new(xEvent->X, xEvent->Y)));
        else if (xEvent->Type == MotionNotify)
            listening!.Place = new(xEvent->ScreenX, xEvent->ScreenY);
        else if (xEvent->Type == ConfigureNotify)
            listening!.WindowMoves++;
        else if (xEvent->Property == TitleProperty)
            listening!.Window = xEvent->Window;
        return answer;
    }

    /// <summary>X11 mouse button numbers; each notch of the wheel is a click.</summary>
    public enum Part
    {
        Left = 1,
        Middle,
        Right,
        WheelAway,
        WheelBack,
        Back = 8,
        Forward,
    }

    /// <summary>A button went down or up at a pixel of the window.</summary>
    public readonly record struct ButtonEvent(Part Part, bool IsDown, Vector2 At);
}
