using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Keeps a game in line with its window: its size, whether the player looks at it, and whether it fills the screen.</summary>
internal sealed class WindowWatch(World world)
{
    private const string FullScreen = "FullScreen";

    private bool hasFocus = true, isFull;
    private int frameRate;

    /// <summary>Whether nothing of the window can be seen.</summary>
    public static bool IsHidden => Raylib.IsWindowMinimized() || Raylib.IsWindowHidden();

    public void SwitchFullScreen() => world.Preferences.Set(FullScreen, isFull ? 0 : 1);

    public void Step()
    {
        if (Raylib.WindowShouldClose())
            world.Quit();
        if (Raylib.IsWindowFocused() != hasFocus)
        {
            world.SetFocus(hasFocus = !hasFocus);
            if (!hasFocus)
                world.Input.ReleaseAll();
        }
        if (world.Preferences.GetInt(FullScreen) != 0 != isFull)
        {
            isFull = !isFull;
            Raylib.ToggleBorderlessWindowed();
        }
        if (frameRate != world.Stage.FrameRate)
            Raylib.SetTargetFPS(frameRate = world.Stage.FrameRate);
        world.Stage.ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        world.Interface.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
