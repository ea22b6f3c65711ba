namespace GreyBastion.Engine;

/// <summary>Chance whose sequence is fixed by its seed, on every machine.</summary>
public sealed class Chance(int seed) : IChance
{
    private static readonly WorldLocal<Chance> shared = new(() => new Chance(Environment.TickCount));

    private Random random = new(seed);

    /// <summary>The running game's one shared source. Nothing seeds it in play; tests do.</summary>
    public static Chance Shared => shared.Value;

    /// <summary>Starts the sequence of <paramref name="newSeed"/> from its beginning.</summary>
    public void Seed(int newSeed) => random = new Random(newSeed);

    /// <inheritdoc/>
    public int Range(int low, int high) => high <= low ? low : random.Next(low, high);

    /// <inheritdoc/>
    public float Range(float low, float high) => low + (high - low) * (float)(random.Next() / (double)(int.MaxValue - 1));
}
