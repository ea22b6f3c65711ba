using System.Buffers;

namespace GreyBastion.Art;

/// <summary>
/// Lends arrays to one job and passes them on to the next when it ends, since a body needs many large ones for a moment. It belongs to one
/// thread; unused arrays are freed after a while.
/// </summary>
internal sealed class Scratch : IDisposable
{
    private readonly List<Action> returns = [];

    /// <summary>An array of zeros that is at least so long.</summary>
    public T[] Take<T>(int length)
        where T : unmanaged
    {
        var array = ArrayPool<T>.Shared.Rent(length);
        array.AsSpan(0, length).Clear();
        returns.Add(() => ArrayPool<T>.Shared.Return(array));
        return array;
    }

    /// <summary>Takes all arrays back.</summary>
    public void Dispose()
    {
        foreach (var giveBack in returns)
            giveBack();
        returns.Clear();
    }
}
