using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Draws all transparent quads over the opaque scene.</summary>
internal sealed class QuadPass(GpuResources gpu, Lighting lighting) : IDisposable
{
    private readonly QuadBatch quads = new();
    private readonly Picture sheet = ParticleAtlas.Make();

    private QuadBuilder Builder => field ??= new(quads, lighting.Lamps);

    public void Draw(in RenderView view, SceneTargets targets)
    {
        Builder.Collect(view);
        // Uploading a texture unbinds the active slot, so it comes before the slots are bound.
        var shapes = gpu.Pictures.Get(sheet);
        // Changing the blend mode unbinds the program, so it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableColorBlend();
        var program = gpu.Use("quads", view.Level);
        lighting.Send(program, view);
        if (targets.Composite != null)
        {
            Rlgl.DisableDepthTest();
            program.SetTexture("depths", TextureSlots.Depth, targets.Scene.Depth);
            program.Set("lens", new Vector4(view.Camera.Near, view.Camera.Far, targets.Scene.TexelSize.X, targets.Scene.TexelSize.Y));
        }
        program.SetTexture("sheet", TextureSlots.Sheet, shapes);
        quads.Draw();
        DrawBillboards(program, view);
        Rlgl.DisableColorBlend();
    }

    /// <summary>Draws those that share a sheet together, as long as they follow each other.</summary>
    private void DrawBillboards(GpuProgram program, in RenderView view)
    {
        Picture? last = null;
        foreach (var billboard in view.Stage.Billboards)
        {
            if (
                billboard.Picture is not { IsReady: true } picture
                || (1u << billboard.Owner.Layer & view.Stage.RoomLayers) != 0 && view.Camera.SeesThrough(billboard.Owner.Position)
                || !view.Sees(billboard)
                || !view.Frustum.Intersects(billboard.Owner.Position, billboard.Size.Length())
            )
                continue;
            var whole = picture.Sheet ?? picture;
            if (last != null && last != whole)
                DrawLast();
            last = whole;
            Builder.Add(billboard, picture, view.TickFraction);
        }
        if (last != null)
            DrawLast();

        void DrawLast()
        {
            program.SetTexture("sheet", TextureSlots.Sheet, gpu.Pictures.Get(last));
            quads.Draw();
        }
    }

    public void Dispose() => quads.Dispose();
}
