namespace GreyBastion.Domain;

/// <content>Curves for the stats of bosses. In the game a table holds them: <see cref="StaticBossData"/>.</content>
public static partial class FormulaManager
{
    /// <summary>A boss's health on a floor.</summary>
    public static int CalculateBossHp(int floor) => Rounding.Down(Rounding.Power(15 * floor, 2.05f) + 300);

    /// <summary>A boss's attack on a floor.</summary>
    public static int CalculateBossAttack(int floor) => Rounding.Down(Rounding.Power(15 * floor, 1.2f) + 10);

    /// <summary>A boss's defence on a floor.</summary>
    public static int CalculateBossDefense(int floor) => Rounding.Down(Rounding.Power(2 * floor, 1.5f) + 5);

    /// <summary>The level of a co-op boss at a difficulty.</summary>
    public static int CalculateCoopBossLevelByDifficulty(int difficulty, int level) => 10 * (difficulty - 1) + level;

    /// <summary>The health of a co-op boss at a difficulty.</summary>
    public static int CalculateCoopBossHpByDifficulty(int difficulty, int hp) => Raise(hp, difficulty, 2.5f);

    /// <summary>The attack of a co-op boss at a difficulty.</summary>
    public static int CalculateCoopBossAttackByDifficulty(int difficulty, int attack) => Raise(attack, difficulty, 0.25f);

    /// <summary>The defence of a co-op boss at a difficulty.</summary>
    public static int CalculateCoopBossDefenseByDifficulty(int difficulty, int defense) => Raise(defense, difficulty, 0.2f);

    private static int Raise(float amount, int difficulty, float perStep) => Rounding.Nearest(amount * difficulty * perStep + amount);
}
