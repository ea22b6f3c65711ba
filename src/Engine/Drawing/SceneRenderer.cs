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

    /// <summary>Ends a frame and frees resources that were not used for long.</summary>
    public void EndFrame()
    {
        frame++;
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
        while (maxLevel >= 0)
            try
            {
                Draw(new(stage, camera, fraction, now, Math.Min(level, maxLevel)));
                return;
            }
            catch (GpuException error)
            {
                maxLevel = Math.Min(level, maxLevel) - 1;
                Debug.LogError(
                    $"Graphics level {maxLevel + 1} is not supported: {error.Message}. {(maxLevel >= 0 ? $"Falling back to level {maxLevel}." : "Only the UI is drawn.")}"
                );
            }
        Rlgl.DisableFramebuffer();
        Rlgl.ClearScreenBuffers();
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
        targets.Add(new(width, height, view.Level) { LastUse = frame });
        return targets[^1];
    }
}
