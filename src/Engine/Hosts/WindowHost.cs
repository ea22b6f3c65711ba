using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Runs a game in a window: fixed ticks, and pictures of the moments between them.</summary>
public sealed class WindowHost : IDisposable
{
    private const int MostTicksAtOnce = 6;

    private readonly SceneRenderer? renderer;
    private readonly PortraitPainter? portraits;
    private readonly InterfaceRenderer? pages;
    private readonly WindowInput input = new();
    private double lag;
    private double lastTime;
    private bool hasFocus = true;
    private int frameRate;

    /// <summary>Opens the window and starts a game in it.</summary>
    /// <param name="title">What stands above the window.</param>
    /// <param name="begin">Puts the first things into the world.</param>
    /// <param name="folder">Where the game keeps the player's files; null keeps them in memory.</param>
    /// <param name="width">The window's size at first.</param>
    /// <param name="height">The window's size at first.</param>
    public WindowHost(string title, Action begin, string? folder = null, int width = 1334, int height = 750)
    {
        World = new World(folder);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
        {
            Debug.LogError("There is no screen to open a window on");
            World.Quit();
            return;
        }
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 400);
        World.Stage.IsDrawn = true;
        World.Stage.ScreenSize = new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        renderer = new();
        portraits = new(renderer, World);
        pages = new(portraits.Get);
        World.Interface.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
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
        lag = Math.Min(lag + time - lastTime, MostTicksAtOnce * Clock.Delta);
        lastTime = time;
        Watch();
        for (; lag >= Clock.Delta && IsOpen; lag -= Clock.Delta)
            Tick();
        if (IsOpen)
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
        pages?.Dispose();
        portraits?.Dispose();
        renderer?.Dispose();
        if (renderer != null)
            Raylib.CloseWindow();
    }

    private void Tick()
    {
        World.Tick();
        World.Stage.Keep();
    }

    private void Watch()
    {
        if (Raylib.WindowShouldClose())
            World.Quit();
        if (Raylib.IsWindowFocused() != hasFocus)
        {
            World.SetFocus(hasFocus = !hasFocus);
            if (!hasFocus)
                World.Input.ReleaseAll();
        }
        if (frameRate != World.Stage.FrameRate)
            Raylib.SetTargetFPS(frameRate = World.Stage.FrameRate);
        World.Stage.ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        World.Interface.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        input.Poll(World.Input);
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
