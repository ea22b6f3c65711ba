using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Feeds the window's mouse and touch input to the game. On X11 it gets every click and touch; elsewhere it polls Raylib once a frame,
/// where the first touch acts as the mouse.
/// </summary>
internal sealed class WindowPointer : IDisposable
{
    private const int CaughtFinger = 0,
        SettleFrames = 2;

    private readonly X11Mouse? mouse;
    private readonly X11Touch? fingers;
    private Vector2 pointer = new(float.NaN);
    private (Vector2 Place, int Width, int Height) window;
    private int framesToSettle,
        framesSinceMove;
    private bool isCaptured,
        isHidden;

    public WindowPointer(string title)
    {
        mouse = X11Mouse.Listen(title);
        fingers = mouse == null ? null : X11Touch.Listen(mouse.Window);
        // On a high-density screen Raylib scales the position by itself, wrongly once the window was resized.
        Raylib.SetMouseScale(1, 1);
    }

    /// <summary>The X11 id of the window; 0 on another window system.</summary>
    public nuint X11Window => mouse?.Window ?? 0;

    private bool UsesFingers => fingers is { AreUsed: true };

    /// <summary>The pixels in one unit of the pointer's position: only macOS counts in points.</summary>
    private static float Pixels => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    /// <summary>Changes when the window moves. Asking an X server where it is can take longer than a frame.</summary>
    private Vector2 WindowPlace => mouse == null ? Raylib.GetWindowPosition() : new(mouse.WindowMoves);

    /// <summary>Forwards all events since the last frame.</summary>
    public void Poll(Input input)
    {
        fingers?.Poll(input);
        while (mouse != null && mouse.TryTake(out var mouseEvent))
            Tell(input, mouseEvent);
        if (!UsesFingers)
            PollMotion(input);
        if (mouse == null)
            PollButtons(input);
        Capture(input, input.IsPointerCaptured && !UsesFingers && Raylib.IsWindowFocused());
        Hide(input.UsesPad);
    }

    /// <inheritdoc/>
    public void Dispose() => fingers?.Dispose();

    private void Tell(Input input, X11Mouse.ButtonEvent mouseEvent)
    {
        if (UsesFingers && mouseEvent.IsDown)
        {
            // The mouse was still captured when this touch began, so it arrives as a click and becomes a tap.
            input.TouchDown(CaughtFinger, mouseEvent.At);
            input.TouchUp(CaughtFinger);
            return;
        }
        if (!UsesFingers)
            PointAt(input, mouseEvent.At);
        MouseButton? pressed = mouseEvent.Part switch
        {
            X11Mouse.Part.Left => MouseButton.Left,
            X11Mouse.Part.Right => MouseButton.Right,
            X11Mouse.Part.Middle => MouseButton.Middle,
            X11Mouse.Part.Back => MouseButton.Back,
            X11Mouse.Part.Forward => MouseButton.Forward,
            _ => null,
        };
        if (pressed is { } down && mouseEvent.IsDown)
            input.Press(down);
        else if (pressed is { } up)
            input.Release(up);
        else if (mouseEvent is { IsDown: true, Part: X11Mouse.Part.WheelAway or X11Mouse.Part.WheelBack })
            input.Scroll(mouseEvent.Part == X11Mouse.Part.WheelAway ? 1 : -1);
    }

    private void PollMotion(Input input)
    {
        var slide = fingers?.TakeMouseWay(mouse!.Place) ?? Raylib.GetMouseDelta();
        if (!isCaptured && framesToSettle > 0)
        {
            // The window still reports where the cursor was captured, although it was put into the middle.
            framesToSettle--;
            Raylib.SetMousePosition((int)(pointer.X / Pixels), (int)(pointer.Y / Pixels));
            return;
        }
        // The cursor jumps when it is captured or the window moves; that must neither turn the camera nor count as using the mouse.
        var now = (WindowPlace, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var hasMoved = window != now;
        (window, framesSinceMove) = (now, hasMoved ? 0 : framesSinceMove + 1);
        var place = Raylib.GetMousePosition() * Pixels;
        if (framesSinceMove > SettleFrames)
            PointAt(input, place);
        else if (!isCaptured && place != pointer)
            input.PlacePointer(pointer = place);
        if (!isCaptured)
            return;
        if (hasMoved || !Raylib.IsWindowFocused())
            framesToSettle = SettleFrames;
        if (framesToSettle > 0)
            framesToSettle--;
        else if (slide != Vector2.Zero)
            input.SlidePointer(slide * Pixels);
    }

    private void PointAt(Input input, Vector2 at)
    {
        if (!isCaptured && at != pointer)
            input.MovePointer(pointer = at);
    }

    private static void PollButtons(Input input)
    {
        foreach (var button in Enum.GetValues<MouseButton>())
        {
            if (Raylib.IsMouseButtonPressed((Raylib_cs.MouseButton)button))
                input.Press(button);
            if (Raylib.IsMouseButtonReleased((Raylib_cs.MouseButton)button))
                input.Release(button);
        }
        if (Raylib.GetMouseWheelMoveV().Y is var notches && notches != 0)
            input.Scroll(notches);
    }

    private void Capture(Input input, bool isWanted)
    {
        if (isCaptured == isWanted)
            return;
        (isCaptured, framesToSettle) = (isWanted, SettleFrames);
        if (isCaptured)
            Raylib.DisableCursor();
        else
        {
            Raylib.EnableCursor();
            isHidden = false;
            input.PlacePointer(pointer = Raylib.GetMousePosition() * Pixels);
        }
    }

    /// <summary>Hides the cursor while the gamepad is in use, until the mouse moves again.</summary>
    private void Hide(bool isWanted)
    {
        if (isCaptured || isHidden == isWanted)
            return;
        isHidden = isWanted;
        if (isHidden)
            Raylib.HideCursor();
        else
            Raylib.ShowCursor();
    }
}
