using System.Buffers;

namespace GreyBastion.Art;

/// <summary>
/// Rents arrays from the shared pool for one job, and returns them all at its end: a body needs many large ones for a moment. It belongs to one
/// thread.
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

    /// <summary>Returns all arrays, which nobody may use any more.</summary>
    public void Dispose()
    {
        foreach (var giveBack in returns)
            giveBack();
        returns.Clear();
    }
}
