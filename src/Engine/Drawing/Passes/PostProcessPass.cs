using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Post-processing: bloom, exposure, colour grading, anti-aliasing and scaling to the screen.</summary>
internal sealed class PostProcessPass(GpuResources gpu, Lighting lighting)
{
    public void Draw(in RenderView view, SceneTargets targets)
    {
        var target = view.Camera.Target;
        using var destination = target == null ? null : new GpuTarget(target.Width, target.Height, gpu.Pictures.Get(target));
        if (view.Level == 0)
        {
            // The smoothing runs at the scene's own low resolution, where it is cheap.
            targets.ToneMapped.Use();
            Smooth(view, targets.Scene, isFlipped: false);
            Show(view, destination);
            var upscale = gpu.Use("upscale", 0);
            upscale.SetTexture("scene", TextureSlots.First, targets.ToneMapped.Colour);
            upscale.Set("step_", targets.ToneMapped.TexelSize);
            upscale.Set("isFlipped", destination == null ? 0f : 1);
            gpu.DrawFullScreen();
            return;
        }
        var scene = targets.Composite ?? targets.Scene;
        if (view.Stage.HasPostEffects)
            DrawBloom(scene, targets.Blooms);
        targets.ToneMapped.Use();
        var program = gpu.Use("tonemap", view.Level);
        lighting.Send(program, view);
        program.SetTexture("scene", TextureSlots.First, scene.Colour);
        program.SetTexture("bloom", TextureSlots.Second, targets.Blooms[0].Colour);
        program.Set("effects", view.Stage.HasPostEffects ? 1f : 0);
        program.SetTexture("depths", TextureSlots.Depth, targets.Scene.Depth);
        program.Set("lens", view.Projection);
        program.Set("focus", view.Camera.Focus ?? 0);
        program.Set("margin", view.Camera.Background is { A: 0 } ? 0.2f : 0);
        SetGrading(program, view.Mood);
        gpu.DrawFullScreen();
        Show(view, destination);
        Smooth(view, targets.ToneMapped, isFlipped: destination != null);
    }

    /// <summary>Binds what the finished picture is drawn into; null is the screen.</summary>
    private static void Show(in RenderView view, GpuTarget? destination)
    {
        if (destination != null)
        {
            destination.Use();
            return;
        }
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)view.Size.X, (int)view.Size.Y);
    }

    private void Smooth(in RenderView view, GpuTarget shown, bool isFlipped)
    {
        var program = gpu.Use("antialias", view.Level);
        program.SetTexture("scene", TextureSlots.First, shown.Colour);
        program.Set("step_", shown.TexelSize);
        program.Set("isFlipped", isFlipped ? 1f : 0);
        if (view.Level == 0)
            SetGrading(program, view.Mood);
        var (vignette, desaturation, flash) = view.Camera.Effect;
        program.Set("vignette", new Vector4(vignette.R, vignette.G, vignette.B, vignette.A));
        program.Set("effect", new Vector2(desaturation, flash));
        gpu.DrawFullScreen();
    }

    private static void SetGrading(GpuProgram program, Mood mood)
    {
        program.Set("darks", new Vector3(mood.ShadowTint.R, mood.ShadowTint.G, mood.ShadowTint.B) * 2);
        program.Set("lights", new Vector3(mood.HighlightTint.R, mood.HighlightTint.G, mood.HighlightTint.B) * 2);
    }

    /// <summary>Downsamples the bright parts repeatedly, then adds all sizes back up.</summary>
    private void DrawBloom(GpuTarget scene, List<GpuTarget> sizes)
    {
        var downsample = gpu.Use("bloom-down", 1);
        for (var i = 0; i < sizes.Count; i++)
        {
            var source = i == 0 ? scene : sizes[i - 1];
            sizes[i].Use();
            downsample.SetTexture("source", TextureSlots.First, source.Colour);
            downsample.Set("step_", source.TexelSize);
            downsample.Set("threshold", i == 0 ? 0.9f : 0);
            // The first size counts twice, as the glow close around a light belongs to it, too.
            downsample.Set(
                "gain",
                i switch
                {
                    0 => 2,
                    1 => 0.5f,
                    _ => 1,
                }
            );
            gpu.DrawFullScreen();
        }
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.EnableColorBlend();
        var upsample = gpu.Use("bloom-up", 1);
        for (var i = sizes.Count - 1; i > 0; i--)
        {
            sizes[i - 1].Use();
            upsample.SetTexture("source", TextureSlots.First, sizes[i].Colour);
            upsample.Set("step_", sizes[i].TexelSize);
            gpu.DrawFullScreen();
        }
        Rlgl.DisableColorBlend();
    }
}
