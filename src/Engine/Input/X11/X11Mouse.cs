using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Overhears buttons and wheel on their way to Raylib. That keeps only their last state of each frame, and so forgets
/// a click that is over before the next one; the callbacks of its window library are not exported.
/// </summary>
internal sealed unsafe class X11Mouse
{
    private const int ButtonPress = 4, ButtonRelease = 5, PropertyNotify = 28, TitleProperty = 39;

    private static X11Mouse? listening;
    private static delegate* unmanaged<nint, Xlib.Event*, void*, int> unpack;

    private readonly ConcurrentQueue<Stroke> heard = new();

    /// <summary>The system's number for the game's window.</summary>
    public nuint Window { get; private set; }

    /// <summary>Begins to listen to the window that was just opened; null on another window system.</summary>
    public static X11Mouse? Listen(string title)
    {
        if (!Xlib.IsThere || Xlib.glXGetCurrentDisplay() is var display && display == 0)
            return null;
        listening = new();
        foreach (var type in (ReadOnlySpan<int>)[ButtonPress, ButtonRelease, PropertyNotify])
            unpack = Xlib.XESetWireToEvent(display, type, &Overhear);
        // Raylib doesn't tell the window's number, but the news of a new title does.
        Raylib.SetWindowTitle(title);
        Xlib.XSync(display, 0);
        return listening;
    }

    /// <summary>The oldest of what was heard.</summary>
    public bool TryTake(out Stroke stroke) => heard.TryDequeue(out stroke);

    [UnmanagedCallersOnly]
    private static int Overhear(nint display, Xlib.Event* told, void* packed)
    {
        var answer = unpack(display, told, packed);
        if (told->Type is ButtonPress or ButtonRelease)
            listening!.heard.Enqueue(new((Part)told->Button, told->Type == ButtonPress, new(told->X, told->Y)));
        else if (told->Property == TitleProperty)
            listening!.Window = told->Window;
        return answer;
    }

    /// <summary>The parts of a mouse by the system's numbers; each notch of the wheel is a click.</summary>
    public enum Part
    {
        Left = 1,
        Middle,
        Right,
        WheelAway,
        WheelBack,
    }

    /// <summary>A part went down or came up while the arrow was at a pixel of the window.</summary>
    public readonly record struct Stroke(Part Part, bool IsDown, Vector2 At);
}
