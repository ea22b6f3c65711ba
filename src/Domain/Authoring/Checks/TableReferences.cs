/*
 * Cross-checks ids between the game's static tables and yields one sentence per finding. Items
 * pairs a label with the item ids found under it, and its last entries come from Rewards, where
 * reward objects are reduced to their ID. Check walks these pairs against StaticWeaponData, then
 * makes a second pass over the co-op waves against the enemy table. Check is an iterator, so
 * nothing is read until a caller enumerates it, and enumerating again repeats the whole work. To
 * cover another table, add a pair to Rewards if it holds RewardsItemClass objects, otherwise to
 * Items.
 */
namespace GreyBastion.Domain;

/// <summary>Finds ids that one table names and another doesn't have.</summary>
public static class TableReferences
{
    /// <summary>One follower brings a gun that nobody else can own.</summary>
    private const int FollowersOwnGun = 11801;

    /// <summary>Two missions have a card in their pools that does not exist.</summary>
    private const int CardNeverMade = 24042;

    /// <summary>
    /// The first two are lengths of runs of consecutive ids: a run of 6 from HP_ELIXIR covers
    /// HP_ELIXIR to HP_ELIXIR + 5, and StoneRarities serves both the weapon stones and the armor
    /// stones. InvitationPack must name a pack that exists, because its itemID is read while the
    /// list in Items is being built, before the first id is checked.
    /// </summary>
    private const int ElixirKinds = 6,
        StoneRarities = 6,
        InvitationPack = 3001;

    /// <summary>The items that each table names.</summary>
    private static IEnumerable<(string Table, IEnumerable<int> Items)> Items =>
        [
            (
                "The game itself",
                [
                    .. typeof(StaticWeaponData)
                        .GetFields()
                        .Where(static id => id.IsLiteral)
                        .Select(static id => (int)id.GetRawConstantValue()!),
                    .. Enumerable.Range(StaticWeaponData.HP_ELIXIR, ElixirKinds),
                    .. Enumerable.Range(StaticWeaponData.WEAPONSTONE_RARITY1, StoneRarities),
                    .. Enumerable.Range(StaticWeaponData.ARMORSTONE_RARITY1, StoneRarities),
                ]
            ),
            (
                "Mission loot",
                StaticMissionLoot.missionLootMap.Values.SelectMany(static row =>
                    row.ThreeBoxPrizes(StaticMissionLoot.floorRandom3on1Loot[row.floorId])
                        .Select(static prize => prize.itemId)
                        .Concat([row.dropLoot1, row.dropLoot2, row.treasureBoxItem, row.dropCard, row.eventDropItem])
                )
            ),
            ("Rare loot", StaticFloorLootDataNew.rareLootMap.Values),
            ("Three-star rewards", StaticFloorLootData.threeStarRewardMap.Values.Where(static reward => reward > 0)),
            ("Missions", StaticMapMissionData.mapMission.Values.Select(static mission => mission.contractReward)),
            (
                "Card pools",
                StaticMapMissionData.mapMission.Keys.SelectMany(static mission =>
                    StaticCardPoolData.CardPoolByMissionId.GetValueOrDefault(mission, [])
                )
            ),
            ("Enemies", StaticEnemyData.enemyMap.Values.Select(static enemy => enemy.weaponId).Where(static weapon => weapon > 0)),
            ("Follower styles", StaticFollowerStyleData.styleData.Keys),
            ("Followers", StaticFollowerData.followersDataMap.Values.Select(static follower => follower.defaultWeapon)),
            ("Skins", MorphSkinLibraryDNA.skin.Keys),
            ("Guild shop", StaticGuildShopData.shopItem.Keys),
            ("Gifts", GiftStaticData.Gifts.Select(static gift => GiftStaticData.GetGiftById(gift)!.itemId)),
            ("Shop packs", ShopPacks.All.Select(static pack => pack.itemID)),
            ("Secret shop", StaticSecretShopData.shopItem.Keys),
            ("Event shop", StaticEventChangeShopData.shopItem.Values.SelectMany(static page => page).Select(static slot => slot.itemId)),
            ("Special draws", StaticSpecialDrawData.RateUpMap.Values.SelectMany(static time => time.itemIdList)),
            ("Invitations", [FriendInvitationRewardPack.GetTargetPackInfo(InvitationPack)!.itemID]),
            .. Rewards.Select(static (string, IEnumerable<int>) (table) => (table.Table, table.Rewards.Select(static reward => reward.ID))),
        ];

