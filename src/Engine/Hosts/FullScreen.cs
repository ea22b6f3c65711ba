using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Lets the window fill its monitor.</summary>
internal sealed class FullScreen
{
    private bool isAsked,
        wasMaximised;
    private (int Width, int Height) windowed;

    /// <summary>The window's id on X11.</summary>
    public nuint X11Window { private get; set; }

    /// <summary>Whether it is on.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Learns whether the player switched it with a shortcut of the window manager.</summary>
    public void Refresh()
    {
        if (X11FullScreen.IsKnown)
            isAsked |= IsOn = X11FullScreen.IsOn(X11Window);
    }

    /// <summary>Switches it on or off.</summary>
    public void Toggle()
    {
        IsOn = !IsOn;
        if (IsOn)
            isAsked = X11FullScreen.IsKnown;
        if (isAsked)
        {
            X11FullScreen.Set(X11Window, IsOn);
            return;
        }
        if (IsOn)
        {
            wasMaximised = Raylib.IsWindowMaximized();
            // Taskbars stay above a maximised window.
            if (wasMaximised)
                Raylib.RestoreWindow();
            windowed = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        }
        Raylib.ToggleBorderlessWindowed();
        // Raylib keeps the full screen above all other windows, even above the one that the player switches to.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        // Raylib takes the earlier size for pixels, which would shrink the window on a high-density screen.
        if (!IsOn && !OperatingSystem.IsMacOS())
            Raylib.SetWindowSize(windowed.Width, windowed.Height);
        if (!IsOn && wasMaximised)
            Raylib.MaximizeWindow();
    }

    /// <summary>Follows a changed resolution, and moves on from a monitor that was unplugged. Window managers do that themselves, and so does macOS.</summary>
    public void Fit()
    {
        if (!IsOn || isAsked || OperatingSystem.IsMacOS() || WindowState.IsHidden)
            return;
        var monitor = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (width == 0 || (width, height) == (Raylib.GetRenderWidth(), Raylib.GetRenderHeight()))
            return;
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.SetWindowSize(width, height);
    }
}
