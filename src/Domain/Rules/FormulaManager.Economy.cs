namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>How much progress a level of an achievement takes.</summary>
    public static int getAchievementNextLevelExp(AchievementType type, int level)
    {
        var square = level * level;
        return type switch
        {
            AchievementType.General_UpgradedWeapon or AchievementType.General_UpgradedEquipmenet => square,
            AchievementType.General_CharacterLevel => 10 * level - 5,
            AchievementType.General_CollectedSRankWeapon or AchievementType.General_CollectedSRankEquipment => (level - 1) * (level - 1)
                + 1,
            AchievementType.General_DecomposeWeapon or AchievementType.General_DecomposeEquipment => 2 * (level - 1) * (level - 1) + 1,
            AchievementType.NormalMission_FinishedCount => 5 * square,
            AchievementType.NormalMission_OpenedTreasureBox or AchievementType.ExploreOutside_OpenedTreasureBox => square * level,
            AchievementType.NormalMission_KilledEnemy => 50 * square,
            AchievementType.NormalMission_KilledBoss or AchievementType.ExploreOutside_KillBoss => square,
            AchievementType.Card_CollectedBRankCard or AchievementType.Card_CollectedARankCard or AchievementType.Card_CollectedSRankCard =>
                Math.Max(1, 10 * square),
            AchievementType.ExploreOutside_FinishedCount => 3 * square,
            AchievementType.ExploreOutside_KilledZombie => 15 * square,
            AchievementType.Pvp_OneOnOne_FinishedCount
            or AchievementType.Pvp_Pillage_FinishedCount
            or AchievementType.Pvp_DeathMatch_FinishedCount
            or AchievementType.Pvp_War_FinishedCount
            or AchievementType.Coop_FinishedCount => Rounding.Nearest(0.6f * square),
            _ => 1,
        };
    }

    /// <summary>Coins for a level of an achievement.</summary>
    public static int getAchievementRewardCoinByLevel(int level) => 100 * level;

    /// <summary>Experience for a level of an achievement.</summary>
    public static int getAchievementRewardExpByLevel(int level) => 15 * level;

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

    /// <summary>How many members a guild may have.</summary>
    public static int CalGuildMemberLimited(int guildLevel) => 5 * guildLevel + 10;

    /// <summary>What a contribution brings in a guild of a level.</summary>
    public static int CalGuildContributionRewardByLevel(int value, int guildLevel) => (int)(value * 1.15f * guildLevel * 0.15f + value);

    /// <summary>The experience that a guild needs for its next level.</summary>
    public static int CalGuildUpgradeExp(int guildLevel) =>
        (int)(Rounding.Power(10 * guildLevel, 0.1f * guildLevel + 1.5f) + 500 * guildLevel);

    /// <summary>The coin cost of teleporting home from a floor.</summary>
    public static int getTeleportCoinCost(int floors) => 100 * floors;

    /// <summary>
    /// The same price in gems. Coins that are missing for a purchase cost more: <see cref="CommonUtil.CalculateGemForCoin"/>.
    /// </summary>
    public static int CoinConvertToGemValue(int coins) => Rounding.Up(coins / 1000f);

    /// <summary>The rarity of an emoji, 1 to 6.</summary>
    public static int getEmojiRank(EmojiType emoji) =>
        (int)(StaticWeaponData.instance.GetItemById(29000 + (int)emoji)?.itemRarity ?? RarityType.Worn);
}
