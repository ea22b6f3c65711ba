using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A mesh that is made beside the game: roughly at first, and finely where the graphics level shows it. Whoever draws it takes the best there is
/// by now and never waits. Without a screen nobody asks for it, and it is never made. What nobody shows any more is forgotten, and made again if need be.
/// </summary>
/// <param name="make">Makes it on another thread; told whether finely.</param>
/// <param name="low">The box around it, which is known before it is made.</param>
/// <param name="high">The other corner of that box.</param>
public sealed class MeshOrder(Func<bool, MeshData> make, Vector3 low, Vector3 high)
{
    private const int FineFrom = 2;

    private readonly Version rough = new(() => make(false)), fine = new(() => make(true));

    /// <summary>The box around it.</summary>
    public (Vector3 Low, Vector3 High) Bounds => (low, high);

    /// <summary>The finest version. If it isn't made yet, this makes it, and takes its time.</summary>
    public MeshData Finished => fine.Get();

    /// <summary>The rough version, in the same way.</summary>
    public MeshData Rough => rough.Get();

    /// <summary>The best version there is; null when there is none yet. Asking for it gets it made.</summary>
    /// <param name="level">The graphics level that it is for.</param>
    public MeshData? Now(int level)
    {
        if (fine.Now is { } best)
            return best;
        if (rough.Now is not { } good)
        {
            rough.Order(isUrgent: true);
            return null;
        }
        if (level >= FineFrom)
            fine.Order(isUrgent: false);
        return good;
    }

    private sealed class Version(Func<MeshData> make)
    {
        private const int Kept = 48;

        // The last ones stay, since who was here will often be back soon.
        private static readonly MeshData?[] recent = new MeshData?[Kept];
        private static int count;

        private readonly WeakReference<MeshData> made = new(null!);
        private int isOrdered;

        public MeshData? Now => made.TryGetTarget(out var mesh) ? mesh : null;

        public MeshData Get()
        {
            lock (made)
            {
                if (Now is { } known)
                    return known;
                var mesh = make();
                made.SetTarget(mesh);
                recent[(Interlocked.Increment(ref count) & int.MaxValue) % Kept] = mesh;
                return mesh;
            }
        }

        public void Order(bool isUrgent)
        {
            if (Interlocked.Exchange(ref isOrdered, 1) != 0)
                return;
            Workbench.Do(() =>
            {
                // One that can't be made is not tried again.
                Get();
                isOrdered = 0;
            }, isUrgent);
        }
    }
}
