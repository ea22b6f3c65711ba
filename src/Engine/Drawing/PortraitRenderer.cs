using System.Diagnostics;
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Renders portraits, a few per frame, when a page first shows them. They use a separate world, so nothing of the game appears in them, and
/// their models are built on other threads.
/// </summary>
internal sealed class PortraitRenderer : IDisposable
{
    private const int LowestLevel = 1,
        TicksToLook = 24;
    private const float FrameBudgetMilliseconds = 8;

    private static readonly SemaphoreSlim workers = new(Math.Max(1, Environment.ProcessorCount / 2));

    private readonly SceneRenderer renderer;
    private readonly World game,
        studio;
    private readonly Camera camera = new();
    private readonly HashSet<Picture> failed = [];
    private readonly Dictionary<Picture, Task<SceneObject>> waiting = [];
    private readonly List<Picture> ready = [];

    public PortraitRenderer(SceneRenderer renderer, World game)
    {
        (this.renderer, this.game, studio) = (renderer, game, new World());
        studio.Stage.IsDrawn = true;
        studio.Add(new SceneObject("Eye") { Components = [camera] });
        game.MakeCurrent();
    }

    /// <summary>Whether requested portraits are still pending.</summary>
    public bool IsBusy => waiting.Count > 0;

    /// <summary>A picture's texture; 0 until it is rendered.</summary>
    public uint Get(Picture picture)
    {
        if (picture.Portrait is { } portrait && !renderer.Pictures.Has(picture))
        {
            if (!waiting.ContainsKey(picture) && !failed.Contains(picture))
            {
                waiting.Add(picture, BuildModel(portrait));
                picture.IsReady = false;
            }
            return 0;
        }
        return renderer.Pictures.Get(picture);
    }

    /// <summary>Builds a model on another thread. Concurrency is limited, since a page may request hundreds.</summary>
    private static async Task<SceneObject> BuildModel(Portrait portrait)
    {
        await workers.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Task.Run(() =>
                {
                    var model = portrait.Subject();
                    model.Get<Animator>()?.BuildFrames();
                    return model;
                })
                .ConfigureAwait(false);
        }
        finally
        {
            workers.Release();
        }
    }

    /// <summary>Renders as many finished models as the frame's budget allows.</summary>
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
                Debug.LogFault($"A picture can't be drawn: {model.Exception?.InnerException}");
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > FrameBudgetMilliseconds)
                break;
        }
        ready.Clear();
        game.MakeCurrent();
    }

    /// <inheritdoc/>
    public void Dispose() => studio.Dispose();

    /// <summary>Turns a model by as much as a joint is turned aside, and returns how far to the side the joint then is.</summary>
    private static float TurnToCamera(SceneObject model, in Matrix4x4 joint)
    {
        model.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.Atan2(joint.M31, joint.M33));
        return Vector3.Transform(joint.Translation, model.LocalRotation).X;
    }

    /// <summary>The view from the front between two heights.</summary>
    private static Viewpoint At((float Low, float High) frame, float aside, float lens) =>
        new(new(aside, (frame.Low + frame.High) / 2, (frame.Low - frame.High) / 2 / HalfSlope(lens)), Quaternion.Identity, lens);

    private static float HalfSlope(float fieldOfView) => MathF.Tan(fieldOfView * MathF.PI / 360);

    /// <summary>The view from the front that a model just fits; null for an empty one.</summary>
    private static Viewpoint? Fit(SceneObject model, float zoom, float lens)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var meshRenderer in model.AllBelow<Renderer>())
        {
            var pose = meshRenderer.Owner.WorldMatrix;
            foreach (var vertex in meshRenderer.Mesh?.Vertices ?? [])
            {
                var point = Vector3.Transform(vertex.Position, pose);
                (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
            }
        }
        if (low.X > high.X)
            return null;
        var reach = MathF.Max(0.01f, MathF.Max(high.X - low.X, high.Y - low.Y) / 2) * 1.06f / zoom;
        var distance = reach / HalfSlope(lens) + (high.Z - low.Z) / 2;
        return new((low + high) / 2 - Vector3.UnitZ * distance, Quaternion.Identity, lens);
    }

    private void Draw(Picture picture, SceneObject model)
    {
        var portrait = picture.Portrait!;
        model.LocalRotation = portrait.Rotation * model.LocalRotation;
        studio.Add(model);

        // An animated model takes its pose in a tick.
        if (model.Get<Animator>() != null)
            studio.Tick();
        var aside = portrait.Middle is { } joint && model.Get<Animator>() is { } animator ? TurnToCamera(model, animator.Joints[joint]) : 0;
        if (
            (
                portrait.Eye
                ?? (portrait.Frame is { } frame ? At(frame, aside, portrait.FieldOfView) : Fit(model, portrait.Zoom, portrait.FieldOfView))
            ) is
            { } eye
        )
        {
            (camera.Owner.Position, camera.Owner.Rotation, camera.FieldOfView) = eye;
            (camera.Near, camera.Far, camera.Background) =
                portrait.Eye == null ? (0.02f, 120, Colour.Black with { A = 0 }) : (0.3f, 400, (Colour?)null);
            (camera.Target, camera.Mood) = (picture, portrait.Mood);
            // Whose face is in the middle looks at the viewer.
            if (portrait.Middle != null && model.Get<Animator>() is { } looking)
            {
                looking.EyesFollow = camera.Owner;
                looking.LookAt = new Vector3(aside, camera.Owner.Position.Y - Portrait.ChinDown, -1);
                for (var tick = 0; tick < TicksToLook; tick++)
                    studio.Tick();
            }
            studio.Stage.RecordPoses();
            // Only people are worth the finer light.
            renderer.Draw(studio.Stage, camera, 1, 0, portrait.Frame != null ? Math.Max(LowestLevel, game.Stage.Level) : LowestLevel);
            renderer.Pictures.GenerateMipmaps(picture);
            picture.IsReady = true;
        }
        model.Destroy();
        studio.Tick();
    }
}
