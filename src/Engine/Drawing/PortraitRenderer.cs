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
    private readonly Dictionary<Picture, Request> waiting = [];
    private readonly List<(Picture Picture, Request Request)> ready = [];
    private long frame;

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
            if (waiting.TryGetValue(picture, out var request))
                request.LastWanted = frame;
            else if (!failed.Contains(picture))
            {
                waiting.Add(picture, request = new() { LastWanted = frame });
                request.Model = BuildModel(portrait, request);
                picture.IsReady = false;
            }
            return 0;
        }
        return renderer.Pictures.Get(picture);
    }

    /// <summary>
    /// Builds a model on another thread; null when its turn comes after it has left the screen. Concurrency is limited, since a page may
    /// request hundreds.
    /// </summary>
    private async Task<SceneObject?> BuildModel(Portrait portrait, Request request)
    {
        await workers.WaitAsync().ConfigureAwait(false);
        try
        {
            if (!IsWanted(request))
                return null;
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

    /// <summary>Renders as many finished models as the frame's budget allows, and drops those left over that nobody looks at any more.</summary>
    public void Step()
    {
        frame++;
        foreach (var (picture, request) in waiting)
            if (request.Model.IsCompleted)
                ready.Add((picture, request));
        if (ready.Count == 0)
            return;
        ready.Sort(static (one, other) => other.Request.LastWanted.CompareTo(one.Request.LastWanted));
        studio.MakeCurrent();
        var start = Stopwatch.GetTimestamp();
        foreach (var (picture, request) in ready)
        {
            var isLate = Stopwatch.GetElapsedTime(start).TotalMilliseconds > FrameBudgetMilliseconds;
            if (isLate && IsWanted(request))
                continue;
            waiting.Remove(picture);
            if (!isLate)
                Finish(picture, request.Model);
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

    private void Finish(Picture picture, Task<SceneObject?> model)
    {
        if (model.IsFaulted && failed.Add(picture))
            Debug.LogFault($"A picture can't be drawn: {model.Exception.InnerException}");
        else if (model.Result is { } built)
            Draw(picture, built);
    }

    /// <summary>Whether it is still on the screen.</summary>
    private bool IsWanted(Request request) => request.LastWanted >= Volatile.Read(ref frame) - 1;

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
            var level = portrait.Frame != null ? Math.Max(LowestLevel, game.Stage.Level) : LowestLevel;
            renderer.Meshes.DrawOnce(() => renderer.Draw(studio.Stage, camera, 1, 0, level));
            renderer.Pictures.GenerateMipmaps(picture);
            picture.IsReady = true;
        }
        model.Destroy();
        studio.Tick();
    }

    /// <summary>A picture that pages ask for, and its model once that is built.</summary>
    private sealed class Request
    {
        private long lastWanted;

        /// <summary>The last frame that would have shown it.</summary>
        public long LastWanted
        {
            get => Volatile.Read(ref lastWanted);
            set => Volatile.Write(ref lastWanted, value);
        }

        public Task<SceneObject?> Model { get; set; } = null!;
    }
}
