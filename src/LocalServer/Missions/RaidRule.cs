using System.Globalization;

namespace GreyBastion.LocalServer;

/// <summary>A raid pays about what playing the mission would.</summary>
internal static class RaidRule
{
    private const int Drops = 3,
        AssumedKills = 10,
        CardChance = 25;

    [Rule(ActionType.RaidMission)]
    private static Reply Raid(Request request)
    {
        var (id, profile) = (request.Numbers()[0], request.Profile);
        if (
            StaticMapMissionData.GetMissionById(id) is not { } mission
            || StaticMissionLoot.missionLootMap.GetValueOrDefault(id) is not { } row
            || StaticEnemyData.GetEnemyByMissionId(MissionRules.Raised(profile, id)) is not { } enemy
        )
            return Refusal.Failed;
        var battles = profile.userMissionBattleTimes.GetValueOrDefault(id)?.battleTimes ?? 0;
        var ticket = Cost.Item(MissionRules.RaidTicket, 1);
        var energy = MissionRules.EnergyOf(mission);
        if (profile.userMissionData.GetValueOrDefault(id) < MissionRules.ThreeStars)
            return new Refusal(RequestTexts.RaidNeedsThreeStars);
        if (battles >= mission.battleTimes)
            return new Refusal(RequestTexts.NoBattlesLeft);
        if (ticket.Shortfall(profile) > 0)
            return new Refusal(RequestTexts.RaidNeedsTicket);
        if (Payment.Take(profile, [ticket, energy], newItems: Drops) is { } refusal)
            return refusal;

        var (coin, xp) = RaidMissionHelper.GetMissionCoinAndXP(MissionRules.Raised(profile, mission));
        coin += AssumedKills * FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Normal, enemy.level, coinBonus: 0);
        xp +=
            AssumedKills
            * FormulaManager.CalculateExperienceByKilledEnemy(
                mission,
                RoleType.Enemy_Normal,
                enemy.level,
                request.Warrior.warriorLv,
                ZombieType.None,
                enemy.id,
                mission.missionType,
                expBonus: 0
            );
        profile.userExp += xp;
        GameUpgradeCenter.ApplyLevelUps(profile, request.Warrior, null);
        return Reply.With(
            new MessageMissionEnd
            {
                status = "OK",
                missionId = id,
                addCoin = coin,
                addExp = xp,
                warriorLv = request.Warrior.warriorLv,
                warriorExp = (int)profile.userExp,
                userSoul = (int)profile.userSoul,
                score = profile.playerEnergy,
                threeStarReward = profile.lastEnergyRechargeTime.ToString(CultureInfo.InvariantCulture),
                battleTimes = battles + 1,
                loot = [.. Loot(row, MissionLoot.DropLevelFor(profile, id))],
                cardLong = MissionItemGenerator.DropsCards && SeededRandom.Shared.Range(0, 100) < CardChance ? [row.dropCard] : [],
            }
        );
    }

    private static IEnumerable<GameItem> Loot(MissionLoot row, int level)
    {
        int[] pool = [row.mainLoot, row.dropLoot1, row.dropLoot2, row.other3on1Item1, row.other3on1Item2];
        var itemIds = pool.Where(id => StaticWeaponData.instance.GetItemById(id) != null).ToArray();
        for (var i = 0; i < Drops; i++)
        {
            var item = StaticWeaponData.instance.CloneItem(itemIds[SeededRandom.Shared.Range(0, itemIds.Length)])!;
            if (item.IsGear)
                item.setItemMainLevel(level);
            item.carryNumber = MissionRules.NumberOfMaterial(item);
            yield return MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true);
        }
    }
}
