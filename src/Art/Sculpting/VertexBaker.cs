/*
 * Turns the corners of a sculpted mesh into finished vertices, and darkens vertices that were made
 * elsewhere by the same distance field. Bake groups corners by brick. For a batch it queries the
 * field around the corners to get normals from the gradient, queries again along those normals for
 * occlusion, then picks the tints that come near and mixes them into the surfaces. Shade needs
 * vertices that already have a position and a normal, and changes nothing but their occlusion.
 * Batches overwrite the same query buffers and tint list, so one baker must work on one batch at a
 * time.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>Computes normals, colours and ambient occlusion for a sculpture's vertices.</summary>
internal sealed class VertexBaker(Sculpture sculpture, DistanceField field, SurfaceNet net, Scratch scratch)
{
    // Cloth spans the small creases below it.
    private const float Step = 0.0012f,
        ClothStep = 0.007f;

    // Occlusion is sampled at these distances along the normal.
    private static readonly Vector4 shadeSteps = new(0.008f, 0.022f, 0.05f, 0.085f),
        shadeWeights = new(0.3f, 0.34f, 0.34f, 0.3f);

    private readonly Vector3[] queryPoints = new Vector3[DistanceField.MaxPoints];
    private readonly int[] layers = new int[DistanceField.MaxPoints];
    private readonly List<Tint> tints = [];

    /// <summary>Builds the vertices of the sculpted surface.</summary>
    /// <param name="corners">One corner per vertex.</param>
    /// <param name="positions">The position of each point of the net.</param>
    /// <param name="bricks">For each point of the net, its brick.</param>
    public Vertex[] Bake(List<MeshCorner> corners, Vector3[] positions, int[] bricks)
    {
        var vertices = new Vertex[corners.Count];
        // A batch holds indices into corners, which are also the indices into vertices, so the
        // result keeps the order of the corners however the bricks are grouped.
        new BrickBatches([.. corners.Select(corner => bricks[corner.Point])], net, scratch).ForEach(
            FieldGradient.Corners,
            (batch, brick) => Bake(batch, brick, CollectionsMarshal.AsSpan(corners), positions, vertices)
        );
        return vertices;
    }

    /// <summary>Darkens hard-surface parts near the sculpted surface.</summary>
    public void Shade(Vertex[] vertices) =>
        new BrickBatches([.. vertices.Select(vertex => net.BrickAt(vertex.Position))], net, scratch).ForEach(
            2,
            (batch, brick) => Shade(batch, brick, vertices)
        );

    [MethodImpl(HotPath.Loop)]
    private void Bake(ReadOnlySpan<int> batch, int brick, ReadOnlySpan<MeshCorner> corners, Vector3[] positions, Vertex[] vertices)
    {
        var points = queryPoints.AsSpan(0, batch.Length * FieldGradient.Corners);
        for (var i = 0; i < batch.Length; i++)
        {
            FieldGradient.Around(positions[corners[batch[i]].Point], StepOn(corners[batch[i]]), points[(i * FieldGradient.Corners)..]);
            layers.AsSpan(i * FieldGradient.Corners, FieldGradient.Corners).Fill(corners[batch[i]].Layer);
        }
        // This query passes the layer of the corner for its points, so the normal follows that
        // layer; the occlusion query below passes none.
        var distances = field.Distances(points, net.Near(brick), layers.AsSpan(0, points.Length));
        // Normals are kept apart because the last loop needs them after the query points and
        // distances have been replaced.
        Span<Vector3> normals = stackalloc Vector3[DistanceField.MaxPoints / FieldGradient.Corners];
        for (var i = 0; i < batch.Length; i++)
        {
            // The step must be the one that Around got for this corner. The distance counts too:
            // at -0.003 the occlusion samples move out by 0.003, so the first lies 0.011 from the
            // corner instead of 0.008.
            var (gradient, distance) = FieldGradient.From(distances[(i * FieldGradient.Corners)..], StepOn(corners[batch[i]]));
            normals[i] = gradient / MathF.Sqrt(gradient.LengthSquared() + 1e-12f);
            // Hem vertices are shaded like the outer face of the cloth.
            for (var step = 0; step < 4; step++)
                points[i * 4 + step] = positions[corners[batch[i]].Point] + normals[i] * (float.MaxNative(-distance, 0) + shadeSteps[step]);
        }
        // The points now hold four occlusion samples for a corner in place of its gradient points,
        // so FieldGradient.Corners must leave room for four.
        distances = field.Distances(points, net.Around(brick));
        ChooseTints(batch, corners, positions);
        for (var i = 0; i < batch.Length; i++)
        {
            var corner = corners[batch[i]];
            // Over open, flat ground a sample is as far from the surface as its step, more than
            // 0.92 of it, and adds nothing. If the sample at 0.022 finds a surface at 0.011, it
            // adds (0.02024 - 0.011) * 0.34 / 0.022, about 0.14.
            var shade = Vector4.Dot(Vector4.MaxNative(shadeSteps * 0.92f - new Vector4(distances[(i * 4)..]), Vector4.Zero), shadeWeights / shadeSteps);
            // On skin this starts at a normal.Y of -0.125 and is full at -0.75; at -0.5 it is 0.6,
            // which lowers the weight of the shade from 0.62 to about 0.42.
            var fromBelow = LitFromBelow(corner, normals[i]);
            // The stored normal is tilted up and forward only here, after the true one has placed
            // the occlusion samples.
            vertices[batch[i]] = new(
                positions[corner.Point],
                Vector3.Normalize(normals[i] + (corner.Layer == 0 ? new Vector3(0, 0.16f, 0.2f) : new Vector3(0, 0.7f, 0.55f)) * fromBelow),
                Tinted(corner, positions[corner.Point]),
                float.ClampNative(
                    1
                        - shade
                            * (
                                corner.Layer == 0 ? 0.62f - 0.34f * fromBelow
                                : IsTrousers(corner) ? 0.5f
                                : 1
                            ),
                    IsCloth(corner) ? 0.4f : 0.12f,
                    1
                )
            );
        }
    }

    // Light from the chest reaches skin that faces down: below the chin it would be as black as a beard. So would be trousers between the legs.
    private float LitFromBelow(in MeshCorner corner, Vector3 normal) =>
        IsTrousers(corner) || (corner.Layer == 0 && sculpture.Surfaces[corner.Surface].Grain == Grain.Skin)
            ? float.ClampNative((corner.Layer == 0 ? -0.2f : -0.05f) - normal.Y * 1.6f, 0, 1)
            : 0;

    private bool IsTrousers(in MeshCorner corner) => sculpture.Layers[corner.Layer].Garment is Garment.Jeans or Garment.Slacks or Garment.QuiltedTrousers;

    private float StepOn(in MeshCorner corner) => IsCloth(corner) ? ClothStep : Step;

    private bool IsCloth(in MeshCorner corner) => sculpture.Layers[corner.Layer].Garment != Garment.None;

    [MethodImpl(HotPath.Loop)]
    private void Shade(ReadOnlySpan<int> batch, int brick, Vertex[] vertices)
    {
        const float near = 0.018f,
            far = 0.06f;
        for (var i = 0; i < batch.Length; i++)
        {
            ref readonly var vertex = ref vertices[batch[i]];
            (queryPoints[i * 2], queryPoints[i * 2 + 1]) = (vertex.Position + vertex.Normal * near, vertex.Position + vertex.Normal * far);
        }
        var distances = field.Distances(queryPoints.AsSpan(0, batch.Length * 2), net.Around(brick));
        for (var i = 0; i < batch.Length; i++)
        {
            ref var vertex = ref vertices[batch[i]];
            // Half the expected distance at both samples, 0.009 and 0.03, gives 0.4 + 0.4 = 0.8
            // and so a factor of 0.56.
            var shade = float.MaxNative(0.9f - distances[i * 2] / near, 0) + float.MaxNative(0.9f - distances[i * 2 + 1] / far, 0);
            // The edges of what is sewn on would look like outlines.
            var least = vertex.Surface is { Grain: Grain.Cloth or Grain.Leather, IsSheet: false } ? 0.55f : 0.38f;
            // The factor multiplies the occlusion that is already there, so a second call would
            // darken the same vertices again.
            vertex = vertex with { Occlusion = vertex.Occlusion * float.ClampNative(1 - shade * 0.55f, least, 1) };
        }
    }

    // Only a few of all tints reach the corners of a batch.
    [MethodImpl(HotPath.Loop)]
    private void ChooseTints(ReadOnlySpan<int> batch, ReadOnlySpan<MeshCorner> corners, Vector3[] positions)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in batch)
            (low, high) = (Vector3.MinNative(low, positions[corners[corner].Point]), Vector3.MaxNative(high, positions[corners[corner].Point]));
        // The corners lie within a sphere around the middle of their box. A tint that reaches one
        // of them is therefore less than its radius plus that of the sphere from the middle, and
        // none is lost.
        var (middle, spread) = ((low + high) / 2, Vector3.Distance(low, high) / 2);
        // Tinted reads this list, so it must be refilled before the vertices of a batch are made.
        // The order of the sculpture's tints is kept, since later ones are mixed over earlier
        // ones.
        tints.Clear();
        foreach (ref readonly var tint in CollectionsMarshal.AsSpan(sculpture.Tints))
            if (tint.DistanceTo(middle) < tint.Radius + spread)
                tints.Add(tint);
    }

    [MethodImpl(HotPath.Loop)]
    private Surface Tinted(MeshCorner corner, Vector3 place)
    {
        var surface = sculpture.Surfaces[corner.Surface];
        foreach (ref readonly var tint in CollectionsMarshal.AsSpan(tints))
        {
            if (tint.Layer != corner.Layer || (tint.Only is { } only && surface.Grain != only))
                continue;
            // Hard widens the full core: at 2, a tint is at full strength up to half its radius,
            // and at three quarters of it near is 0.5. The next line smooths the ramp, so 0.25
            // becomes about 0.16 before Strength.
            var near = float.ClampNative((1 - tint.DistanceTo(place) / tint.Radius) * tint.Hard, 0, 1);
            near = near * near * (3 - 2 * near) * tint.Strength;
            // A negative roughness means that the tint changes the colour alone.
            surface = surface with
            {
                Albedo = surface.Albedo.Mix(tint.Colour, near),
                Roughness = tint.Roughness < 0 ? surface.Roughness : float.Lerp(surface.Roughness, tint.Roughness, near),
            };
        }
        return surface;
    }
}
