using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>Gives the points of a sculpture what light needs of them: where they face, their colour, and how deep in a crease they lie.</summary>
internal sealed class Finisher(Sculpture sculpture, Field field, SurfaceNet net)
{
    private const float Step = 0.0012f;

    // Steps away from the surface: the nearer something else is than the step is long, the darker.
    private static readonly Vector4 shadeSteps = new(0.008f, 0.022f, 0.05f, 0.085f), shadeWeights = new(0.3f, 0.34f, 0.34f, 0.3f);

    private readonly Vector3[] asked = new Vector3[Field.Most];
    private readonly int[] layers = new int[Field.Most];
    private readonly List<Tint> tints = [];

    /// <summary>The vertices of the soft shape.</summary>
    /// <param name="corners">Which they are.</param>
    /// <param name="places">For each point of the net, where it lies.</param>
    /// <param name="bricks">For each point of the net, its brick.</param>
    public Vertex[] Finish(List<Corner> corners, Vector3[] places, int[] bricks)
    {
        var vertices = new Vertex[corners.Count];
        new Batches([.. corners.Select(corner => bricks[corner.Point])], net).Each(Slope.Corners, (batch, brick) => Finish(batch, brick, CollectionsMarshal.AsSpan(corners), places, vertices));
        return vertices;
    }

    /// <summary>Shades hard parts by the soft shape that they sit on.</summary>
    public void Shade(Vertex[] vertices) =>
        new Batches([.. vertices.Select(vertex => net.BrickAt(vertex.Position))], net).Each(2, (batch, brick) => Shade(batch, brick, vertices));

    [MethodImpl(Hot.Loop)]
    private void Finish(ReadOnlySpan<int> batch, int brick, ReadOnlySpan<Corner> corners, Vector3[] places, Vertex[] vertices)
    {
        var points = asked.AsSpan(0, batch.Length * Slope.Corners);
        for (var i = 0; i < batch.Length; i++)
        {
            Slope.Around(places[corners[batch[i]].Point], Step, points[(i * Slope.Corners)..]);
            layers.AsSpan(i * Slope.Corners, Slope.Corners).Fill(corners[batch[i]].Layer);
        }
        var distances = field.Distances(points, net.Near(brick), layers.AsSpan(0, points.Length));
        Span<Vector3> normals = stackalloc Vector3[Field.Most / Slope.Corners];
        for (var i = 0; i < batch.Length; i++)
        {
            var (growth, distance) = Slope.From(distances[(i * Slope.Corners)..], Step);
            normals[i] = growth / MathF.Sqrt(growth.LengthSquared() + 1e-12f);
            // What lies at a hem is shaded as the cloth's own face is.
            for (var step = 0; step < 4; step++)
                points[i * 4 + step] = places[corners[batch[i]].Point] + normals[i] * (float.MaxNative(-distance, 0) + shadeSteps[step]);
        }
        distances = field.Distances(points, net.Around(brick));
        ChooseTints(batch, corners, places);
        for (var i = 0; i < batch.Length; i++)
        {
            var corner = corners[batch[i]];
            var shade = Vector4.Dot(Vector4.MaxNative(shadeSteps * 0.92f - new Vector4(distances[(i * 4)..]), Vector4.Zero), shadeWeights / shadeSteps);
            vertices[batch[i]] = new(places[corner.Point], normals[i], Tinted(corner, places[corner.Point]), float.ClampNative(1 - shade, 0.12f, 1));
        }
    }

    [MethodImpl(Hot.Loop)]
    private void Shade(ReadOnlySpan<int> batch, int brick, Vertex[] vertices)
    {
        const float near = 0.018f, far = 0.06f;
        for (var i = 0; i < batch.Length; i++)
        {
            ref readonly var vertex = ref vertices[batch[i]];
            (asked[i * 2], asked[i * 2 + 1]) = (vertex.Position + vertex.Normal * near, vertex.Position + vertex.Normal * far);
        }
        var distances = field.Distances(asked.AsSpan(0, batch.Length * 2), net.Around(brick));
        for (var i = 0; i < batch.Length; i++)
        {
            ref var vertex = ref vertices[batch[i]];
            var shade = float.MaxNative(0.9f - distances[i * 2] / near, 0) + float.MaxNative(0.9f - distances[i * 2 + 1] / far, 0);
            vertex = vertex with { Occlusion = vertex.Occlusion * float.ClampNative(1 - shade * 0.55f, 0.2f, 1) };
        }
    }

    // Only a few of all tints reach the corners of a batch.
    [MethodImpl(Hot.Loop)]
    private void ChooseTints(ReadOnlySpan<int> batch, ReadOnlySpan<Corner> corners, Vector3[] places)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in batch)
            (low, high) = (Vector3.MinNative(low, places[corners[corner].Point]), Vector3.MaxNative(high, places[corners[corner].Point]));
        var (middle, spread) = ((low + high) / 2, Vector3.Distance(low, high) / 2);
        tints.Clear();
        foreach (ref readonly var tint in CollectionsMarshal.AsSpan(sculpture.Tints))
            if (tint.Away(middle) < tint.Radius + spread)
                tints.Add(tint);
    }

    [MethodImpl(Hot.Loop)]
    private Surface Tinted(Corner corner, Vector3 place)
    {
        var surface = sculpture.Surfaces[corner.Surface];
        foreach (ref readonly var tint in CollectionsMarshal.AsSpan(tints))
        {
            if (tint.Layer != corner.Layer || (tint.Only is { } only && surface.Grain != only))
                continue;
            var near = float.ClampNative((1 - tint.Away(place) / tint.Radius) * tint.Hard, 0, 1);
            near = near * near * (3 - 2 * near) * tint.Strength;
            surface = surface with { Albedo = surface.Albedo.Mix(tint.Colour, near), Roughness = tint.Roughness < 0 ? surface.Roughness : float.Lerp(surface.Roughness, tint.Roughness, near) };
        }
        return surface;
    }
}
