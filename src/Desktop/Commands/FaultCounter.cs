namespace GreyBastion.Desktop;

/// <summary>Counts the faults that are logged while it exists, so that scripted runs can fail on them.</summary>
internal sealed class FaultCounter : IDisposable
{
    private int count;

    public FaultCounter() => Debug.Faulted += Add;

    public int Count => count;

    public void Dispose() => Debug.Faulted -= Add;

    private void Add(string message) => Interlocked.Increment(ref count);
}
