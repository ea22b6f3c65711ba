namespace GreyBastion.Engine;

/// <summary>Applies ambient occlusion, floor reflections and fog with light scattering to the scene.</summary>
internal sealed class AtmospherePass(GpuResources gpu, Lighting lighting)
{
    public void Draw(in RenderView view, SceneTargets targets, ShadowPass? shadows)
    {
        if (targets is { Occlusion: { } occlusion, Reflections: { } reflections, BlurredReflections: { } blurred })
        {
            DrawOcclusion(view, targets.Scene, occlusion);
            DrawReflections(view, targets.Scene, reflections);
            blurred.Use();
            var soften = gpu.Use("reflection-blur", view.Level);
            soften.SetTexture("mirrored", TextureSlots.First, reflections.Colour);
            soften.Set("step_", reflections.TexelSize);
            gpu.DrawFullScreen();
        }

        targets.Fog!.Use();
        var program = gpu.Use("fog", view.Level);
        lighting.Send(program, view, shadows);
        program.SetTexture("depths", TextureSlots.Depth, targets.Scene.Depth);
        SetCamera(program, view);
        lighting.SendLamps(program, view.Eye + view.Forward * 7, new(6), isForAir: true);
        gpu.DrawFullScreen();

        targets.Composite!.Use();
        program = gpu.Use("compose", view.Level);
        program.SetTexture("scene", TextureSlots.First, targets.Scene.Colour);
        program.SetTexture("airLight", TextureSlots.Second, targets.Fog.Colour);
        if (targets.Occlusion is { } dark)
        {
            program.SetTexture("corners", TextureSlots.Third, dark.Colour);
            program.SetTexture("mirrored", TextureSlots.Shadow, targets.BlurredReflections!.Colour);
            program.SetTexture("depths", TextureSlots.Depth, targets.Scene.Depth);
            program.Set("step_", dark.TexelSize);
        }
        gpu.DrawFullScreen();
    }

    private void DrawOcclusion(in RenderView view, GpuTarget scene, GpuTarget occlusion)
    {
        occlusion.Use();
        var program = gpu.Use("occlusion", view.Level);
        program.SetTexture("depths", TextureSlots.Depth, scene.Depth);
        program.Set("lens", view.Projection);
        program.Set("step_", occlusion.TexelSize);
        gpu.DrawFullScreen();
    }

    private void DrawReflections(in RenderView view, GpuTarget scene, GpuTarget reflections)
    {
        reflections.Use();
        var program = gpu.Use("reflections", view.Level);
        program.SetTexture("scene", TextureSlots.First, scene.Colour);
        program.SetTexture("depths", TextureSlots.Depth, scene.Depth);
        program.SetTexture("polish", TextureSlots.Second, scene.Extra);
        SetCamera(program, view);
        gpu.DrawFullScreen();
    }

    private static void SetCamera(GpuProgram program, in RenderView view)
    {
        program.Set("lens", view.Projection);
        program.Set("across", view.Right);
        program.Set("upward", view.Up);
        program.Set("ahead", view.Forward);
    }
}
