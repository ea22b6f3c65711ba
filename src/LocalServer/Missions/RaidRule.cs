using System.Globalization;

namespace GreyBastion.LocalServer;

/// <summary>A raid pays about what playing the mission would.</summary>
internal static class RaidRule
{
    private const int Drops = 3,
        AssumedKills = 8,
        CardChance = 25;

    public static MessageMissionEnd Answer(GameAction request)
    {
        var id = int.Parse(((string?)((GameActionWithData)request).data)!.Split('#')[0], CultureInfo.InvariantCulture);
        var profile = SaveDataManager.GetProfile();
        if (
            StaticMapMissionData.GetMissionById(id) is not { } mission
            || StaticMissionLoot.missionLootMap.GetValueOrDefault(id) is not { } row
        )
            return new() { status = "NO MISSION" };
        var battles = profile.userMissionBattleTimes.GetValueOrDefault(id)?.battleTimes ?? 0;
        var cost = ServerCommon.EnergyCostOfMission(mission.missionType, mission.floorId);
        if (
            profile.userMissionData.GetValueOrDefault(id) < MissionRules.ThreeStars
            || battles >= mission.battleTimes
            || profile.playerEnergy < cost
            || InventoryDataManager.GetNumberOfRequireItem(MissionRules.RaidTicket) < 1
        )
            return new() { status = "REFUSED" };

        var (coin, xp) = RaidMissionHelper.GetMissionCoinAndXP(mission);
        coin += AssumedKills * FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission);
        xp += AssumedKills * FormulaManagerNew.CalculateExperienceByKilledEnemy(id, profile);
        return new()
        {
            status = "OK",
            missionId = id,
            addCoin = coin,
            addExp = xp,
            warriorLv = profile.userWarriorMap[1].warriorLv,
            warriorExp = (int)profile.userExp + xp,
            userSoul = (int)profile.userSoul,
            score = profile.playerEnergy - cost,
            threeStarReward = profile.lastEnergyRechargeTime.ToString(CultureInfo.InvariantCulture),
            battleTimes = battles + 1,
            loot = [.. Loot(row, id)],
            cardLong = row.dropCard > 0 && SeededRandom.Shared.Range(0, 100) < CardChance ? [row.dropCard] : [],
        };
    }

    private static IEnumerable<GameItem> Loot(MissionLoot row, int missionId)
    {
        int[] pool = [row.mainLoot, row.dropLoot1, row.dropLoot2, row.other3on1Item1, row.other3on1Item2];
        var itemIds = pool.Where(id => StaticWeaponData.instance.GetItemById(id) != null).ToArray();
        for (var i = 0; i < Drops; i++)
        {
            var item = StaticWeaponData.instance.CloneItem(itemIds[SeededRandom.Shared.Range(0, itemIds.Length)])!;
            item.setItemMainLevel(MissionLoot.ReturnDropItemLevel(missionId));
            item.carryNumber = MissionRules.NumberOfMaterial(item);
            yield return MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true);
        }
    }
}
