/*
 * Works out, mission by mission, what a player earns and can afford, and returns it as
 * comma-separated rows. CollectGoldPerMission carries a coin balance through the missions in
 * Sandbox.Run and takes potion levels from it. Upgrade and skill costs are only shown beside the
 * balance and never deducted; the skill total comes from GetTotalCost, which adds up the first
 * entries of the fixed unlock order. ExpAndLv stands apart and turns an amount of experience into
 * a level.
 */
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Domain;

/// <summary>Sets the coins that the tower pays against what potions, upgrades and skills cost.</summary>
public static class Tool_Balancing_Econ
{
    /// <summary>
    /// The names match the values passed to Sandbox.Row by position; "balance" is the sum before a
    /// potion level is bought, "balance after" the one that the next mission starts with.
    /// </summary>
    internal const string Columns =
        "mission,kill coins,mission coins,balance,potion cost,balance after,potion level,upgrade cost,unlock total";

    /// <summary>
    /// Tool_Balancing has its own constant for the kills in a mission, so a change here doesn't
    /// reach its experience and drops.
    /// </summary>
    private const int Kills = 15;

    /// <summary>The order in which a typical player buys combat skill levels.</summary>
    private static readonly (SkillTreeType Skill, int Level)[] unlocks =
    [
        (Skill_Grenade, 2),
        (Skill_Grenade, 3),
        (Skill_RunAndKick, 1),
        (Skill_Poison, 1),
        (Skill_Molotov, 1),
        (Skill_RunAndKick, 2),
        (Skill_Poison, 2),
        (Skill_Molotov, 2),
        (Skill_Grenade, 4),
        (Skill_BackStabRangeUp, 1),
        (Skill_BackStabRangeUp, 2),
        (Skill_CounterAttack, 1),
        (Skill_CounterAttack, 2),
        (Skill_Combo5, 1),
        (Skill_Grenade, 5),
        (Skill_SuperShotGun, 1),
        (Skill_TotalShield, 1),
        (Skill_IceBomb, 1),
        (Skill_IceBomb, 2),
        (Skill_FireBombo, 1),
        (Skill_FireBombo, 2),
        (Skill_FireBombo, 3),
        (Skill_ThunderBomb, 1),
        (Skill_OilTank, 1),
        (Skill_DefUp, 1),
        (Skill_AttackUp, 1),
        (Skill_DefUp, 2),
        (Skill_DefUp, 3),
        (Skill_RunAndKick, 3),
        (Skill_Poison, 3),
        (Skill_FireBombo, 4),
        (Skill_FireBombo, 5),
        (Skill_Grenade, 6),
        (Skill_Molotov, 3),
        (Skill_Molotov, 4),
        (Skill_ThunderBomb, 2),
        (Skill_BackStabRangeUp, 3),
        (Skill_BackStabRangeUp, 4),
        (Skill_TotalShield, 2),
        (Skill_OilTank, 2),
        (Skill_OilTank, 3),
        (Skill_OilTank, 4),
    ];

    /// <summary>The cost of the first skill levels bought.</summary>
    public static int GetTotalCost(int limit) =>
        unlocks.Take(limit).Sum(static step => QP_CombatTreeRule.DetermineUnlockCost(step.Skill, step.Level).Amount);

    /// <summary>The level that some experience reaches from level 1, and how much of it that takes.</summary>
    public static (int Level, int Used) ExpAndLv(int experience)
    {
        // Counts up from level 1 and adds the cost of each level left behind. If levels 1 and 2
        // cost 100 and 150, then 260 experience gives level 3 with 250 used. The comparison is
        // strict, so exactly 100 gives level 1 with 0 used.
        var (level, used) = (1, 0);
        while (experience - used > CommonUtil.CalNextExp(level))
            used += CommonUtil.CalNextExp(level++);
        return (level, used);
    }

    /// <summary>A row for each of the 75 missions; a potion level is bought whenever it is affordable.</summary>
    public static List<string> CollectGoldPerMission() =>
        Sandbox.Run(static _ =>
        {
            var (rows, balance, bought) = (new List<string>(), 0, 0);
            foreach (var mission in Sandbox.Missions)
            {
                // The mission's place in the whole tower, from 1 to 75, which also serves as the
                // level for upgrade costs and as the number of skill levels bought.
                var position = rows.Count + 1;
                var killCoins = Kills * FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Normal, position, 0);
                var missionCoins = RaidMissionHelper.GetMissionCoinAndXP(mission).Coin;
                // The coins are added before the balance is copied, so "before" includes this
                // mission's pay. The number of levels bought is the index of the next price, so
                // the price table needs an entry for every index reached, at most 74.
                var (before, potion) = (balance += killCoins + missionCoins, EquipGrowth.PotionCostByLevel[bought]);
                // At most one level is bought per mission, and the rest is carried on: a balance
                // of 800 and a price of 700 leave 100, even if that would pay for more.
                if (balance >= potion)
                    (balance, bought) = (balance - potion, bought + 1);
                // The potion level shown starts at 1 with nothing bought. The unlock total stops
                // growing at mission 42, because the list has 42 entries and Take returns no more
                // than there are.
                rows.Add(
                    Sandbox.Row(
                        mission.missionId,
                        killCoins,
                        missionCoins,
                        before,
                        potion,
                        balance,
                        bought + 1,
                        GearLevels.UpgradeCoinCost(RarityType.Uncommon, position),
                        GetTotalCost(position)
                    )
                );
            }
            return rows;
        });
}
