namespace GreyBastion.Game;

/// <summary>What a kill is worth.</summary>
public partial class DetectorHandler
{
    private const int Souls = 3;

    /// <summary>Pays for his death: experience, coins and things. Only the player's kills pay, and those that nobody made.</summary>
    public void DropItem(DetectorHandler? attacker)
    {
        var battle = BattleManager.instance;
        if (attacker != null && !attacker.IsPlayer || attacker == null && zombieType == ZombieType.Boomer && roleType == RoleType.Enemy_Zombie)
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
            battle.DropItem(Owner.Position, roleType, roleType == RoleType.Enemy_Zombie && battle.missionId is not (101403 or 111403) ? zombieType : ZombieType.None);
    }

    private void GiveExperience(BattleManager battle, BattleBase mission, DetectorHandler attacker)
    {
        var experience = FormulaManager.CalculateExperienceByKilledEnemy(
            battle.Mission, roleType, warrior?.warriorLv ?? 1, attacker.warrior?.warriorLv ?? 1, zombieType, id, mission.questType, attacker.expBonus);
        if (experience <= 0)
            return;
        mission.AddRewardExp(experience);
        for (var soul = 0; soul < Souls; soul++)
            RewardItemController.Send(Owner.Position, GameValueType.Experience, soul == 0 ? experience : 0, soul == 0 ? 0.9f : 1);
    }

    /// <summary>The great ones shower coins.</summary>
    private void DropCoins(BattleManager battle, int worth)
    {
        var chance = Chance.Shared;
        var (coins, pieces, range) = roleType switch
        {
            RoleType.Enemy_Boss or RoleType.Enemy_LordOfTheFloor => (worth * chance.Range(19f, 21f), chance.Range(18, 21), 5),
            RoleType.Enemy_Zombie => (worth, 1, 1),
            RoleType.Enemy_MiniBoss => (worth * chance.Range(2, 3.5f), chance.Range(5, 10), 3),
            _ => (worth * chance.Range(1f, 2f), chance.Range(1, 3), 1f),
        };
        battle.DropCoin(coins, Owner.Position, range, pieces);
    }
}
