namespace GreyBastion.Tests;

/// <summary>Every id that a table refers to exists.</summary>
public class NamedIdTests
{
    /// <summary>One follower brings a gun that nobody else can own.</summary>
    private const int FollowersOwnGun = 11801;

    /// <summary>Two missions have a card in their pools that does not exist.</summary>
    private const int CardNeverMade = 24042;

    [Fact]
    public void Every_item_that_a_table_names_exists()
    {
        int[] named =
        [
            .. StaticMissionLoot.missionLootMap.Values.SelectMany(row =>
                row.ThreeBoxPrizes(StaticMissionLoot.floorRandom3on1Loot[row.floorId])
                    .Select(prize => prize.itemId)
                    .Concat([row.dropLoot1, row.dropLoot2, row.treasureBoxItem, row.dropCard, row.eventDropItem])
            ),
            .. StaticFloorLootDataNew.rareLootMap.Values,
            .. StaticFloorLootData.threeStarRewardMap.Values.Where(reward => reward > 0),
            .. StaticMapMissionData.mapMission.Values.Select(mission => mission.contractReward),
            .. StaticEnemyData.enemyMap.Values.Select(enemy => enemy.weaponId).Where(weapon => weapon > 0),
            .. StaticFollowerStyleData.styleData.Keys,
            .. StaticFollowerData.followersDataMap.Values.Select(follower => follower.defaultWeapon),
            .. MorphSkinLibraryDNA.skin.Keys,
            .. StaticGuildShopData.shopItem.Keys,
            FriendInvitationRewardPack.GetTargetPackInfo(3001)!.itemID,
            .. Rewards().Select(reward => reward.ID),
            .. GiftStaticData.Gifts.Select(gift => GiftStaticData.GetGiftById(gift)!.itemId),
            .. ShopPacks.All.Select(pack => pack.itemID),
            .. StaticSecretShopData.shopItem.Keys,
            .. StaticEventChangeShopData.shopItem.Values.SelectMany(page => page).Select(slot => slot.itemId),
            .. StaticSpecialDrawData.RateUpMap.Values.SelectMany(time => time.itemIdList),
            .. StaticMapMissionData
                .mapMission.Keys.SelectMany(mission => StaticCardPoolData.CardPoolByMissionId.GetValueOrDefault(mission, []))
                .Except([CardNeverMade]),
        ];
        Assert.All(named.Except([0, FollowersOwnGun]), item => Assert.NotNull(StaticWeaponData.instance.GetItemById(item)));
    }

    [Fact]
    public void Every_enemy_of_a_co_op_wave_exists() =>
        Assert.All(
            StaticCoopMissionNewData.coopMission_New.Values.SelectMany(mission => mission.enemiesByWave).SelectMany(wave => wave),
            enemy => Assert.True(StaticEnemyData.enemyMap.ContainsKey(enemy.ID))
        );

    [Fact]
    public void Every_area_and_challenge_has_a_text()
    {
        var missions = StaticMapMissionData.mapMission.Values;
        string[] words =
        [
            .. missions.Select(mission => GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId)),
            .. missions.Select(mission => MapMissionHelper.CreateQuestCounterMission(mission.objective2)),
            .. missions.Select(mission => MapMissionHelper.CreateQuestCounterMission(mission.objective3)),
            .. StaticFloorLootDataNew
                .darkZoneLoot.Values.SelectMany(area => area.threeStarQuest)
                .Select(MapMissionHelper.CreateQuestCounterMission),
            .. StaticFollowerData.followersDataMap.Keys.Select(GameLanguageManager.GetStringById),
            GameLanguageManager.GetAreaNameByFloorNumber(900, 900003),
        ];
        Assert.DoesNotContain(words, text => text.Contains("<Er:"));
    }

    private static IEnumerable<RewardsItemClass> Rewards() =>
        [
            .. StaticUpgradeBasementData.GetLevel(BasementShopEnum.Info, StaticUpgradeBasementData.HighestLevel).needItem,
            .. Enum.GetValues<EventWeekType>().SelectMany(StaticEventWeekData.EventWeekReward).SelectMany(day => day),
            .. StaticLuckyWalkData.roundItem.Values.SelectMany(prizes => prizes),
            .. StaticPvpMissionData.pvpMission.SelectMany(mission => mission.reward),
            .. StaticPvpRewardsData.WinReward.Values.SelectMany(steps => steps).SelectMany(step => step.Reward),
            .. StaticPvpRankingRewardsData.SeasonRankReward.SelectMany(band => band),
            .. StaticRankingRewardData.RankingReward.SelectMany(place => place),
            .. StaticThreeDayGroupRankingData.threeDayReward.Values.SelectMany(rank => rank),
            .. StaticSevenDayGroupRankingData.sevenDayReward.Values.SelectMany(rank => rank),
            .. StaticGuildContributionRewardsData.contributionRewards.SelectMany(tier => tier.rewards),
            .. StaticGuildDailyMissionData.dailyMissionData.Values.SelectMany(mission => mission.rewards),
            .. StaticGuildTeamMissionData.teamMissionData.Values.SelectMany(mission => mission.rewards),
            .. StaticGuildLimitTimeMissionData.limitTimeMission.Values.SelectMany(mission => mission.rewards),
            .. StaticCoopMissionNewData.coopMission_New.Values.SelectMany(mission => mission.dropItem),
        ];
}
