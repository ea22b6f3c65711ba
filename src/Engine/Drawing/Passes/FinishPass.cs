using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Makes a picture out of light: shine over bright edges, exposure, colours, smooth edges, and the size of the screen.</summary>
internal sealed class FinishPass(GpuKit kit, Lighting lighting)
{
    public void Draw(in View view, SceneTargets set)
    {
        var target = view.Camera.Target;
        using var onto = target == null ? null : new GpuTarget(target.Width, target.Height, kit.Pictures.Get(target));
        if (set.Finished is { } finished)
        {
            var scene = set.Through ?? set.Scene;
            DrawBloom(scene, set.Blooms);
            finished.Use();
            var program = kit.Use("finish", 1);
            lighting.Send(program, view);
            program.SetTexture("scene", Slots.First, scene.Colour);
            program.SetTexture("bloom", Slots.Second, set.Blooms[0].Colour);
            SetColours(program, view.Mood);
            kit.Cover();
        }
        if (onto != null)
            onto.Use();
        else
        {
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, (int)view.Size.X, (int)view.Size.Y);
        }
        var last = kit.Use(set.Finished == null ? "enlarge" : "smooth", 1);
        var shown = set.Finished ?? set.Scene;
        last.SetTexture("scene", Slots.First, shown.Colour);
        last.Set("step_", shown.Step);
        last.Set("isFlipped", onto == null ? 0f : 1);
        SetColours(last, view.Mood);
        kit.Cover();
    }

    private static void SetColours(GpuProgram program, Mood mood)
    {
        program.Set("darks", new Vector3(mood.Darks.R, mood.Darks.G, mood.Darks.B) * 2);
        program.Set("lights", new Vector3(mood.Lights.R, mood.Lights.G, mood.Lights.B) * 2);
    }

    /// <summary>What is bright is made smaller and smaller, and all sizes are added up again.</summary>
    private void DrawBloom(GpuTarget scene, List<GpuTarget> sizes)
    {
        var shrink = kit.Use("shrink", 1);
        for (var i = 0; i < sizes.Count; i++)
        {
            var source = i == 0 ? scene : sizes[i - 1];
            sizes[i].Use();
            shrink.SetTexture("source", Slots.First, source.Colour);
            shrink.Set("step_", source.Step);
            shrink.Set("threshold", i == 0 ? 0.9f : 0);
            kit.Cover();
        }
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.EnableColorBlend();
        var spread = kit.Use("spread", 1);
        for (var i = sizes.Count - 1; i > 0; i--)
        {
            sizes[i - 1].Use();
            spread.SetTexture("source", Slots.First, sizes[i].Colour);
            spread.Set("step_", sizes[i].Step);
            kit.Cover();
        }
        Rlgl.DisableColorBlend();
    }
}
