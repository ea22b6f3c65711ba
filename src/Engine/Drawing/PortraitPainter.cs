using System.Diagnostics;
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Draws portraits, a few each frame, when a page first shows them. They stand in a small world of their own, so that nothing
/// of the game gets into them, and their models are made on other threads.
/// </summary>
internal sealed class PortraitPainter : IDisposable
{
    private const int Level = 1;
    private const float View = 24, MostMilliseconds = 8;

    private static readonly SemaphoreSlim makers = new(Math.Max(1, Environment.ProcessorCount / 2));

    private readonly SceneRenderer renderer;
    private readonly World game, studio;
    private readonly Camera camera = new() { FieldOfView = View, Near = 0.02f, Background = Colour.Black with { A = 0 } };
    private readonly HashSet<Picture> failed = [];
    private readonly Dictionary<Picture, Task<SceneObject>> waiting = [];
    private readonly List<Picture> ready = [];

    public PortraitPainter(SceneRenderer renderer, World game)
    {
        (this.renderer, this.game, studio) = (renderer, game, new World());
        studio.Add(new SceneObject("Eye") { Components = [camera] });
        game.MakeCurrent();
    }

    /// <summary>Whether some were asked for that aren't drawn yet.</summary>
    public bool IsBusy => waiting.Count > 0;

    /// <summary>The texture of a picture; 0 as long as it has to be drawn.</summary>
    public uint Get(Picture picture)
    {
        if (picture.Portrait is { } portrait && !renderer.Pictures.Has(picture))
        {
            if (!waiting.ContainsKey(picture) && !failed.Contains(picture))
                waiting.Add(picture, Make(portrait));
            return 0;
        }
        return renderer.Pictures.Get(picture);
    }

    /// <summary>Puts a thing together on another thread. A page may ask for hundreds, and the game needs the processor too.</summary>
    private static async Task<SceneObject> Make(Portrait portrait)
    {
        await makers.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Task.Run(() => portrait.Subject()).ConfigureAwait(false);
        }
        finally
        {
            makers.Release();
        }
    }

    /// <summary>Draws as many of those whose models are ready as a frame has time for.</summary>
    public void Step()
    {
        foreach (var (picture, model) in waiting)
            if (model.IsCompleted)
                ready.Add(picture);
        if (ready.Count == 0)
            return;
        studio.MakeCurrent();
        var start = Stopwatch.GetTimestamp();
        foreach (var picture in ready)
        {
            waiting.Remove(picture, out var model);
            if (model!.IsCompletedSuccessfully)
                Draw(picture, model.Result);
            else if (failed.Add(picture))
                Debug.LogError($"A picture can't be drawn: {model.Exception?.InnerException}");
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > MostMilliseconds)
                break;
        }
        ready.Clear();
        game.MakeCurrent();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        studio.Dispose();
    }

    private void Draw(Picture picture, SceneObject thing)
    {
        var portrait = picture.Portrait!;
        thing.LocalRotation = portrait.Turn * thing.LocalRotation;
        studio.Add(thing);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in thing.AllBelow<Renderer>())
            foreach (var vertex in part.Mesh?.Vertices ?? [])
            {
                var point = part.Owner.ToWorld(vertex.Position);
                (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
            }
        if (low.X <= high.X)
        {
            var reach = MathF.Max(0.01f, MathF.Max(high.X - low.X, high.Y - low.Y) / 2) * 1.06f / portrait.Zoom;
            camera.Owner.Position = (low + high) / 2 - Vector3.UnitZ * (reach / MathF.Tan(View * MathF.PI / 360) + (high.Z - low.Z) / 2);
            (camera.Target, camera.Mood) = (picture, portrait.Mood);
            studio.Stage.Keep();
            renderer.Draw(studio.Stage, camera, 1, 0, Level);
            renderer.Pictures.Refine(picture);
        }
        thing.Destroy();
        studio.Tick();
    }
}
