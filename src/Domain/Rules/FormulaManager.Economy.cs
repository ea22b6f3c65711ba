/*
 * Holds small formulas for progress and prices: what an achievement level takes and pays, what a
 * teleport costs and how rare an emoji is. All but the emoji lookup are plain arithmetic on their
 * arguments and keep no state. The emoji lookup adds the enum's number to the item id of the first
 * emote and reads that item from the static weapon data, so the order of the emoji enum has to
 * match the order of the item ids.
 */
namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>How much progress a level of an achievement takes.</summary>
    public static int getAchievementNextLevelExp(AchievementType type, int level)
    {
        var square = level * level;
        // Character level runs 5, 15, 25 for levels 1 to 3, while the S-rank collections run 1, 2,
        // 5. The PvP and co-op counts are rounded: level 3 gives 0.6 * 9 = 5.4, so 5. A type
        // without a case takes 1 at any level.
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

    /// <summary>The coin cost of teleporting home from a floor.</summary>
    public static int getTeleportCoinCost(int floors) => 100 * floors;

    /// <summary>The rarity of an emoji, 1 to 6.</summary>
    public static int getEmojiRank(EmojiType emoji) =>
        (int)(StaticWeaponData.instance.GetItemById(Goods.FirstEmote + (int)emoji)?.itemRarity ?? RarityType.Worn);
}
