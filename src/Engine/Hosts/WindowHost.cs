using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Runs a game in a window, with fixed ticks and interpolated frames.</summary>
public sealed class WindowHost : IDisposable
{
    /// <summary>The preference that switches to the full screen when it is not 0.</summary>
    public const string FullScreenKey = "FullScreen";

    private readonly SceneRenderer? renderer;
    private readonly PortraitRenderer? portraits;
    private readonly InterfaceRenderer? pages;
    private readonly SoundDevice? sound;
    private readonly WindowState watch;
    private readonly WindowInput? input;
    private readonly GarbageWatch garbage;
    private readonly FramePacer? pacer;
    private readonly TickCounter ticks = new();
    private double lastTime;

    /// <summary>Opens the window and starts a game in it.</summary>
    /// <param name="title">The window's title.</param>
    /// <param name="begin">Adds the first objects to the world.</param>
    /// <param name="folder">Where the game keeps the player's files; null keeps them in memory.</param>
    /// <param name="width">The initial width.</param>
    /// <param name="height">The initial height.</param>
    /// <param name="isSilent">Whether to run without an audio device.</param>
    public WindowHost(string title, Action begin, string? folder = null, int width = 1334, int height = 750, bool isSilent = false)
    {
        World = new World(folder);
        (watch, garbage) = (new(World, keepsSize: isSilent), new(World));
        // Raylib crashes when there is no display or no library to reach it.
        if (SystemLibraries.MissingPackages is { Length: > 0 } missing)
            FatalError.Report($"System libraries are missing. On Debian: sudo apt install {missing}");
        else if (Xlib.LacksScreen || !RaylibWindow.TryOpen(width, height, title))
            FatalError.Report(
                NeedsXwayland
                    ? "The game can't open a window, because this Wayland desktop has no Xwayland. Install the package \"xwayland\" (on Fedora \"xorg-x11-server-Xwayland\", on Arch \"xorg-xwayland\"), and log in again."
                    : "No display is available to open a window on."
            );
        if (!Raylib.IsWindowReady())
        {
            World.Quit();
            return;
        }
        if (!Raylib.IsWindowHidden())
            RaylibWindow.FitScreen(keepsSize: isSilent);
        World.Stage.MonitorWidth = Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor());
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 400);
        var card = GpuInfo.Name;
        (World.Stage.IsDrawn, World.Stage.HasGpu) = (true, !GpuInfo.IsSoftwareRenderer(card));
        if (!World.Stage.HasGpu)
            Debug.Log($"No graphics card found ({card}); use the lowest graphics level.");
        World.Stage.ScreenSize = new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        sound = isSilent ? null : new(World.Mixer);
        renderer = new(World.Stage.HasGpu);
        portraits = new(renderer, World);
        pages = new(portraits.Get);
        World.Interface.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        input = new(title);
        watch.X11Window = input.X11Window;
        pacer = new();
        WindowInput.Connect(World.Input);
        begin();
        lastTime = Raylib.GetTime();
    }

    /// <summary>The running game.</summary>
    public World World { get; }

    private static bool NeedsXwayland =>
        string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
        && !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>Whether it never takes the full screen, whatever the player prefers.</summary>
    public bool StaysWindowed
    {
        init => watch.StaysWindowed = value;
    }

    /// <summary>Frames drawn so far.</summary>
    public long Frames { get; private set; }

    /// <summary>How long the last frame waited for the screen.</summary>
    public double WaitingMilliseconds { get; private set; }

    /// <summary>Whether the window is open and quitting was not requested.</summary>
    public bool IsOpen => renderer != null && !World.IsQuitting;

    /// <summary>Whether item icons are still being rendered.</summary>
    public bool IsPainting => portraits is { IsBusy: true };

    /// <summary>Shows an icon in the title bar and the taskbar, which choose from its sizes.</summary>
    public void SetIcon(params IReadOnlyList<Picture> sizes)
    {
        if (IsOpen)
            RaylibWindow.SetIcon(sizes);
    }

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
        var due = ticks.Advance(time - lastTime);
        lastTime = time;
        PollWindow();
        for (World.Input.TicksToShare = due; due > 0 && IsOpen; due--)
            Tick();
        if (!IsOpen)
            return;
        if (WindowState.IsHidden)
            Idle();
        else
            Draw(ticks.Fraction);
    }

    /// <summary>Runs a fixed number of ticks and draws once, for screenshots that must not depend on the machine's speed.</summary>
    public void Run(int ticks)
    {
        watch.StayAwake();
        PollWindow();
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
        // It may still store a preference.
        input?.Dispose();
        World.Dispose();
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
    }

    /// <summary>Only polls events while the window is hidden.</summary>
    private static void Idle()
    {
        Raylib.PollInputEvents();
        Thread.Sleep(15);
    }

    private void PollWindow()
    {
        if (!IsOpen)
            return;
        watch.Step();
        input!.Poll(World.Input);
        if (input.IsFullScreenSwitched)
            watch.ToggleFullScreen();
    }

    private void Draw(float blend)
    {
        var stage = World.Stage;
        if (stage.HasCut)
            blend = 1;
        var now = Clock.Now - Clock.Delta * (1 - blend);
        foreach (var camera in stage.Cameras)
            if (camera.Target != null)
                renderer!.Draw(stage, camera, blend, now, Math.Max(1, stage.Level));
        using (FrameParts.Time("portraits"))
            portraits!.Step();
        Raylib.BeginDrawing();
        var main = Camera.Main;
        using (FrameParts.Time("drawing the world"))
            if (main != null)
                renderer!.Draw(stage, main, blend, now, stage.Level);
            else
                Raylib.ClearBackground(Color.Black);
        using (FrameParts.Time("drawing pages"))
        {
            pages!.Draw(World.Interface, main == null ? default : new(stage, main, blend, now));
            Rlgl.DrawRenderBatchActive();
        }
        var drawn = Raylib.GetTime();
        Raylib.SwapScreenBuffer();
        pacer!.Wait(watch.FrameRate);
        WaitingMilliseconds = (Raylib.GetTime() - drawn) * 1000;
        Raylib.PollInputEvents();
        renderer!.EndFrame(stage.Level);
        garbage.Step();
        Frames++;
        if (stage.ScreenshotPath is { } path)
            Save(path);
        stage.ScreenshotPath = null;
    }
}
