using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>Things that lie in a net, handed out by their numbers and brick by brick, since those of one brick share their strokes.</summary>
internal sealed class Batches
{
    private readonly int[] order, ends;

    /// <param name="bricks">For each thing its brick; -1 leaves it out.</param>
    /// <param name="net">Whose bricks they are.</param>
    [MethodImpl(Hot.Loop)]
    public Batches(ReadOnlySpan<int> bricks, SurfaceNet net)
    {
        (order, ends) = (new int[bricks.Length], new int[net.BrickCount + 1]);
        foreach (var brick in bricks)
            if (brick >= 0)
                ends[brick + 1]++;
        for (var i = 1; i < ends.Length; i++)
            ends[i] += ends[i - 1];
        for (var i = 0; i < bricks.Length; i++)
            if (bricks[i] >= 0)
                order[ends[bricks[i]]++] = i;
    }

    /// <summary>Does something with all of them.</summary>
    /// <param name="pointsEach">At how many points the field is asked for each; a batch fits into one question.</param>
    /// <param name="work">Told some things, and their brick.</param>
    public void Each(int pointsEach, Action<ReadOnlySpan<int>, int> work)
    {
        for (int brick = 0, start = 0; brick < ends.Length - 1; brick++)
            while (start < ends[brick])
            {
                var count = Math.Min(ends[brick] - start, Field.Most / pointsEach);
                work(order.AsSpan(start, count), brick);
                start += count;
            }
    }
}
