using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Renders cameras. Each window has one, used only on the window's thread.</summary>
internal sealed class SceneRenderer : IDisposable
{
    private const int KeptFrames = 8;

    private readonly GpuResources gpu;
    private readonly List<SceneTargets> targets = [];
    private readonly Lighting lighting;
    private readonly WorldPass world;
    private readonly AtmospherePass atmosphere;
    private readonly QuadPass quads;
    private readonly PostProcessPass postProcess;
    private SceneTargets? screen;
    private ShadowPass? shadows;
    private long frame;
    private int maxLevel = Stage.HighestLevel;

    /// <param name="hasGpu">Whether there is a graphics card.</param>
    public SceneRenderer(bool hasGpu)
    {
        gpu = new(hasGpu);
        lighting = new(gpu);
        world = new(gpu, lighting);
        atmosphere = new(gpu, lighting);
        quads = new(gpu, lighting);
        postProcess = new(gpu, lighting);
    }

    /// <summary>The texture cache, shared with the UI.</summary>
    public GpuTextureCache Pictures => gpu.Pictures;

    /// <summary>The mesh cache.</summary>
    public GpuMeshCache Meshes => gpu.Meshes;

    /// <summary>Ends a frame, frees resources that were not used for long, and prepares some for the next frames.</summary>
    /// <param name="level">The graphics level.</param>
    public void EndFrame(int level)
    {
        frame++;
        Guard(level, gpu.PrepareNext);
        gpu.Meshes.EndFrame();
        gpu.Pictures.EndFrame();
        for (var i = targets.Count - 1; i >= 0; i--)
            if (frame - targets[i].LastUse > KeptFrames)
            {
                targets[i].Dispose();
                targets.RemoveAt(i);
            }
    }

    /// <summary>Draws what one camera sees, to the screen or into its picture.</summary>
    /// <param name="stage">The scene to draw.</param>
    /// <param name="camera">The camera.</param>
    /// <param name="fraction">The interpolation fraction between the last two ticks.</param>
    /// <param name="now">The time in seconds.</param>
    /// <param name="level">The graphics level.</param>
    public void Draw(Stage stage, Camera camera, float fraction, double now, int level)
    {
        if (Guard(level, supported => Draw(new(stage, camera, fraction, now, supported))))
            return;
        Rlgl.DisableFramebuffer();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Does something at a graphics level, or at the next lower one that the driver supports; false when there is none.</summary>
    private bool Guard(int level, Action<int> work)
    {
        while (maxLevel >= 0)
            try
            {
                work(Math.Min(level, maxLevel));
                return true;
            }
            catch (GpuException error)
            {
                maxLevel = Math.Min(level, maxLevel) - 1;
                Debug.LogError(
                    $"Graphics level {maxLevel + 1} is not supported: {error.Message}. {(maxLevel >= 0 ? $"Falling back to level {maxLevel}." : "Only the UI is drawn.")}"
                );
            }
        return false;
    }

    private void Draw(in RenderView view)
    {
        var sceneTargets = TargetsFor(view);
        lighting.Begin(view);

        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        var shadow = view.Level >= 2 ? ShadowsFor(view) : null;
        world.Draw(view, sceneTargets, shadow);
        Rlgl.DisableDepthMask();
        if (sceneTargets.Composite != null)
            atmosphere.Draw(view, sceneTargets, shadow);
        quads.Draw(view, sceneTargets);
        Rlgl.DisableDepthTest();
        postProcess.Draw(view, sceneTargets);

        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose()
    {
        foreach (var sceneTargets in targets)
            sceneTargets.Dispose();
        shadows?.Dispose();
        quads.Dispose();
        gpu.Dispose();
    }

    private ShadowPass ShadowsFor(in RenderView view)
    {
        if (shadows?.Level != view.Level)
        {
            shadows?.Dispose();
            shadows = new(gpu, view.Level);
        }
        shadows!.Draw(view);
        return shadows;
    }

    private SceneTargets TargetsFor(in RenderView view)
    {
        var (width, height) = ((int)view.Size.X, (int)view.Size.Y);
        foreach (var sceneTargets in targets)
            if (sceneTargets.Width == width && sceneTargets.Height == height && sceneTargets.Level == view.Level)
            {
                sceneTargets.LastUse = frame;
                return sceneTargets;
            }
        // While the window's border is dragged, each frame has another size.
        if (view.Camera.Target == null && targets.Remove(screen!))
            screen!.Dispose();
        using var _ = FrameParts.Time("render targets");
        var made = new SceneTargets(width, height, view.Level) { LastUse = frame };
        targets.Add(made);
        if (view.Camera.Target == null)
            screen = made;
        return made;
    }
}
