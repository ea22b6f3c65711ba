using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>Computes the skinning of a body's vertices.</summary>
internal sealed class Skinner(Skeleton skeleton)
{
    // One weight per joint, padded to a multiple of four.
    private const int VectorsPerRow = (Humanoid.Count + 3) / 4,
        Row = VectorsPerRow * 4;

    private readonly SkinWeights rig = new(skeleton);
    private readonly FaceWeights face = new(skeleton);
    private readonly FingerWeights fingers = new(skeleton);

    /// <summary>The skinning of the sculpted surface.</summary>
    /// <param name="corners">One corner per vertex.</param>
    /// <param name="indices">Three corners for each triangle.</param>
    /// <param name="positions">The position of each point of the net.</param>
    /// <param name="joints">For each point of the net, the joint of the stroke that it lies on.</param>
    [MethodImpl(HotPath.Loop)]
    public Skinning[] Weigh(List<MeshCorner> corners, ReadOnlySpan<int> indices, Vector3[] positions, int[] joints)
    {
        using var scratch = new Scratch();
        // One row for each point, whatever number of corners it has.
        var (rowOfPoint, rows, count) = (scratch.Take<int>(positions.Length), scratch.Take<int>(corners.Count), 0);
        var weights = scratch.Take<float>(corners.Count * Row);
        for (var i = 0; i < corners.Count; i++)
        {
            var point = corners[i].Point;
            if (rowOfPoint[point] == 0)
            {
                rig.Weigh(joints[point], positions[point], weights.AsSpan(count * Row, Row));
                rowOfPoint[point] = ++count;
            }
            rows[i] = rowOfPoint[point] - 1;
        }

        // Smooths weights between neighbours, to hide steps where strokes of different joints meet.
        var shared = scratch.Take<float>(count * Row);
        for (var round = 0; round < 3; round++)
        {
            Smooth(
                MemoryMarshal.Cast<float, Vector4>(weights.AsSpan(0, count * Row)),
                MemoryMarshal.Cast<float, Vector4>(shared.AsSpan(0, count * Row)),
                rows,
                indices
            );
            (weights, shared) = (shared, weights);
        }
        var skin = new Skinning[corners.Count];
        for (var i = 0; i < skin.Length; i++)
        {
            var (own, place) = (Strongest(weights.AsSpan(rows[i] * Row, Humanoid.Count)), positions[corners[i].Point]);
            skin[i] = fingers.Add(face.Add(own, place, corners[i].Layer), place);
        }
        return skin;
    }

    /// <summary>The skinning of a hard-surface vertex, from the joint and <see cref="SkinningMode"/> packed by its <see cref="HardSurfaceBuilder"/>.</summary>
    /// <param name="joint">Both, packed.</param>
    /// <param name="position">Where the vertex is.</param>
    /// <param name="below">The surface that it may lie on.</param>
    public Skinning SkinPart(int joint, Vector3 position, SurfaceSkin? below = null)
    {
        (joint, var drape) = (joint % HardSurfaceBuilder.SkinningStride, (SkinningMode)(joint / HardSurfaceBuilder.SkinningStride));
        if (drape == SkinningMode.Rigid)
            return new((byte)joint, 0, 0, 0, Vector4.UnitX);
        if (drape == SkinningMode.Lid)
            return face.Lid(position);
        Span<float> weights = stackalloc float[FaceJoints.RightEye + FaceJoints.Count];
        if (drape is SkinningMode.Bending or SkinningMode.Painted && below?.Weigh(position, weights) == true)
            return Strongest(weights);
        if (drape is SkinningMode.Coat or SkinningMode.Skirt or SkinningMode.Cloak)
            rig.Hang(position, drape, weights);
        else
            rig.Weigh(joint, position, weights);
        if (drape == SkinningMode.Hair)
            rig.Swing(position, weights);
        return Strongest(weights);
    }

    [MethodImpl(HotPath.Loop)]
    private static void Smooth(Span<Vector4> weights, Span<Vector4> shared, int[] rows, ReadOnlySpan<int> indices)
    {
        weights.CopyTo(shared);
        for (var i = 0; i < indices.Length; i++)
        {
            var own = shared.Slice(rows[indices[i]] * VectorsPerRow, VectorsPerRow);
            var next = weights.Slice(rows[indices[i % 3 == 2 ? i - 2 : i + 1]] * VectorsPerRow, VectorsPerRow);
            for (var four = 0; four < VectorsPerRow; four++)
                own[four] += next[four];
        }
        for (var row = 0; row < shared.Length; row += VectorsPerRow)
        {
            var sum = Vector4.Zero;
            foreach (var four in shared.Slice(row, VectorsPerRow))
                sum += four;
            var per = 1 / Vector4.Sum(sum);
            foreach (ref var four in shared.Slice(row, VectorsPerRow))
                four *= per;
        }
    }

    [MethodImpl(HotPath.Loop)]
    private static Skinning Strongest(ReadOnlySpan<float> weights)
    {
        Span<(float Weight, int Joint)> best = stackalloc (float, int)[4];
        for (var joint = 0; joint < weights.Length; joint++)
        {
            if (weights[joint] <= best[3].Weight)
                continue;
            var place = 3;
            for (; place > 0 && best[place - 1].Weight < weights[joint]; place--)
                best[place] = best[place - 1];
            best[place] = (weights[joint], joint);
        }
        var four = new Vector4(best[0].Weight, best[1].Weight, best[2].Weight, best[3].Weight);
        return new((byte)best[0].Joint, (byte)best[1].Joint, (byte)best[2].Joint, (byte)best[3].Joint, four / Vector4.Sum(four));
    }
}
