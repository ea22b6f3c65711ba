using System.Buffers;

namespace GreyBastion.Art;

/// <summary>
/// Lends arrays for one job, and takes them all back at its end: a body needs many large ones for a moment. It belongs to one thread.
/// </summary>
internal sealed class Scratch : IDisposable
{
    private readonly List<Action> returns = [];

    /// <summary>An array of zeros that is at least so long.</summary>
    public T[] Take<T>(int length)
        where T : unmanaged
    {
        var array = Pool<T>.Arrays.Rent(length);
        array.AsSpan(0, length).Clear();
        returns.Add(() => Pool<T>.Arrays.Return(array));
        return array;
    }

    /// <summary>Returns all arrays, which nobody may use any more.</summary>
    public void Dispose()
    {
        foreach (var giveBack in returns)
            giveBack();
        returns.Clear();
    }

    /// <summary>.NET's shared pool would keep some for each thread that has ever built a body, which are hundreds of megabytes.</summary>
    private static class Pool<T>
    {
        private const int MaxLength = 1 << 22,
            MaxOfLength = 3;

        public static readonly ArrayPool<T> Arrays = ArrayPool<T>.Create(MaxLength, MaxOfLength);
    }
}
