namespace GreyBastion.Domain;

/// <summary>Picks a pack by the clock. The game draws its stock from the warrior's seed: <see cref="LimitedStock"/>.</summary>
public static class RandomSeed
{
    private const int Seeds = 1_000_000;

    /// <summary>The number of one of some packs, from 0. It has a generator of its own, so that it leaves the game's alone.</summary>
    public static int DrawProductNumber(int numberOfPacks) => new SeededRandom((int)(Clock.UtcNow.Ticks % Seeds)).Range(0, numberOfPacks);
}
