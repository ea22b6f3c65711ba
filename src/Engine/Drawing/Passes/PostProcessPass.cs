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
        if (targets.ToneMapped is { } finished)
        {
            var scene = targets.Composite ?? targets.Scene;
            if (view.Stage.HasPostEffects)
                DrawBloom(scene, targets.Blooms);
            finished.Use();
            var program = gpu.Use("tonemap", 1);
            lighting.Send(program, view);
            program.SetTexture("scene", TextureSlots.First, scene.Colour);
            program.SetTexture("bloom", TextureSlots.Second, targets.Blooms[0].Colour);
            program.Set("effects", view.Stage.HasPostEffects ? 1f : 0);
            SetGrading(program, view.Mood);
            gpu.DrawFullScreen();
        }
        if (destination != null)
            destination.Use();
        else
        {
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, (int)view.Size.X, (int)view.Size.Y);
        }
        var last = gpu.Use(targets.ToneMapped == null ? "upscale" : "antialias", 1);
        var shown = targets.ToneMapped ?? targets.Scene;
        last.SetTexture("scene", TextureSlots.First, shown.Colour);
        last.Set("step_", shown.TexelSize);
        last.Set("isFlipped", destination == null ? 0f : 1);
        SetGrading(last, view.Mood);
        var (vignette, desaturation, flash) = view.Camera.Effect;
        last.Set("vignette", new Vector4(vignette.R, vignette.G, vignette.B, vignette.A));
        last.Set("effect", new Vector2(desaturation, flash));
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
