using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Draws all that is solid, from near to far: what lies behind something costs next to nothing.</summary>
internal sealed class WorldPass(GpuKit kit, Lighting lighting)
{
    private const int Front = 0, Back = 1;
    private const float Swell = 0.45f;

    private readonly List<Seen> seen = [];

    /// <summary>How large a dot of the target is, a metre from the eye.</summary>
    private float dot;

    /// <summary>Fills the scene's target.</summary>
    public void Draw(in View view, SceneTargets set, ShadowPass? shadows)
    {
        Collect(view);
        dot = 2 * view.Frustum.Slopes.Y / set.Scene.Height;
        set.Scene.Clear(view.Background);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(Front);
        DrawThings("world.body", static thing => thing.Renderer is SkinnedRenderer && !thing.IsFaded, view, shadows);
        DrawThings("world.thing", static thing => thing.Renderer is not SkinnedRenderer && !thing.IsFaded, view, shadows);
        DrawRoom(view, shadows);
        DrawThings("world.body.faded", static thing => thing.Renderer is SkinnedRenderer && thing.IsFaded, view, shadows);
        DrawThings("world.thing.faded", static thing => thing.Renderer is not SkinnedRenderer && thing.IsFaded, view, shadows);
        Rlgl.SetCullFace(Back);
        Rlgl.DisableBackfaceCulling();
    }

    private void Collect(in View view)
    {
        seen.Clear();
        foreach (var renderer in view.Stage.Renderers)
        {
            if (renderer.Opacity <= 0.02f || !view.Sees(renderer) || MeshOf(renderer, view) is not { } mesh)
                continue;
            var pose = renderer.Pose.At(view.Part);
            var middle = Vector3.Transform((mesh.Bounds.Low + mesh.Bounds.High) / 2, pose);
            var far = Vector3.Distance(middle, view.Eye);
            if (view.Frustum.Touches(middle, renderer.Radius * 1.2f) && view.SeesThroughAir(far - renderer.Radius))
                seen.Add(new(renderer, mesh, pose, middle, far));
        }
        seen.Sort(static (a, b) => a.Far.CompareTo(b.Far));
    }

    /// <summary>Pages show few things and show them close up, so they get the finest there is.</summary>
    private static MeshData? MeshOf(Renderer renderer, in View view) =>
        view.IsPage && renderer.Order?.Now(Stage.HighestLevel) is { } fine ? fine : renderer.Mesh;

    private void DrawRoom(in View view, ShadowPass? shadows)
    {
        var program = kit.Use("world.room", view.Level);
        lighting.Send(program, view, shadows);
        program.Set("tint", Vector4.One);
        program.Set("glow", 1f);
        program.Set("emission", Vector3.Zero);
        foreach (var cell in view.Stage.Batches.FromNear(view.Eye, view.Level))
        {
            if ((cell.Layers & view.Camera.Layers) == 0)
                continue;
            if (!view.Frustum.Touches(cell.Middle, cell.Reach.Length()) || !view.SeesThroughAir(MathF.Sqrt(cell.Distance)))
                continue;
            lighting.SendLamps(program, cell.Middle, cell.Reach, view.Level switch { 0 => 5, 1 => 6, 2 => 8, _ => Lights.Most });
            foreach (var (mesh, _) in cell.Melt(view.Level))
                mesh.Draw();
        }
    }

    private void DrawThings(string name, Func<Seen, bool> isMeant, in View view, ShadowPass? shadows)
    {
        GpuProgram? program = null;
        foreach (var thing in seen)
        {
            if (!isMeant(thing))
                continue;
            if (program == null)
                lighting.Send(program = kit.Use(name, view.Level), view, shadows);
            Draw(program, thing, view);
        }
    }

    private void Draw(GpuProgram program, in Seen thing, in View view)
    {
        var renderer = thing.Renderer;
        program.Set("toWorld", thing.Pose);
        program.Set("tint", new Vector4(renderer.Tint.ToLight(), renderer.Opacity));
        program.Set("emission", renderer.Emission.ToLight() * (2 * renderer.Emission.A));
        program.Set("glow", renderer.Glow);
        program.Set("rim", RimOf(renderer, view));
        lighting.SendLamps(program, thing.Middle, Vector3.Zero, view.Level switch { 0 => 2, 1 => 3, 2 => 5, _ => 8 });
        if (renderer is SkinnedRenderer body)
            program.Set("pose", body.RowsAt(view.Part));
        else
            program.Set("swell", renderer is MeshRenderer { IsSlender: true } ? thing.Far * dot * Swell : 0);
        kit.Meshes.Get(Detail.Pick(thing.Mesh, view.IsPage ? Stage.HighestLevel : view.Level, thing.Far)).Draw();
    }

    /// <summary>The colour of the bright edge and how far it reaches in; below 0 it is the room's own, which comes from above and behind.</summary>
    private static Vector4 RimOf(Renderer renderer, in View view)
    {
        if (renderer.Rim.R + renderer.Rim.G + renderer.Rim.B > 0)
        {
            var swell = renderer.Pulse > 0 ? 0.55f + 0.45f * MathF.Sin((float)(view.Now * renderer.Pulse % 1000) * MathF.Tau) : 1;
            return new(renderer.Rim.ToLight() * (3 * swell * renderer.Rim.A), renderer.RimWidth);
        }
        return renderer is SkinnedRenderer ? new(view.Mood.Rim.ToLight() * 2.2f, -0.7f) : new(0, 0, 0, 0.5f);
    }

    private readonly record struct Seen(Renderer Renderer, MeshData Mesh, Matrix4x4 Pose, Vector3 Middle, float Far)
    {
        public bool IsFaded => Renderer.Opacity < 0.99f;
    }
}
