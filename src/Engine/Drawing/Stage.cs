using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Everything of the running game that can be seen. It is kept up without a window too, where nobody draws it.</summary>
public sealed class Stage
{
    /// <summary>The graphics levels go from 0 to this.</summary>
    public const int HighestLevel = 4;

    private const int MostStains = 160;
    private const float ShakeReach = 15;

    private readonly List<Shake> shakes = [];
    private int stainsLeft;

    /// <summary>The graphics level: 0 runs on a processor alone, 4 uses all that a graphics card has.</summary>
    public int Level { get; set => field = Math.Clamp(value, 0, HighestLevel); } = 2;

    /// <summary>The most frames that are drawn in a second; 0 draws as many as it can.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>How long the last frame took, from its beginning to that of the next.</summary>
    public float FrameSeconds { get; internal set; } = Clock.Delta;

    /// <summary>The size of the screen in pixels.</summary>
    public Vector2 ScreenSize { get; internal set; } = new(1334, 750);

    /// <summary>Whether there is a graphics card. Without one only the lowest level is quick enough to play.</summary>
    public bool HasCard { get; internal set; } = true;

    /// <summary>Whether somebody draws: decoration that no rule reads may be left out otherwise.</summary>
    public bool IsDrawn { get; internal set; }

    /// <summary>Whether drawing waits for meshes that are still being made: for pictures in which nobody may be missing.</summary>
    public bool Waits { get; set; }

    /// <summary>How the room feels now.</summary>
    public Mood Mood => Skies.Count > 0 ? Skies[^1].Mood : Mood.Plain;

    /// <summary>The layers of what stains and landing particles lie on.</summary>
    public uint FloorLayers { get; set; } = 1;

    internal List<Renderer> Renderers { get; } = [];

    internal StaticBatches Batches { get; } = new();

    internal List<Lamp> Lamps { get; } = [];

    internal List<Sky> Skies { get; } = [];

    internal List<Camera> Cameras { get; } = [];

    internal List<ParticleEffect> Effects { get; } = [];

    internal List<Trail> Trails { get; } = [];

    internal List<Beam> Beams { get; } = [];

    internal List<Board> Boards { get; } = [];

    internal List<FloatingText> Texts { get; } = [];

    internal List<FloatingBar> Bars { get; } = [];

    internal List<Stain> Stains { get; } = [];

    /// <summary>Shakes all cameras. Only what is drawn moves; where the cameras stand does not.</summary>
    /// <param name="strength">0.1 is a blow, 1 an explosion next to the camera.</param>
    /// <param name="roughness">How often a second it changes its way.</param>
    /// <param name="fadeIn">Seconds until it is at its strongest.</param>
    /// <param name="fadeOut">Seconds from there to its end.</param>
    public void Shake(float strength, float roughness = 12, float fadeIn = 0.02f, float fadeOut = 0.35f)
    {
        shakes.RemoveAll(static shake => shake.IsOver(Clock.Now));
        shakes.Add(new(Clock.Now, strength, roughness, fadeIn, fadeOut));
    }

    /// <summary>Shakes the cameras the more, the nearer the main one stands.</summary>
    public void ShakeNear(Vector3 point, float strength)
    {
        if (Camera.Main is { } camera && Vector3.Distance(camera.Owner.Position, point) is < ShakeReach and var distance)
            Shake(strength * (1 - distance / ShakeReach));
    }

    /// <summary>Leaves a stain on a surface; the oldest ones make room.</summary>
    public void Leave(Mark mark, Vector3 point, Vector3 normal)
    {
        if (!IsDrawn)
            return;
        if (Stains.Count >= MostStains)
            Stains.RemoveAt(0);
        var place = stainsLeft++;
        Stains.Add(new(mark, point, normal, mark.Size.At(Noise.Of(place)), Noise.Of(place + 5000) * MathF.Tau, Clock.Now));
    }

    /// <summary>How far the cameras are shaken at a moment: sideways, upwards, and rolled.</summary>
    private Vector3 ShakeAt(double now)
    {
        var sum = Vector3.Zero;
        foreach (var shake in shakes)
            sum += shake.At(now);
        return sum;
    }

    /// <summary>From where a camera looks at a moment between the last two ticks, shaken as it is.</summary>
    internal Matrix4x4 PoseOf(Camera camera, float part, double now)
    {
        var pose = camera.Pose.At(part);
        return camera.Target == null && ShakeAt(now) is var shake && shake != Vector3.Zero
            ? Matrix4x4.CreateFromYawPitchRoll(shake.X * 0.06f, shake.Y * 0.06f, shake.Z * 0.05f) * Matrix4x4.CreateTranslation(shake.X * 0.15f, shake.Y * 0.15f, 0) * pose
            : pose;
    }

    /// <summary>Lets time pass for all that moves by itself.</summary>
    internal void Step()
    {
        foreach (var effect in Effects)
            effect.Step();
        foreach (var trail in Trails)
            trail.Step();
    }

    /// <summary>Takes in where everything is at the end of a tick.</summary>
    internal void Keep()
    {
        foreach (var renderer in Renderers)
            renderer.Pose.Keep(renderer.Owner.WorldMatrix);
        foreach (var camera in Cameras)
            camera.Pose.Keep(camera.Owner.WorldMatrix);
        foreach (var board in Boards)
            board.Pose.Keep(board.Owner.WorldMatrix);
        foreach (var text in Texts)
            text.Pose.Keep(text.Owner.WorldMatrix);
        foreach (var bar in Bars)
            bar.Pose.Keep(bar.Owner.WorldMatrix);
    }
}
