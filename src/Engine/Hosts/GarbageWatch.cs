namespace GreyBastion.Engine;

/// <summary>
/// Starts a garbage collection in the background when much has piled up, and gives memory back between two scenes. Left alone, .NET lets
/// large arrays pile up for gigabytes on a machine with much memory.
/// </summary>
internal sealed class GarbageWatch
{
    private const long MaxGrowth = 150_000_000,
        MaxKept = 500_000_000;

    private long least = long.MaxValue;
    private bool hasNewScene;

    public GarbageWatch(World world) => world.Scenes.Changed += _ => hasNewScene = true;

    /// <summary>Call it every frame.</summary>
    public void Step()
    {
        if (hasNewScene)
            FreeLastScene();
        hasNewScene = false;
        var used = GC.GetTotalMemory(forceFullCollection: false);
        least = Math.Min(least, used);
        if (used - least < MaxGrowth)
            return;
        least = used;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// A collection in the background leaves holes between the arrays, and keeps what is allocated meanwhile. This one does neither, but stops
    /// the game for a moment, which only a loading screen hides.
    /// </summary>
    private static void FreeLastScene()
    {
        if (GC.GetGCMemoryInfo().TotalCommittedBytes > MaxKept)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
