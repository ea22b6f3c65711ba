namespace GreyBastion.Fight;

/// <summary>The arc of a thrown projectile.</summary>
/// <param name="From">Where it starts.</param>
/// <param name="To">Where it lands.</param>
/// <param name="Bend">The offset from the straight line at the midpoint.</param>
/// <param name="Seconds">The flight time.</param>
internal readonly record struct ThrowArc(Vector3 From, Vector3 To, Vector3 Bend, float Seconds)
{
    /// <summary>The position after a time, clamped to the landing point.</summary>
    public Vector3 At(float seconds)
    {
        var progress = Math.Clamp(seconds / Seconds, 0, 1);
        return Vector3.Lerp(From, To, progress) + Bend * MathF.Sin(MathF.PI * progress);
    }

    /// <summary>A random upward bend.</summary>
    public static Vector3 RandomBend() =>
        new(SeededRandom.Shared.Range(-5, 5), SeededRandom.Shared.Range(1, 3), SeededRandom.Shared.Range(-5, 5));
}
