namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>The experience that an enemy of a level is worth.</summary>
    public static int CalEnemyExp(int level) => Rounding.Up(Rounding.Power(1.055f, Math.Max(1, level) - 1) * 8);

    /// <summary>The experience that a warrior needs to pass a level.</summary>
    public static int CalNextExp(int level)
    {
        level = Math.Max(1, level);
        var steepness = level switch
        {
            < 30 => 1.15f,
            < 40 => 1.2f,
            < 50 => 1.25f,
            _ => 1.3f,
        };
        float enemy = CalEnemyExp(level);
        return Rounding.Up(5 * enemy + 100 + Rounding.Power(level - 1, Math.Min(steepness, 0.1f * level + 1.02f)) * enemy);
    }
}
