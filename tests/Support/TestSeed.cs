using System.Globalization;

namespace GreyBastion.Tests;

/// <summary>The seeds of played tests. <c>SEED=7 ./test</c> shifts them all, to find tests that pass only by luck.</summary>
internal static class TestSeed
{
    private const int Stride = 1_000_003;

    private static readonly int shift = Environment.GetEnvironmentVariable("SEED") is { Length: > 0 } seed
        ? int.Parse(seed, CultureInfo.InvariantCulture)
        : 0;

    public static int Of(int seed) => unchecked(seed + shift * Stride);
}
