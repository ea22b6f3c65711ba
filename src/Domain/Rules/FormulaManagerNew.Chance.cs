namespace GreyBastion.Domain;

/// <summary>What a warrior, his gear, runes, skills and cards add up to, and what a mission pays.</summary>
public static partial class FormulaManagerNew
{
    private static readonly WorldLocal<IChance> methodRandom = new(() => new Chance(Chance.Shared.Range(int.MinValue, int.MaxValue)));

    /// <summary>The one source of damage spreads, critical rolls and card chances. Tests put in rolls of their own.</summary>
    public static IChance MethodRandom
    {
        get => methodRandom.Value;
        set => methodRandom.Value = value;
    }

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="max"/>.</summary>
    public static int getNextMethodRandom(int min, int max) => MethodRandom.Range(min, max);
}
