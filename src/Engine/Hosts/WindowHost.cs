using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Runs a game in a window: fixed ticks, and pictures of the moments between them.</summary>
public sealed class WindowHost : IDisposable
{
    private const int MostTicksAtOnce = 6;

    private readonly SceneRenderer? renderer;
    private readonly PortraitPainter? portraits;
    private readonly InterfaceRenderer? pages;
    private readonly SoundDevice? sound;
    private readonly WindowWatch watch;
    private readonly WindowInput? input;
    private double lag;
    private double lastTime;

    /// <summary>Opens the window and starts a game in it.</summary>
    /// <param name="title">What stands above the window.</param>
    /// <param name="begin">Puts the first things into the world.</param>
    /// <param name="folder">Where the game keeps the player's files; null keeps them in memory.</param>
    /// <param name="width">The window's size at first.</param>
    /// <param name="height">The window's size at first.</param>
    /// <param name="isSilent">Whether it leaves the loudspeakers alone.</param>
    public WindowHost(string title, Action begin, string? folder = null, int width = 1334, int height = 750, bool isSilent = false)
    {
        World = new World(folder);
        watch = new(World);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        // Raylib drops a picture where it was started whenever F12 is pressed; it can't be told not to.
        var startedIn = Environment.CurrentDirectory;
        Environment.CurrentDirectory = Path.GetTempPath();
        // Without a screen it crashes rather than say so.
        if (!Xlib.LacksScreen)
            Raylib.InitWindow(width, height, title);
        Environment.CurrentDirectory = startedIn;
        if (!Raylib.IsWindowReady())
        {
            Debug.LogError("There is no screen to open a window on");
            World.Quit();
            return;
        }
        var (widest, highest) = (Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor()), Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()));
        if (widest > 0 && (width > widest || height > highest))
            Raylib.SetWindowSize(Math.Min(width, widest), Math.Min(height, highest));
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 400);
        var card = GpuCard.Name;
        (World.Stage.IsDrawn, World.Stage.HasCard) = (true, !GpuCard.IsProcessor(card));
        if (!World.Stage.HasCard)
            Debug.Log($"There is no graphics card ({card}); the lowest graphics level is the one to play with.");
        World.Stage.ScreenSize = new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        sound = isSilent ? null : new(World.Mixer);
        renderer = new();
        portraits = new(renderer, World);
        pages = new(portraits.Get);
        World.Interface.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        input = new(title);
        WindowInput.Connect(World.Input);
        begin();
        lastTime = Raylib.GetTime();
    }

    /// <summary>The running game.</summary>
    public World World { get; }

    /// <summary>Frames drawn so far.</summary>
    public long Frames { get; private set; }

    /// <summary>Whether the window is open and nobody asked for the end.</summary>
    public bool IsOpen => renderer != null && !World.IsQuitting;

    /// <summary>Whether pictures of things are still to be drawn for a page.</summary>
    public bool IsPainting => portraits is { IsBusy: true };

    /// <summary>Runs until the player or the game closes the window.</summary>
    public void Run()
    {
        while (IsOpen)
            Step();
    }

    /// <summary>Catches up with the clock and draws once.</summary>
    public void Step()
    {
        var time = Raylib.GetTime();
        World.Stage.FrameSeconds = (float)Math.Max(1e-4, time - lastTime);
        lag = Math.Min(lag + time - lastTime, MostTicksAtOnce * Clock.Delta);
        lastTime = time;
        Watch();
        for (; lag >= Clock.Delta && IsOpen; lag -= Clock.Delta)
            Tick();
        if (!IsOpen)
            return;
        if (WindowWatch.IsHidden)
            Rest();
        else
            Draw((float)(lag / Clock.Delta));
    }

    /// <summary>Lets so many ticks pass at once and draws the last: for pictures that must not depend on the machine.</summary>
    public void Run(int ticks)
    {
        Watch();
        for (; ticks > 0 && IsOpen; ticks--)
            Tick();
        if (IsOpen)
            Draw(1);
    }

    /// <summary>Writes what the window shows into a PNG file.</summary>
    public void Save(string path)
    {
        var picture = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(picture, path);
        Raylib.UnloadImage(picture);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        World.Dispose();
        input?.Dispose();
        sound?.Dispose();
        pages?.Dispose();
        portraits?.Dispose();
        renderer?.Dispose();
        if (renderer != null)
            Raylib.CloseWindow();
    }

    private void Tick()
    {
        if (Camera.Main is { } eye)
            World.Mixer.Listener = eye.Owner;
        World.Tick();
        World.Stage.Keep();
    }

    /// <summary>Nobody sees the window, so it only listens.</summary>
    private static void Rest()
    {
        Raylib.PollInputEvents();
        Thread.Sleep(15);
    }

    private void Watch()
    {
        if (!IsOpen)
            return;
        watch.Step();
        input!.Poll(World.Input);
        if (input.IsFullScreenSwitched)
            watch.SwitchFullScreen();
    }

    private void Draw(float part)
    {
        var stage = World.Stage;
        var now = Clock.Now - Clock.Delta * (1 - part);
        foreach (var camera in stage.Cameras)
            if (camera.Target != null)
                renderer!.Draw(stage, camera, part, now, Math.Max(1, stage.Level));
        portraits!.Step();
        Raylib.BeginDrawing();
        var main = Camera.Main;
        if (main != null)
            renderer!.Draw(stage, main, part, now, stage.Level);
        else
            Raylib.ClearBackground(Color.Black);
        pages!.Draw(World.Interface, main == null ? default : new(stage, main, part, now));
        Raylib.EndDrawing();
        renderer!.Turn();
        Frames++;
    }
}
