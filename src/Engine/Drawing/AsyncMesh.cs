using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A mesh built on a worker thread: a rough version first, and a fine one if the graphics level needs it. Drawing takes the best available
/// and never waits. Nothing is built without a window, and unused meshes are dropped and rebuilt on demand.
/// </summary>
/// <param name="make">Builds the mesh on a worker thread; the argument asks for the fine version.</param>
/// <param name="low">The minimum corner of its bounds, known before it is built.</param>
/// <param name="high">The maximum corner of its bounds.</param>
public sealed class AsyncMesh(Func<bool, MeshData> make, Vector3 low, Vector3 high)
{
    private const int MinFineLevel = 2;

    private readonly Version rough = new(() => make(false)),
        fine = new(() => make(true));

    /// <summary>The box around it.</summary>
    public (Vector3 Low, Vector3 High) Bounds => (low, high);

    /// <summary>The fine version, built on this thread if it is not ready.</summary>
    public MeshData Fine => fine.Get();

    /// <summary>The same for who alone needs it, such as a picture: it isn't kept for others.</summary>
    public MeshData FineOnce => fine.Get(isKept: false);

    /// <summary>The rough version, built on this thread if it is not ready.</summary>
    public MeshData Rough => rough.Get();

    /// <summary>The best version available, or null; queues the missing ones.</summary>
    /// <param name="level">The graphics level that it is for.</param>
    /// <param name="isCloseUp">Whether it fills the picture, so that a missing fine version goes before all others.</param>
    public MeshData? BestAvailable(int level, bool isCloseUp = false)
    {
        if (fine.Ready is { } best)
            return best;
        var good = rough.Ready;
        if (good == null)
            rough.Queue(isUrgent: true);
        if (level >= MinFineLevel)
            fine.Queue(isCloseUp);
        return good;
    }

    private sealed class Version(Func<MeshData> make)
    {
        private const int CacheSize = 48;

        // Keeps the most recent meshes alive, since they are often needed again.
        private static readonly MeshData?[] recent = new MeshData?[CacheSize];
        private static int count;

        private readonly WeakReference<MeshData> built = new(null!);
        private volatile int queued;

        public MeshData? Ready => built.TryGetTarget(out var mesh) ? mesh : null;

        public MeshData Get(bool isKept = true)
        {
            lock (built)
            {
                if (Ready is { } known)
                    return known;
                var mesh = make();
                built.SetTarget(mesh);
                if (isKept)
                    recent[(Interlocked.Increment(ref count) & int.MaxValue) % CacheSize] = mesh;
                return mesh;
            }
        }

        public void Queue(bool isUrgent)
        {
            // Whoever needs it at once doesn't wait for the place that it has in the queue.
            var rank = isUrgent ? 2 : 1;
            if (queued >= rank)
                return;
            queued = rank;
            WorkerPool.Enqueue(
                () =>
                {
                    // A mesh that fails to build is not retried.
                    Get();
                    queued = 0;
                },
                isUrgent
            );
        }
    }
}
