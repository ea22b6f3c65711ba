using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Everything visible in a world. It is also kept up to date without a window.</summary>
public sealed class Stage
{
    /// <summary>The graphics levels go from 0 to this.</summary>
    public const int HighestLevel = 4;

    private const int MaxDecals = 160;
    private const float ShakeRange = 15;

    private readonly List<CameraShake> shakes = [];
    private int decalCount;
    private int? detail;
    private (Camera? Camera, Matrix4x4 Pose) view;
    private bool isCutting;
    private double lastCut = double.NegativeInfinity;

    /// <summary>The graphics level, from 0 (for software rendering) to 4.</summary>
    public int Level
    {
        get;
        set => field = Math.Clamp(value, 0, HighestLevel);
    } = 2;

    /// <summary>How fine models are drawn, from 0 to 4; it follows the <see cref="Level"/> until it is set.</summary>
    public int Detail
    {
        get => detail ?? Level;
        set => detail = Math.Clamp(value, 0, HighestLevel);
    }

    /// <summary>Whether bloom, vignette and film grain are drawn on the levels that have them.</summary>
    public bool HasPostEffects { get; set; } = true;

    /// <summary>The width in pixels of the monitor that the window opened on.</summary>
    public int MonitorWidth { get; internal set; } = 1920;

    /// <summary>The frame rate limit; 0 is unlimited.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>How long the last frame took, from its beginning to that of the next.</summary>
    public float FrameSeconds { get; internal set; } = Clock.Delta;

    /// <summary>The size of the screen in pixels.</summary>
    public Vector2 ScreenSize { get; internal set; } = new(1334, 750);

    /// <summary>Whether there is a GPU. Without one only the lowest level is fast enough.</summary>
    public bool HasGpu { get; internal set; } = true;

    /// <summary>Whether the world is rendered; purely visual work may be skipped otherwise.</summary>
    public bool IsDrawn { get; internal set; }

    /// <summary>A PNG file into which the next drawn frame is written; null for none.</summary>
    public string? ScreenshotPath { get; set; }

    /// <summary>Whether drawing waits for meshes that are still being built, for screenshots.</summary>
    public bool WaitsForMeshes { get; set; }

    /// <summary>The room's current lighting.</summary>
    public Mood Mood => Skies.Count > 0 ? Skies[^1].Mood : Mood.Plain;

    /// <summary>The layers on which decals and particles land.</summary>
    public uint FloorLayers { get; set; } = 1;

    /// <summary>The layers of the room's things that can move. They are see-through where they are in the way, like the room itself.</summary>
    public uint RoomLayers { get; set; }

    /// <summary>Whether the view has jumped in this tick, so that nobody saw how things stood before.</summary>
    public bool HasCut => lastCut == Clock.Now;

    internal List<Renderer> Renderers { get; } = [];

    internal StaticBatches Batches { get; } = new();

    internal List<Lamp> Lamps { get; } = [];

    internal List<Sky> Skies { get; } = [];

    internal List<Camera> Cameras { get; } = [];

    internal List<ParticleEffect> Effects { get; } = [];

    internal List<Trail> Trails { get; } = [];

    internal List<Beam> Beams { get; } = [];

    internal List<Billboard> Billboards { get; } = [];

    internal List<FloatingText> Texts { get; } = [];

    internal List<FloatingBar> Bars { get; } = [];

    internal List<Element> KeptClear { get; } = [];

    internal FreePlaces OverlayPlaces { get; } = new();

    internal double OverlaysDrawnAt { get; set; }

    internal List<PlacedDecal> Decals { get; } = [];

    /// <summary>Shakes the view of all cameras without moving their objects.</summary>
    /// <param name="strength">0.1 is a hit, 1 an explosion next to the camera.</param>
    /// <param name="roughness">The frequency in changes per second.</param>
    /// <param name="fadeIn">Seconds until it is at its strongest.</param>
    /// <param name="fadeOut">Seconds from there to its end.</param>
    public void Shake(float strength, float roughness = 12, float fadeIn = 0.02f, float fadeOut = 0.35f)
    {
        shakes.RemoveAll(static shake => shake.IsOver(Clock.Now));
        shakes.Add(new(Clock.Now, strength, roughness, fadeIn, fadeOut));
    }

