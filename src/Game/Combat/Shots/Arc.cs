namespace GreyBastion.Game;

/// <summary>The bent way of something thrown.</summary>
/// <param name="From">Where it starts.</param>
/// <param name="To">Where it lands.</param>
/// <param name="Bend">How far it strays from the straight line at half the way.</param>
/// <param name="Seconds">How long it takes.</param>
internal readonly record struct Arc(Vector3 From, Vector3 To, Vector3 Bend, float Seconds)
{
    /// <summary>Where it is after so many seconds; from the end on, where it lands.</summary>
    public Vector3 At(float seconds)
    {
        var part = Math.Clamp(seconds / Seconds, 0, 1);
        return Vector3.Lerp(From, To, part) + Bend * MathF.Sin(MathF.PI * part);
    }

    /// <summary>A bend of chance, always upwards.</summary>
    public static Vector3 RandomBend() => new(Chance.Shared.Range(-5, 5), Chance.Shared.Range(1, 3), Chance.Shared.Range(-5, 5));
}
