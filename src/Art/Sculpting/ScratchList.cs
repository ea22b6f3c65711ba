/*
 * Keeps items in an array lent by a Scratch and copies them to a larger one when it is full. The
 * old array stays lent until the Scratch is disposed, so a span or reference taken earlier still
 * points there and misses later changes.
 */
using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>A list that grows in lent arrays.</summary>
/// <param name="scratch">Lends them.</param>
/// <param name="capacity">How many items it is likely to hold.</param>
internal sealed class ScratchList<T>(Scratch scratch, int capacity)
    where T : unmanaged
{
    private T[] items = scratch.Take<T>(capacity);

    public int Count { get; private set; }

    public Span<T> Items => items.AsSpan(0, Count);

    public ref T this[int index] => ref items[index];

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(in T item)
    {
        if (Count == items.Length)
            Grow(Count + 1);
        items[Count++] = item;
    }

    public void AddRange(ReadOnlySpan<T> added)
    {
        if (Count + added.Length > items.Length)
            Grow(Count + added.Length);
        added.CopyTo(items.AsSpan(Count));
        Count += added.Length;
    }

    private void Grow(int needed)
    {
        // A full array of 100 grows to at least 200, or to 350 if so many are needed.
        var larger = scratch.Take<T>(Math.Max(needed, 2 * items.Length));
        Items.CopyTo(larger);
        items = larger;
    }
}
