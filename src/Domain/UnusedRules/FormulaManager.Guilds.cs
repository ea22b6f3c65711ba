namespace GreyBastion.Domain;

/// <content>Guilds that grow, cubes that take their time to open, and achievements without levels.</content>
public static partial class FormulaManager
{
    /// <summary>Seconds until a myth cube opens.</summary>
    public static int getMythCubeOpeningTime(RarityType rarity) =>
        3600
        * rarity switch
        {
            RarityType.Worn => 2,
            RarityType.Uncommon => 4,
            RarityType.Rare => 8,
            RarityType.Superior => 12,
            _ => 24,
        };

    /// <summary>How many members a guild of a level may have.</summary>
    public static int CalGuildMemberLimited(int guildLevel) => 5 * guildLevel + 10;

    /// <summary>What a contribution brings in a guild of a level.</summary>
    public static int CalGuildContributionRewardByLevel(int value, int guildLevel) => (int)(value * 1.15f * guildLevel * 0.15f + value);

    /// <summary>The experience that a guild needs for its next level.</summary>
    public static int CalGuildUpgradeExp(int guildLevel) =>
        (int)(Rounding.Power(10 * guildLevel, 0.1f * guildLevel + 1.5f) + 500 * guildLevel);

    /// <summary>Gems in place of the coins of a way home; the game uses <see cref="CommonUtil.CalculateGemForCoin"/>.</summary>
    public static int CoinConvertToGemValue(int coins) => Rounding.Up(coins / 1000f);

    /// <summary>
    /// The level of an achievement by its progress, which is always 1. The game counts levels in <see cref="Achievements"/>.
    /// </summary>
    public static int getAchievementLevelByExp(AchievementType type, int progress) => 1;

    /// <summary>Gems for a level of an achievement, one for each. In the game achievements pay coins and experience.</summary>
    public static int getAchievementDiamondRewardByLevel(int level) => 1;
}
