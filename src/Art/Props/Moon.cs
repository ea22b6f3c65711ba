/*
 * Builds the moon as a flat disc of rings whose shading is baked into the vertex colours. Build
 * lays out the vertices ring by ring and joins each ring to the one before it, while Shade works
 * out the brightness from the place on a unit disc, so the pattern doesn't depend on the radius.
 */
namespace GreyBastion.Art;

/// <summary>The moon: a disc with dark seas, bright craters and a soft edge.</summary>
internal static class Moon
{
    private const int Rings = 44,
        Sides = 112;

    private static readonly (Vector2 At, float Radius)[] craters =
    [
        (new(-0.12f, -0.66f), 0.13f),
        (new(-0.52f, 0.1f), 0.09f),
        (new(0.62f, -0.38f), 0.08f),
        (new(0.3f, 0.62f), 0.07f),
        (new(-0.3f, 0.74f), 0.06f),
    ];

    /// <summary>Builds it facing -z.</summary>
    /// <param name="at">Its centre.</param>
    /// <param name="radius">Its radius in metres.</param>
    /// <param name="tilt">How far it looks down, in radians.</param>
    /// <param name="seaDepth">How much darker the seas are.</param>
    /// <param name="glow">How brightly it shines.</param>
    public static MeshData Build(Vector3 at, float radius, float tilt, float seaDepth, float glow)
    {
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        var turn = Matrix4x4.CreateRotationX(-tilt);
        // Ring 0 puts 112 vertices on the centre, so that one index formula fits all rings. There
        // are 45 * 112 = 5040 vertices; finer constants must keep the count within the 65536 that
        // a ushort can index.
        for (var ring = 0; ring <= Rings; ring++)
        for (var side = 0; side < Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            var point = new Vector2(cos, sin) * ring / Rings;
            vertices.Add(
                new(
                    at + Vector3.Transform(new Vector3(point * radius, 0), turn),
                    Vector3.TransformNormal(-Vector3.UnitZ, turn),
                    new(Colour.Hex(0xD6E2F8) * Shade(point, seaDepth), 1, 0, glow)
                )
            );
            if (ring == 0)
                continue;
            // Wraps from side 111 to 0 and closes the disc without a second seam column.
            var next = (side + 1) % Sides;
            var (inner, outer) = ((ring - 1) * Sides, ring * Sides);
            foreach (var corner in (ReadOnlySpan<int>)[inner + side, outer + next, outer + side, inner + side, inner + next, outer + next])
                indices.Add((ushort)corner);
        }
        return new() { Vertices = [.. vertices], Indices = [.. indices] };
    }

    private static float Shade(Vector2 at, float seaDepth)
    {
        // Noise above 0.44 is sea, and the next sixth of a unit blends the shore smoothly: noise
        // of 0.52 gives 0.48, which the curve below turns into about 0.47.
        var shore = Noise.Fractal(7 + at.X * 1.7f, 5 + at.Y * 1.7f, 64, 4, 3) - 0.44f;
        var sea = Math.Clamp(shore * 6, 0, 1);
        var shade = 1 - seaDepth * sea * sea * (3 - 2 * sea) * (0.8f + 0.4f * Noise.Fractal(at.X * 6 + 20, at.Y * 6 + 20, 64, 3, 8));
        foreach (var (centre, radius) in craters)
        {
            // Full within half of the crater's radius, 0.5 at its radius and gone at 1.5 times it.
            // Craters lift the shade towards 1, so they stand out most on dark seas.
            var near = Math.Clamp(1.5f - Vector2.Distance(at, centre) / radius, 0, 1);
            shade += (1 - shade) * 0.8f * near * near;
        }
        // The sixth power keeps the dimming at the rim: under half a percent halfway out, 25
        // percent at the edge.
        return shade * (1 - 0.25f * MathF.Pow(at.Length(), 6));
    }
}
