namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>How many enemies may attack at the same time.</summary>
    public static int getLimitedNumberOfEnemyAttackByFloor(int floor) => 1;

    /// <summary>A boss's health on a floor.</summary>
    public static int CalculateBossHp(int floor) => Rounding.Down(Rounding.Power(15 * floor, 2.05f) + 300);

    /// <summary>A boss's attack on a floor.</summary>
    public static int CalculateBossAttack(int floor) => Rounding.Down(Rounding.Power(15 * floor, 1.2f) + 10);

    /// <summary>A boss's defence on a floor.</summary>
    public static int CalculateBossDefense(int floor) => Rounding.Down(Rounding.Power(2 * floor, 1.5f) + 5);

    /// <summary>The level of a co-op boss.</summary>
    public static int CalculateCoopBossLevelByDifficulty(int difficulty, int level) => 10 * (difficulty - 1) + level;

    /// <summary>The health of a co-op boss.</summary>
    public static int CalculateCoopBossHpByDifficulty(int difficulty, int hp) => Rounding.Nearest(hp * difficulty * 2.5f + hp);

    /// <summary>The attack of a co-op boss.</summary>
    public static int CalculateCoopBossAttackByDifficulty(int difficulty, int attack) =>
        Rounding.Nearest(attack * difficulty * 0.25f + attack);

    /// <summary>The defence of a co-op boss.</summary>
    public static int CalculateCoopBossDefenseByDifficulty(int difficulty, int defence) =>
        Rounding.Nearest(defence * difficulty * 0.2f + defence);
}
