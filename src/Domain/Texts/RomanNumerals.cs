namespace GreyBastion.Domain;

/// <summary>Roman numerals for session names.</summary>
internal static class RomanNumerals
{
    private static readonly string[] numerals =
    [
        "I",
        "II",
        "III",
        "IV",
        "V",
        "VI",
        "VII",
        "VIII",
        "IX",
        "X",
        "XI",
        "XII",
        "XIII",
        "XIV",
        "XV",
    ];

    /// <summary>From I to XV; plain digits above.</summary>
    public static string Of(int number) => number > numerals.Length ? $"{number}" : numerals[Math.Max(number, 1) - 1];
}
