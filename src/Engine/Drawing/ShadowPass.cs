using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>What the strong light of the room sees: whatever lies behind that is in shadow.</summary>
internal sealed class ShadowPass : IDisposable
{
    private const float Deep = 40;

    private readonly GpuTarget map;
    private readonly float reach;

    public ShadowPass(int level)
    {
        map = new(level switch { 2 => 1536, 3 => 2560, _ => 4096 }, level switch { 2 => 1536, 3 => 2560, _ => 4096 }, null, hasDepth: true);
        reach = 9 + level * 2;
    }

    public uint Texture => map.Depth;

    /// <summary>The width of one dot of the map, as a part of it.</summary>
    public float Step => 1f / map.Width;

    /// <summary>From the world to the map.</summary>
    public Matrix4x4 ToMap { get; private set; }

    /// <summary>Looks at what lies before a camera; everything drawn from now on goes into the map.</summary>
    public void Begin(Vector3 eye, Vector3 ahead, Vector3 keyFrom)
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
        map.Use();
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Whether a ball may throw a shadow into the map.</summary>
    public bool Touches(Vector3 centre, float radius)
    {
        var at = Vector3.Transform(centre, ToMap);
        var wide = 1 + radius / reach;
        return MathF.Abs(at.X) < wide && MathF.Abs(at.Y) < wide;
    }

    public void Dispose() => map.Dispose();
}
