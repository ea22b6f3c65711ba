namespace GreyBastion.Fight;

/// <summary>What killed enemies leave behind: experience, coins and items.</summary>
internal static class KillRewards
{
    private const int ExperienceOrbs = 3;

    /// <summary>Drops an enemy's rewards. Only kills by the player or without an attacker are rewarded.</summary>
    public static void OnEnemyKilled(in Hit hit)
    {
        var (target, attacker) = (hit.Target, hit.Attacker);
        var battle = BattleManager.instance;
        if (attacker != null && !attacker.IsPlayer || hit.IsSelfDestruct)
            return;
        if (attacker == null && BattleManager.IsPlayedAlone)
            attacker = battle?.player;
        if (battle == null || attacker == null || !BattleManager.IsDropItemMissionMode || BattleBase.instance is not { } mission)
            return;
        GiveExperience(battle, mission, target, attacker);
        BattleBase.highestCoinBonus = MathF.Max(BattleBase.highestCoinBonus, attacker.Stats.coinBonus);
        var coins = FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(
            target.roleType,
            target.warrior?.warriorLv ?? 1,
            attacker.Stats.coinBonus
        );
        if (coins > 0)
            DropCoins(battle, target, coins);
        if (mission.questType != QuestType.Intro)
            battle.DropItem(
                target.Owner.Position,
                target.roleType,
                target.roleType == RoleType.Enemy_Zombie && battle.missionId is not (101403 or 111403) ? target.zombieType : ZombieType.None
            );
    }

    private static void GiveExperience(BattleManager battle, BattleBase mission, DetectorHandler target, DetectorHandler attacker)
    {
        var experience = FormulaManager.CalculateExperienceByKilledEnemy(
            battle.Mission,
            target.roleType,
            target.warrior?.warriorLv ?? 1,
            attacker.warrior?.warriorLv ?? 1,
            target.zombieType,
            target.id,
            mission.questType,
            attacker.Stats.expBonus
        );
        if (experience <= 0)
            return;
        mission.AddRewardExp(experience);
        for (var soul = 0; soul < ExperienceOrbs; soul++)
            RewardItemController.Send(target.Owner.Position, GameValueType.Experience, soul == 0 ? experience : 0, soul == 0 ? 0.9f : 1);
    }

    /// <summary>Drops coins; bosses drop many more.</summary>
    private static void DropCoins(BattleManager battle, DetectorHandler target, int worth)
    {
        if (MapManager.IsInStreet)
            return;
        var random = SeededRandom.Shared;
        var (coins, pieces, range) = target.roleType switch
        {
            RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor => (worth * random.Range(19f, 21f), random.Range(18, 21), 5),
            RoleType.Enemy_Zombie => (worth, 1, 1),
            RoleType.Enemy_MiniBoss => (worth * random.Range(2, 3.5f), random.Range(5, 10), 3),
            _ => (worth * random.Range(1f, 2f), random.Range(1, 3), 1f),
        };
        battle.DropCoin(coins, target.Owner.Position, range, pieces);
    }
}
