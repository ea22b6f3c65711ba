namespace GreyBastion.Game;

/// <summary>Kill rewards.</summary>
public partial class DetectorHandler
{
    private const int ExperienceOrbs = 3;

    /// <summary>Drops experience, coins and items. Only kills by the player or without an attacker are rewarded.</summary>
    public void DropItem(DetectorHandler? attacker)
    {
        var battle = BattleManager.instance;
        if (
            attacker != null && !attacker.IsPlayer
            || attacker == null && zombieType == ZombieType.Boomer && roleType == RoleType.Enemy_Zombie
        )
            return;
        if (attacker == null && BattleManager.IsPlayedAlone)
            attacker = battle?.player;
        if (battle == null || attacker == null || !BattleManager.IsDropItemMissionMode || BattleBase.instance is not { } mission)
            return;
        GiveExperience(battle, mission, attacker);
        var coins = FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(roleType, warrior?.warriorLv ?? 1, attacker.coinBonus);
        if (coins > 0)
            DropCoins(battle, coins);
        if (mission.questType != QuestType.Intro)
            battle.DropItem(
                Owner.Position,
                roleType,
                roleType == RoleType.Enemy_Zombie && battle.missionId is not (101403 or 111403) ? zombieType : ZombieType.None
            );
    }

    private void GiveExperience(BattleManager battle, BattleBase mission, DetectorHandler attacker)
    {
        var experience = FormulaManager.CalculateExperienceByKilledEnemy(
            battle.Mission,
            roleType,
            warrior?.warriorLv ?? 1,
            attacker.warrior?.warriorLv ?? 1,
            zombieType,
            id,
            mission.questType,
            attacker.expBonus
        );
        if (experience <= 0)
            return;
        mission.AddRewardExp(experience);
        for (var soul = 0; soul < ExperienceOrbs; soul++)
            RewardItemController.Send(Owner.Position, GameValueType.Experience, soul == 0 ? experience : 0, soul == 0 ? 0.9f : 1);
    }

    /// <summary>Drops coins; bosses drop many more.</summary>
    private void DropCoins(BattleManager battle, int worth)
    {
        if (IntroManager.IsRunningIntro)
            return;
        var random = SeededRandom.Shared;
        var (coins, pieces, range) = roleType switch
        {
            RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor => (worth * random.Range(19f, 21f), random.Range(18, 21), 5),
            RoleType.Enemy_Zombie => (worth, 1, 1),
            RoleType.Enemy_MiniBoss => (worth * random.Range(2, 3.5f), random.Range(5, 10), 3),
            _ => (worth * random.Range(1f, 2f), random.Range(1, 3), 1f),
        };
        battle.DropCoin(coins, Owner.Position, range, pieces);
    }
}
