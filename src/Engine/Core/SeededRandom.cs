namespace GreyBastion.Engine;

/// <summary>A random number generator that gives the same sequence for a seed on every machine.</summary>
public sealed class SeededRandom(int seed) : IRandom
{
    private static readonly WorldLocal<SeededRandom> shared = new(() => new SeededRandom(Environment.TickCount));

    private Random random = new(seed);

    /// <summary>The current world's shared generator. Only tests and tools seed it.</summary>
    public static SeededRandom Shared => shared.Value;

    /// <summary>Restarts the sequence with a new seed.</summary>
    public void Seed(int newSeed) => random = new Random(newSeed);

    /// <inheritdoc/>
    public int Range(int low, int high) => high <= low ? low : random.Next(low, high);

    /// <inheritdoc/>
    public float Range(float low, float high) => low + (high - low) * (float)(random.Next() / (double)(int.MaxValue - 1));
}
