/*
 * Forces the static initializers of the listed table classes to run, so that their data is ready
 * before the first look-up. Build walks the list and asks the runtime to initialize each type. The
 * runtime initializes a type once, so a repeated call, or one after a table was already used,
 * builds nothing twice.
 */
using System.Runtime.CompilerServices;

namespace GreyBastion.Domain;

/// <summary>All design tables. Each is built on first use; start-up builds them early so that no page has to wait.</summary>
public static class GameTables
{
    /// <summary>
    /// Naming a type with typeof doesn't initialize it, so this list costs nothing until Build
    /// runs. A table left out still works, but its first reader waits for it. The order isn't
    /// critical: a table that reads another's static fields makes the runtime initialize that one
    /// first.
    /// </summary>
    private static readonly Type[] all =
    [
        typeof(StaticWeaponData),
        typeof(StaticRuneData),
        typeof(StaticCardData),
        typeof(CardSkill),
        typeof(GameItemStaticData),
        typeof(ItemNames),
        typeof(RuneStoneHelper),
        typeof(GiftStaticData),
        typeof(ShopPacks),
        typeof(StaticSecretShopData),
        typeof(StaticEventChangeShopData),
        typeof(StaticSpecialDrawData),
        typeof(StaticCardPoolData),
        typeof(StaticEnemyData),
        typeof(StaticBossData),
        typeof(StaticFloorEnemyGroupData),
        typeof(StaticMapMissionData),
        typeof(StaticMissionLoot),
        typeof(StaticFloorLootData),
        typeof(StaticFloorLootDataNew),
        typeof(StaticMasterQuest),
        typeof(StaticBasementRewardData),
        typeof(StaticFollowerData),
        typeof(StaticFollowerStyleData),
        typeof(StaticEventWeekData),
        typeof(StaticLuckyWalkData),
        typeof(StaticPvpMissionData),
        typeof(StaticPvpRewardsData),
        typeof(StaticPvpRankingRewardsData),
        typeof(PvpSkillRequirement),
        typeof(StaticRankingRewardData),
        typeof(StaticSevenDayGroupRankingData),
        typeof(StaticThreeDayGroupRankingData),
        typeof(StaticCoopMissionNewData),
        typeof(StaticGuildContributionRewardsData),
        typeof(StaticGuildDailyMissionData),
        typeof(StaticGuildLimitTimeMissionData),
        typeof(StaticGuildTeamMissionData),
        typeof(StaticGuildShopData),
        typeof(MorphSkinLibraryDNA),
        typeof(StaticBadWordsData),
    ];

    /// <summary>Builds the tables that aren't built yet.</summary>
    public static void Build()
    {
        // An exception in a table's initializer comes out here as a TypeInitializationException
        // and ends the loop, so the tables after it stay unbuilt. The runtime remembers the
        // failure, and calling Build again doesn't retry that table.
        foreach (var table in all)
            RuntimeHelpers.RunClassConstructor(table.TypeHandle);
    }
}
