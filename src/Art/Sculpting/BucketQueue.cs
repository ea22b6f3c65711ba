using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>An approximate priority queue of points, cheapest first. Costs within about a tenth of each other share a bucket, so nothing is sorted.</summary>
/// <param name="points">The number of points; each is queued at most once.</param>
/// <param name="scratch">Lends its arrays.</param>
internal sealed class BucketQueue(int points, Scratch scratch)
{
    // A bucket is a float's exponent and three mantissa bits.
    private const int Dropped = 20,
        Buckets = 1 << 31 - Dropped;

    // Both store index + 1, so that 0 means none.
    private readonly int[] top = new int[Buckets],
        below = scratch.Take<int>(points);
    private int bucket;

    /// <summary>Queues a point.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(int point, float cost)
    {
        ref var uppermost = ref top[Math.Max(BucketOf(cost), bucket)];
        (below[point], uppermost) = (uppermost, point + 1);
    }

    /// <summary>Whether a cost is no higher than that of the last point taken.</summary>
    public bool IsDue(float cost) => BucketOf(cost) <= bucket;

    /// <summary>Takes one of the cheapest points; false when the queue is empty.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool TryTake(out int point)
    {
        while (bucket < Buckets - 1 && top[bucket] == 0)
            bucket++;
        point = top[bucket] - 1;
        if (point >= 0)
            top[bucket] = below[point];
        return point >= 0;
    }

    private static int BucketOf(float cost) => BitConverter.SingleToInt32Bits(cost) >> Dropped & Buckets - 1;
}
