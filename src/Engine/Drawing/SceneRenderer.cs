using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Draws what cameras see. There is one for each window, and it lives on the window's thread.</summary>
internal sealed class SceneRenderer : IDisposable
{
    private const int KeptFrames = 8;

    private readonly GpuKit kit = new();
    private readonly List<SceneTargets> targets = [];
    private readonly Lighting lighting;
    private readonly WorldPass world;
    private readonly AirPass air;
    private readonly QuadPass quads;
    private readonly FinishPass finish;
    private ShadowPass? shadows;
    private long frame;
    private int highest = Stage.HighestLevel;

    public SceneRenderer()
    {
        lighting = new(kit);
        (world, air, quads, finish) = (new(kit, lighting), new(kit, lighting), new(kit, lighting), new(kit, lighting));
    }

    /// <summary>The pictures that the card holds; the interface draws them too.</summary>
    public GpuPictures Pictures => kit.Pictures;

    /// <summary>Ends a frame: what was not used for long is given back.</summary>
    public void Turn()
    {
        frame++;
        kit.Meshes.Turn();
        kit.Pictures.Turn();
        for (var i = targets.Count - 1; i >= 0; i--)
            if (frame - targets[i].LastUse > KeptFrames)
            {
                targets[i].Dispose();
                targets.RemoveAt(i);
            }
    }

    /// <summary>Draws what one camera sees, to the screen or into its picture.</summary>
    /// <param name="stage">What there is to see.</param>
    /// <param name="camera">The eye.</param>
    /// <param name="part">How far the moment lies between the last two ticks.</param>
    /// <param name="now">The moment in seconds.</param>
    /// <param name="level">The graphics level.</param>
    public void Draw(Stage stage, Camera camera, float part, double now, int level)
    {
        while (highest >= 0)
            try
            {
                Draw(new(stage, camera, part, now, Math.Min(level, highest)));
                return;
            }
            catch (GpuException error)
            {
                highest = Math.Min(level, highest) - 1;
                Debug.LogError($"Graphics level {highest + 1} doesn't work here: {error.Message}. {(highest >= 0 ? $"Level {highest} takes its place." : "Only pages can be seen.")}");
            }
        Rlgl.DisableFramebuffer();
        Rlgl.ClearScreenBuffers();
    }

    private void Draw(in View view)
    {
        var set = TargetsFor(view);
        lighting.Begin(view);

        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        var shadow = view.Level >= 2 ? ShadowsFor(view) : null;
        world.Draw(view, set, shadow);
        Rlgl.DisableDepthMask();
        if (set.Through != null)
            air.Draw(view, set, shadow);
        quads.Draw(view, set);
        Rlgl.DisableDepthTest();
        finish.Draw(view, set);

        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose()
    {
        foreach (var set in targets)
            set.Dispose();
        shadows?.Dispose();
        quads.Dispose();
        kit.Dispose();
    }

    private ShadowPass ShadowsFor(in View view)
    {
        if (shadows?.Level != view.Level)
        {
            shadows?.Dispose();
            shadows = new(kit, view.Level);
        }
        shadows!.Draw(view);
        return shadows;
    }

    private SceneTargets TargetsFor(in View view)
    {
        var (width, height) = ((int)view.Size.X, (int)view.Size.Y);
        foreach (var set in targets)
            if (set.Width == width && set.Height == height && set.Level == view.Level)
            {
                set.LastUse = frame;
                return set;
            }
        targets.Add(new(width, height, view.Level) { LastUse = frame });
        return targets[^1];
    }
}
