using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A mesh that is made beside the game: roughly at first, and finely where the graphics level shows it. Whoever draws it takes the best there is
/// by now and never waits. Without a screen nobody asks for it, and it is never made.
/// </summary>
/// <param name="make">Makes it on another thread; told whether finely.</param>
/// <param name="low">The box around it, which is known before it is made.</param>
/// <param name="high">The other corner of that box.</param>
public sealed class MeshOrder(Func<bool, MeshData> make, Vector3 low, Vector3 high)
{
    private const int FineFrom = 2;

    private readonly Lazy<MeshData> rough = new(() => make(false)), fine = new(() => make(true));
    private int ordered;

    /// <summary>The box around it.</summary>
    public (Vector3 Low, Vector3 High) Bounds => (low, high);

    /// <summary>The finest version. If it isn't made yet, this makes it, and takes its time.</summary>
    public MeshData Finished => fine.Value;

    /// <summary>The rough version, in the same way.</summary>
    public MeshData Rough => rough.Value;

    /// <summary>The best version there is; null when there is none yet. Asking for it gets it made.</summary>
    /// <param name="level">The graphics level that it is for.</param>
    public MeshData? Now(int level)
    {
        if (fine.IsValueCreated)
            return fine.Value;
        if (Interlocked.CompareExchange(ref ordered, 1, 0) == 0)
            Workbench.Do(() => _ = rough.Value, isUrgent: true);
        if (!rough.IsValueCreated)
            return null;
        if (level >= FineFrom && Interlocked.CompareExchange(ref ordered, 2, 1) == 1)
            Workbench.Do(() => _ = fine.Value, isUrgent: false);
        return rough.Value;
    }
}
