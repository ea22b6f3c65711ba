using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>Hangs the vertices of a body on its skeleton.</summary>
internal sealed class Skinner(Skeleton skeleton)
{
    // The weights of all joints, filled up to whole fours.
    private const int Fours = (Humanoid.Count + 3) / 4, Row = Fours * 4;

    private readonly Rig rig = new(skeleton);

    /// <summary>What carries the corners of the soft shape.</summary>
    /// <param name="corners">Which they are.</param>
    /// <param name="indices">Three corners for each triangle.</param>
    /// <param name="places">For each point of the net, where it lies.</param>
    /// <param name="joints">For each point of the net, the joint of the stroke that it lies on.</param>
    [MethodImpl(Hot.Loop)]
    public Skinning[] Weigh(List<Corner> corners, ReadOnlySpan<int> indices, Vector3[] places, int[] joints)
    {
        // One row for each point, whatever number of corners it has.
        var (rowOfPoint, rows, count) = (new int[places.Length], new int[corners.Count], 0);
        var weights = new float[corners.Count * Row];
        for (var i = 0; i < rows.Length; i++)
        {
            var point = corners[i].Point;
            if (rowOfPoint[point] == 0)
            {
                rig.Weigh(joints[point], places[point], weights.AsSpan(count * Row, Row));
                rowOfPoint[point] = ++count;
            }
            rows[i] = rowOfPoint[point] - 1;
        }

        // Neighbours share, so that no step remains where strokes of different joints meet.
        var shared = new float[count * Row];
        for (var round = 0; round < 3; round++)
        {
            Share(MemoryMarshal.Cast<float, Vector4>(weights.AsSpan(0, count * Row)), MemoryMarshal.Cast<float, Vector4>(shared.AsSpan(0, count * Row)), rows, indices);
            (weights, shared) = (shared, weights);
        }
        var skin = new Skinning[rows.Length];
        for (var i = 0; i < skin.Length; i++)
            skin[i] = Strongest(weights.AsSpan(rows[i] * Row, Humanoid.Count));
        return skin;
    }

    /// <summary>What carries a vertex of a hard part, by the joint and <see cref="Drape"/> that its <see cref="Forge"/> gave it.</summary>
    public Skinning Hang(int joint, Vector3 place)
    {
        (joint, var drape) = (joint % Forge.DrapeStep, (Drape)(joint / Forge.DrapeStep));
        if (drape == Drape.Stiff)
            return new((byte)joint, 0, 0, 0, Vector4.UnitX);
        Span<float> weights = stackalloc float[Humanoid.Count];
        if (drape == Drape.Bending)
            rig.Weigh(joint, place, weights);
        else
            rig.Hang(place, weights);
        return Strongest(weights);
    }

    [MethodImpl(Hot.Loop)]
    private static void Share(Span<Vector4> weights, Span<Vector4> shared, int[] rows, ReadOnlySpan<int> indices)
    {
        weights.CopyTo(shared);
        for (var i = 0; i < indices.Length; i++)
        {
            var own = shared.Slice(rows[indices[i]] * Fours, Fours);
            var next = weights.Slice(rows[indices[i % 3 == 2 ? i - 2 : i + 1]] * Fours, Fours);
            for (var four = 0; four < Fours; four++)
                own[four] += next[four];
        }
        for (var row = 0; row < shared.Length; row += Fours)
        {
            var sum = Vector4.Zero;
            foreach (var four in shared.Slice(row, Fours))
                sum += four;
            var per = 1 / Vector4.Sum(sum);
            foreach (ref var four in shared.Slice(row, Fours))
                four *= per;
        }
    }

    [MethodImpl(Hot.Loop)]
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
