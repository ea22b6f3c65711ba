using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>
/// Points that wait for their turn, the cheapest first. Prices within about a tenth of each other lie on one shelf
/// and count as the same, so that nothing has to be sorted.
/// </summary>
/// <param name="points">How many there can be; each waits once at most.</param>
internal sealed class PriceQueue(int points)
{
    // What is left of a number's bits: its exponent and three more.
    private const int Dropped = 20, Shelves = 1 << 31 - Dropped;

    // Both count from 1, so that 0 is nobody.
    private readonly int[] top = new int[Shelves], below = new int[points];
    private int shelf;

    /// <summary>Lets a point wait.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(int point, float price)
    {
        ref var uppermost = ref top[Math.Max(Shelf(price), shelf)];
        (below[point], uppermost) = (uppermost, point + 1);
    }

    /// <summary>Whether a price is no higher than that of the last point taken.</summary>
    public bool IsDue(float price) => Shelf(price) <= shelf;

    /// <summary>Takes one of the cheapest; false when nobody waits.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool TryTake(out int point)
    {
        while (shelf < Shelves - 1 && top[shelf] == 0)
            shelf++;
        point = top[shelf] - 1;
        if (point >= 0)
            top[shelf] = below[point];
        return point >= 0;
    }

    private static int Shelf(float price) => BitConverter.SingleToInt32Bits(price) >> Dropped & Shelves - 1;
}
