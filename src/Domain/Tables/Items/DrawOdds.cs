namespace GreyBastion.Domain;

/// <summary>Maps a roll to a rarity: the lowest rarity, plus one for each threshold that the roll reaches.</summary>
internal readonly record struct RarityBands(int Lowest, params int[] Thresholds)
{
    /// <summary>What each step of a rate-up adds to a roll.</summary>
    public int RateUpStep { get; init; }

    public int Rarity(int roll, int rateUpScale = 1)
    {
        roll += RateUpStep * (rateUpScale - 1);
        return Lowest + Thresholds.Count(threshold => roll >= threshold);
    }

    /// <summary>The percentage of the rolls from 0 to 999 that give a rarity.</summary>
    public double Chance(RarityType rarity, int rateUpScale = 1)
    {
        var bands = this;
        return Enumerable.Range(0, 1000).Count(roll => bands.Rarity(roll, rateUpScale) == (int)rarity) / 10.0;
    }
}

/// <summary>The odds of every draw. Rolls go from 0 to 999 unless a row says otherwise.</summary>
internal static class DrawOdds
{
    public static readonly RarityBands CoinWeapon = new(1, 811, 930) { RateUpStep = 50 };
    public static readonly RarityBands GemWeapon = new(3, 811, 950) { RateUpStep = 50 };

    public static readonly RarityBands CoinGear = new(1, 681, 801) { RateUpStep = 130 };
    public static readonly RarityBands GemGear = new(3, 651, 771) { RateUpStep = 130 };
    public static readonly RarityBands DailyGemGear = new(3, 771, 851) { RateUpStep = 130 };

    public static readonly RarityBands CoinAccessory = new(1, 810, 951);
    public static readonly RarityBands GemAccessory = new(3, 811, 950);

    public static readonly RarityBands CoinRune = new(1, 811, 950);
    public static readonly RarityBands GemRune = new(3, 811, 950);

    public static readonly RarityBands SpecialPool = new(3, 700, 930, 980) { RateUpStep = 20 };

    /// <summary>Rolls go from 1 to 99.</summary>
    public static readonly RarityBands Gift = new(1, 30, 60, 80, 90, 95);

    public const int ZombieDropsFrom = 951;

    public static RarityBands Weapon(bool isGem) => isGem ? GemWeapon : CoinWeapon;

    public static RarityBands Gear(bool isGem, bool isDailyDraw) =>
        !isGem ? CoinGear
        : isDailyDraw ? DailyGemGear
        : GemGear;

    public static RarityBands Accessory(bool isGem) => isGem ? GemAccessory : CoinAccessory;

    public static RarityBands Rune(bool isGem) => isGem ? GemRune : CoinRune;
}
