namespace GreyBastion.Domain;

/// <summary>Stat formulas for a warrior's gear, runes, skills and cards, and mission reward formulas.</summary>
public static partial class FormulaManagerNew
{
    private static readonly WorldLocal<IRandom> methodRandom = new(() =>
        new SeededRandom(SeededRandom.Shared.Range(int.MinValue, int.MaxValue))
    );

    /// <summary>The random source for damage variance, critical hits and card triggers. Tests replace it.</summary>
    public static IRandom MethodRandom
    {
        get => methodRandom.Value;
        set => methodRandom.Value = value;
    }

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="max"/>.</summary>
    public static int getNextMethodRandom(int min, int max) => MethodRandom.Range(min, max);
}
