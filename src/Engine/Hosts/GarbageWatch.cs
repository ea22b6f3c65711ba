namespace GreyBastion.Engine;

/// <summary>
/// Asks for a collection beside the game when much garbage has piled up. Left alone, .NET lets large arrays pile up for gigabytes on a
/// machine with much memory.
/// </summary>
internal sealed class GarbageWatch
{
    private const long MaxGrowth = 150_000_000;

    private long least = long.MaxValue;

    /// <summary>Call it every frame.</summary>
    public void Step()
    {
        var used = GC.GetTotalMemory(forceFullCollection: false);
        least = Math.Min(least, used);
        if (used - least < MaxGrowth)
            return;
        least = used;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
