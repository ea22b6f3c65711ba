using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Lays over the scene what lies between it and the eye: dark corners, what floors mirror, and the air with the shine of its lamps.</summary>
internal sealed class AirPass(GpuKit kit, Lighting lighting)
{
    public void Draw(in View view, SceneTargets set, ShadowPass? shadows)
    {
        if (set is { Corners: { } corners, Mirrored: { } mirrored, Softened: { } softened })
        {
            DrawCorners(view, set.Scene, corners);
            DrawMirrored(view, set.Scene, mirrored);
            softened.Use();
            var soften = kit.Use("soften", view.Level);
            soften.SetTexture("mirrored", Slots.First, mirrored.Colour);
            soften.Set("step_", mirrored.Step);
            kit.Cover();
        }

        set.Air!.Use();
        var program = kit.Use("air", view.Level);
        lighting.Send(program, view, shadows);
        program.SetTexture("depths", Slots.Depth, set.Scene.Depth);
        SetEye(program, view);
        lighting.SendLamps(program, view.Eye + view.Ahead * 7, new(6), Lights.Most);
        kit.Cover();

        set.Through!.Use();
        program = kit.Use("compose", view.Level);
        program.SetTexture("scene", Slots.First, set.Scene.Colour);
        program.SetTexture("airLight", Slots.Second, set.Air.Colour);
        if (set.Corners is { } dark)
        {
            program.SetTexture("corners", Slots.Third, dark.Colour);
            program.SetTexture("mirrored", Slots.Depth, set.Softened!.Colour);
            program.Set("step_", dark.Step);
        }
        kit.Cover();
    }

    private void DrawCorners(in View view, GpuTarget scene, GpuTarget corners)
    {
        corners.Use();
        var program = kit.Use("corners", view.Level);
        program.SetTexture("depths", Slots.Depth, scene.Depth);
        program.Set("lens", view.Lens);
        program.Set("step_", corners.Step);
        kit.Cover();
    }

    private void DrawMirrored(in View view, GpuTarget scene, GpuTarget mirrored)
    {
        mirrored.Use();
        var program = kit.Use("mirror", view.Level);
        program.SetTexture("scene", Slots.First, scene.Colour);
        program.SetTexture("depths", Slots.Depth, scene.Depth);
        program.SetTexture("polish", Slots.Second, scene.More);
        SetEye(program, view);
        kit.Cover();
    }

    private static void SetEye(GpuProgram program, in View view)
    {
        program.Set("lens", view.Lens);
        program.Set("across", view.Right);
        program.Set("upward", view.Up);
        program.Set("ahead", view.Ahead);
    }
}
