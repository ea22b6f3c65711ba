using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>Groups items by the brick they lie in, since items of one brick are evaluated against the same strokes.</summary>
internal sealed class BrickBatches
{
    private readonly int[] order,
        ends;
    private readonly int brickCount;

    /// <param name="bricks">The brick of each item; -1 skips the item.</param>
    /// <param name="net">The net that owns the bricks.</param>
    /// <param name="scratch">Lends its arrays.</param>
    [MethodImpl(HotPath.Loop)]
    public BrickBatches(ReadOnlySpan<int> bricks, SurfaceNet net, Scratch scratch)
    {
        brickCount = net.BrickCount;
        (order, ends) = (scratch.Take<int>(bricks.Length), scratch.Take<int>(brickCount + 1));
        foreach (var brick in bricks)
            if (brick >= 0)
                ends[brick + 1]++;
        for (var i = 1; i <= brickCount; i++)
            ends[i] += ends[i - 1];
        for (var i = 0; i < bricks.Length; i++)
            if (bricks[i] >= 0)
                order[ends[bricks[i]]++] = i;
    }

    /// <summary>Runs a callback for every batch.</summary>
    /// <param name="pointsEach">Field samples per item; a batch fits into one query.</param>
    /// <param name="work">Receives the items of a batch and their brick.</param>
    public void ForEach(int pointsEach, Action<ReadOnlySpan<int>, int> work)
    {
        for (int brick = 0, start = 0; brick < brickCount; brick++)
            while (start < ends[brick])
            {
                var count = Math.Min(ends[brick] - start, DistanceField.MaxPoints / pointsEach);
                work(order.AsSpan(start, count), brick);
                start += count;
            }
    }
}
