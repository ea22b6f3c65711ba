namespace GreyBastion.Engine;

/// <summary>
/// Starts a garbage collection when much has piled up, and after a change of scene. Left alone, .NET lets large arrays pile up for gigabytes on
/// a machine with much memory. It always runs in the background: one that compacts stops picture and sound for up to 0.6 s.
/// </summary>
internal sealed class GarbageWatch
{
    private const long MaxGrowth = 150_000_000;

    private long least = long.MaxValue;
    private bool hasNewScene;

    public GarbageWatch(World world) => world.Scenes.Changed += _ => hasNewScene = true;

    /// <summary>Call it every frame.</summary>
    public void Step()
    {
        var used = GC.GetTotalMemory(forceFullCollection: false);
        least = Math.Min(least, used);
        if (!hasNewScene && used - least < MaxGrowth)
            return;
        (least, hasNewScene) = (used, false);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