    /// <summary>Shakes the cameras, more strongly the nearer the main one is to a point.</summary>
    public void ShakeNear(Vector3 point, float strength)
    {
        if (Camera.Main is { } camera && Vector3.Distance(camera.Owner.Position, point) is < ShakeRange and var distance)
            Shake(strength * (1 - distance / ShakeRange));
    }

    /// <summary>Tells of a cut to a view that may be so near the last one that it looks like a movement.</summary>
    public void Cut() => isCutting = true;

    /// <summary>Keeps names and numbers in the world away from parts of the HUD.</summary>
    public void KeepClear(params ReadOnlySpan<Element> elements)
    {
        KeptClear.RemoveAll(static element => element.IsDestroyed);
        KeptClear.AddRange(elements);
    }

    /// <summary>Finds the rigid meshes on some layers that aren't static.</summary>
    public void FindMovingMeshes(uint layers, List<MeshRenderer> found)
    {
        foreach (var renderer in Renderers)
            if (renderer is MeshRenderer mesh && (1u << mesh.Owner.Layer & layers) != 0)
                found.Add(mesh);
    }

    /// <summary>Removes all decals.</summary>
    public void ClearDecals() => Decals.Clear();

    /// <summary>Adds a decal to a surface, removing the oldest when there are too many.</summary>
    public void AddDecal(DecalData decal, Vector3 point, Vector3 normal)
    {
        if (!IsDrawn)
            return;
        if (Decals.Count >= MaxDecals)
            Decals.RemoveAt(0);
        var seed = decalCount++;
        Decals.Add(new(decal, point, normal, decal.Size.At(Noise.Hash(seed)), Noise.Hash(seed + 5000) * MathF.Tau, Clock.Now));
    }

    /// <summary>The total shake at a time: sideways, upwards and roll.</summary>
    private Vector3 ShakeAt(double now)
    {
        var sum = Vector3.Zero;
        foreach (var shake in shakes)
            sum += shake.At(now);
        return sum;
    }

    /// <summary>A camera's interpolated pose, including the shake.</summary>
    internal Matrix4x4 PoseOf(Camera camera, float fraction, double now)
    {
        var pose = camera.Pose.At(fraction);
        return camera.Target == null && ShakeAt(now) is var shake && shake != Vector3.Zero
            ? Matrix4x4.CreateFromYawPitchRoll(shake.X * 0.06f, shake.Y * 0.06f, shake.Z * 0.05f)
                * Matrix4x4.CreateTranslation(shake.X * 0.15f, shake.Y * 0.15f, 0)
                * pose
            : pose;
    }

    /// <summary>Advances effects and trails by one tick.</summary>
    internal void Step()
    {
        foreach (var effect in Effects)
            effect.Step();
        Effects.RemoveAll(static effect => effect.HasFaded);
        foreach (var trail in Trails)
            trail.Step();
        Trails.RemoveAll(static trail => trail is { IsRunning: false, Path.Count: 0 });
    }

    /// <summary>Notices whether the view has jumped to another place.</summary>
    internal void FollowView()
    {
        var camera = Camera.Main;
        var pose = camera?.Owner.WorldMatrix ?? default;
        if (isCutting || camera != view.Camera || InterpolatedPose.IsJump(view.Pose, pose))
            lastCut = Clock.Now;
        (view, isCutting) = ((camera, pose), false);
    }

    /// <summary>Records all poses at the end of a tick, for interpolation.</summary>
    internal void RecordPoses()
    {
        FollowView();
        foreach (var renderer in Renderers)
            renderer.Pose.Record(renderer.Owner.WorldMatrix);
        foreach (var camera in Cameras)
            camera.Pose.Record(camera.Owner.WorldMatrix);
        foreach (var billboard in Billboards)
            billboard.Pose.Record(billboard.Owner.WorldMatrix);
        foreach (var text in Texts)
            text.Pose.Record(text.Owner.WorldMatrix);
        foreach (var bar in Bars)
            bar.Pose.Record(bar.Owner.WorldMatrix);
    }
}
