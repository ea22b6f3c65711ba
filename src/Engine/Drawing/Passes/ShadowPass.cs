using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>What the strong light of the room sees: whatever lies behind that is in shadow.</summary>
internal sealed class ShadowPass : IDisposable
{
    private const float Deep = 40;

    private readonly GpuKit kit;
    private readonly GpuTarget map;
    private readonly float reach;

    public ShadowPass(GpuKit kit, int level)
    {
        (this.kit, Level) = (kit, level);
        map = new(level switch { 2 => 1536, 3 => 2560, _ => 4096 }, level switch { 2 => 1536, 3 => 2560, _ => 4096 }, null, hasDepth: true);
        reach = 9 + level * 2;
    }

    /// <summary>The graphics level that it was made for.</summary>
    public int Level { get; }

    public uint Texture => map.Depth;

    /// <summary>The width of one dot of the map, as a part of it.</summary>
    public float Step => 1f / map.Width;

    /// <summary>From the world to the map.</summary>
    public Matrix4x4 ToMap { get; private set; }

    /// <summary>Fills the map with what throws shadows before a camera.</summary>
    public void Draw(in View view)
    {
        Aim(view.Eye, view.Ahead, view.Mood.KeyFrom);
        map.Use();
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableBackfaceCulling();
        var program = kit.Use("shadow.room", view.Level);
        program.Set("toClip", ToMap);
        foreach (var cell in view.Stage.Batches.Cells)
            if ((cell.Layers & view.Camera.Layers) != 0 && Touches(cell.Middle, cell.Reach.Length()))
                foreach (var (mesh, casting) in cell.Melt(view.Level))
                    if (casting > 0)
                        mesh.Draw(casting);
        DrawThings("shadow.thing", areBodies: false, view);
        DrawThings("shadow.body", areBodies: true, view);
    }

    public void Dispose() => map.Dispose();

    private void DrawThings(string name, bool areBodies, in View view)
    {
        var program = kit.Use(name, view.Level);
        program.Set("toClip", ToMap);
        foreach (var renderer in view.Stage.Renderers)
        {
            if (renderer is not { CastsShadow: true, Mesh: { } mesh, Opacity: >= 0.5f } || renderer is SkinnedRenderer != areBodies || !view.Sees(renderer))
                continue;
            var pose = renderer.Pose.At(view.Part);
            if (!Touches(Vector3.Transform((mesh.Bounds.Low + mesh.Bounds.High) / 2, pose), renderer.Radius))
                continue;
            program.Set("toWorld", pose);
            if (renderer is SkinnedRenderer body)
                program.Set("pose", body.RowsAt(view.Part));
            kit.Meshes.Get(Detail.Pick(mesh, Math.Max(1, view.Level - 1), Vector3.Distance(pose.Translation, view.Eye))).Draw();
        }
    }

    /// <summary>Turns the map to what lies before a camera.</summary>
    private void Aim(Vector3 eye, Vector3 ahead, Vector3 keyFrom)
    {
        var forward = -Vector3.Normalize(keyFrom);
        var right = Vector3.Normalize(Vector3.Cross(MathF.Abs(forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        var flat = ahead with { Y = 0 };
        var middle = eye + (flat.LengthSquared() > 0.001f ? Vector3.Normalize(flat) * (reach * 0.62f) : Vector3.Zero);
        // Whole steps only, or the shadows' edges would crawl as the camera moves.
        var dot = 2 * reach / map.Width;
        var (x, y) = (MathF.Round(Vector3.Dot(middle, right) / dot) * dot, MathF.Round(Vector3.Dot(middle, up) / dot) * dot);
        var z = Vector3.Dot(middle, forward);
        ToMap = new Matrix4x4(
            right.X / reach, up.X / reach, forward.X / Deep, 0,
            right.Y / reach, up.Y / reach, forward.Y / Deep, 0,
            right.Z / reach, up.Z / reach, forward.Z / Deep, 0,
            -x / reach, -y / reach, -z / Deep, 1);
    }

    /// <summary>Whether a ball may throw a shadow into the map.</summary>
    private bool Touches(Vector3 centre, float radius)
    {
        var at = Vector3.Transform(centre, ToMap);
        var wide = 1 + radius / reach;
        return MathF.Abs(at.X) < wide && MathF.Abs(at.Y) < wide;
    }
}
