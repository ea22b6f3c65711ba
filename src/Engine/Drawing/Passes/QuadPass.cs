using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Draws everything flat and see-through over the solid scene.</summary>
internal sealed class QuadPass(GpuKit kit, Lighting lighting) : IDisposable
{
    private readonly GpuQuads quads = new();
    private readonly Picture sheet = ParticleSheet.Make();

    private QuadPainter Painter => field ??= new(quads, lighting.Lamps);

    public void Draw(in View view, SceneTargets set)
    {
        Painter.Collect(view);
        // Loading a picture empties the slot in use, so it comes before all slots are filled.
        var shapes = kit.Pictures.Get(sheet);
        // Another way to blend lets go of the program in use, so it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableColorBlend();
        var program = kit.Use("quads", view.Level);
        lighting.Send(program, view);
        if (set.Through != null)
        {
            Rlgl.DisableDepthTest();
            program.SetTexture("depths", Slots.Depth, set.Scene.Depth);
            program.Set("lens", new Vector4(view.Camera.Near, view.Camera.Far, set.Scene.Step.X, set.Scene.Step.Y));
        }
        program.SetTexture("sheet", Slots.Sheet, shapes);
        quads.Draw();
        foreach (var board in view.Stage.Boards)
            if (board.Picture is { IsReady: true } picture && view.Sees(board))
            {
                Painter.Add(board, picture, view.Part);
                program.SetTexture("sheet", Slots.Sheet, kit.Pictures.Get(picture));
                quads.Draw();
            }
        Rlgl.DisableColorBlend();
    }

    public void Dispose() => quads.Dispose();
}
