using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Tells a game of mouse and fingers in its window. On X11 it hears each click and each finger; elsewhere it has
/// what Raylib saw at the end of each frame, where the first finger acts as the mouse.
/// </summary>
internal sealed class WindowPointer : IDisposable
{
    private const int CaughtFinger = 0, Settling = 2;

    private readonly X11Mouse? mouse;
    private readonly X11Fingers? fingers;
    private Vector2 pointer = new(float.NaN);
    private (Vector2 Place, int Width, int Height) window;
    private int framesToSettle;
    private bool isCaptured;

    public WindowPointer(string title)
    {
        mouse = X11Mouse.Listen(title);
        fingers = mouse == null ? null : X11Fingers.Listen(mouse.Window);
    }

    private bool UsesFingers => fingers is { AreUsed: true };

    private static Vector2 Pixels => new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / new Vector2(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));

    /// <summary>Hands on everything that happened since the last frame.</summary>
    public void Poll(Input input)
    {
        fingers?.Poll(input);
        while (mouse != null && mouse.TryTake(out var stroke))
            Tell(input, stroke);
        if (!UsesFingers)
            PollMotion(input);
        if (mouse == null)
            PollButtons(input);
        Capture(input, input.IsPointerCaptured && !UsesFingers && Raylib.IsWindowFocused());
    }

    /// <inheritdoc/>
    public void Dispose() => fingers?.Dispose();

    private void Tell(Input input, X11Mouse.Stroke stroke)
    {
        if (UsesFingers && stroke.IsDown)
        {
            // The captured mouse caught this finger before it could be let go of; that leaves a tap.
            input.TouchDown(CaughtFinger, stroke.At);
            input.TouchUp(CaughtFinger);
            return;
        }
        if (!UsesFingers)
            PointAt(input, stroke.At);
        MouseButton? pressed = stroke.Part switch
        {
            X11Mouse.Part.Left => MouseButton.Left,
            X11Mouse.Part.Right => MouseButton.Right,
            X11Mouse.Part.Middle => MouseButton.Middle,
            _ => null,
        };
        if (pressed is { } down && stroke.IsDown)
            input.Press(down);
        else if (pressed is { } up)
            input.Release(up);
        else if (stroke is { IsDown: true, Part: X11Mouse.Part.WheelAway or X11Mouse.Part.WheelBack })
            input.Turn(stroke.Part == X11Mouse.Part.WheelAway ? 1 : -1);
    }

    private void PollMotion(Input input)
    {
        PointAt(input, Raylib.GetMousePosition() * Pixels);
        if (!isCaptured)
            return;
        // The arrow jumps when it is captured and when the window moves under it; that must not turn the camera.
        var now = (Raylib.GetWindowPosition(), Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (window != now || !Raylib.IsWindowFocused())
            (window, framesToSettle) = (now, Settling);
        if (framesToSettle > 0)
            framesToSettle--;
        else if (Raylib.GetMouseDelta() is var slide && slide != Vector2.Zero)
            input.SlidePointer(slide * Pixels);
    }

    private void PointAt(Input input, Vector2 at)
    {
        if (!isCaptured && at != pointer)
            input.MovePointer(pointer = at);
    }

    private static void PollButtons(Input input)
    {
        foreach (var button in (ReadOnlySpan<MouseButton>)[MouseButton.Left, MouseButton.Right, MouseButton.Middle])
        {
            if (Raylib.IsMouseButtonPressed((Raylib_cs.MouseButton)button))
                input.Press(button);
            if (Raylib.IsMouseButtonReleased((Raylib_cs.MouseButton)button))
                input.Release(button);
        }
        if (Raylib.GetMouseWheelMove() is var notches && notches != 0)
            input.Turn(notches);
    }

    private void Capture(Input input, bool isWanted)
    {
        if (isCaptured == isWanted)
            return;
        (isCaptured, framesToSettle) = (isWanted, Settling);
        if (isCaptured)
            Raylib.DisableCursor();
        else
        {
            Raylib.EnableCursor();
            input.PlacePointer(pointer = Raylib.GetMousePosition() * Pixels);
        }
    }
}