    /// <summary>
    /// Kept apart from Items because these tables hold reward objects, of which only the ID matters
    /// here. Each SelectMany removes one level of nesting: an event week of 2 days with 3 rewards
    /// each comes out as 6 rewards. For the base upgrades only the needItem of the Info shop's
    /// highest level is read.
    /// </summary>
    private static IEnumerable<(string Table, IEnumerable<RewardsItemClass> Rewards)> Rewards =>
        [
            ("Base upgrades", StaticUpgradeBasementData.GetLevel(BasementShopEnum.Info, StaticUpgradeBasementData.HighestLevel).needItem),
            ("Event weeks", Enum.GetValues<EventWeekType>().SelectMany(StaticEventWeekData.EventWeekReward).SelectMany(static day => day)),
            ("Lucky walk", StaticLuckyWalkData.roundItem.Values.SelectMany(static prizes => prizes)),
            ("PvP missions", StaticPvpMissionData.pvpMission.SelectMany(static mission => mission.reward)),
            (
                "PvP victories",
                StaticPvpRewardsData.WinReward.Values.SelectMany(static steps => steps).SelectMany(static step => step.Reward)
            ),
            ("PvP seasons", StaticPvpRankingRewardsData.SeasonRankReward.SelectMany(static band => band)),
            ("Ranking", StaticRankingRewardData.RankingReward.SelectMany(static place => place)),
            ("Three-day ranking", StaticThreeDayGroupRankingData.threeDayReward.Values.SelectMany(static rank => rank)),
            ("Seven-day ranking", StaticSevenDayGroupRankingData.sevenDayReward.Values.SelectMany(static rank => rank)),
            ("Guild contribution", StaticGuildContributionRewardsData.contributionRewards.SelectMany(static tier => tier.rewards)),
            ("Guild daily missions", StaticGuildDailyMissionData.dailyMissionData.Values.SelectMany(static mission => mission.rewards)),
            ("Guild team missions", StaticGuildTeamMissionData.teamMissionData.Values.SelectMany(static mission => mission.rewards)),
            ("Guild timed missions", StaticGuildLimitTimeMissionData.limitTimeMission.Values.SelectMany(static mission => mission.rewards)),
            ("Co-op missions", StaticCoopMissionNewData.coopMission_New.Values.SelectMany(static mission => mission.dropItem)),
        ];

    /// <summary>Each missing item with the table that names it, and each missing enemy of a co-op wave.</summary>
    public static IEnumerable<string> Check()
    {
        // The getter runs once here and builds the list of pairs, but most sequences in it are
        // lazy, so a table that fails while being read does so only when the loop reaches it,
        // after the findings of earlier tables were yielded.
        foreach (var (table, items) in Items)
        {
            // Repeats are dropped within one table only, so a missing item named by two tables is
            // reported for both. The three exceptions hold for every table: with item 5 missing,
            // the ids 0, 5, 5, 24042 give a single message, about 5.
            foreach (var item in items.Distinct().Except([0, FollowersOwnGun, CardNeverMade]))
                if (StaticWeaponData.instance.GetItemById(item) == null)
                    yield return $"{table}: there is no item {item}.";
        }
        // Enemies have an id space of their own, so they can't go through Items. The drops of
        // these same missions were already covered there, by way of Rewards.
        foreach (var (id, mission) in StaticCoopMissionNewData.coopMission_New)
        {
            // Waves are flattened, so the message names the mission but not the wave. Repeats are
            // kept: a missing enemy that stands in three waves gives three equal lines. An ID of 0
            // is looked up like any other.
            foreach (var enemy in mission.enemiesByWave.SelectMany(static wave => wave))
                if (!StaticEnemyData.enemyMap.ContainsKey(enemy.ID))
                    yield return $"Co-op mission {id}: there is no enemy {enemy.ID}.";
        }
    }
}
