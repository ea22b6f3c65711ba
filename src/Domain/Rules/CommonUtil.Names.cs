namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    private const int NoName = 1048;

    /// <summary>Signs that a player's name must not hold.</summary>
    private const string ForbiddenSigns = "@#$^*()!&[]%~`\\/?|{}:;<>',";

    /// <summary>Whether a name holds a word that nobody should have to read.</summary>
    public static bool CheckHasBadWords(string name) =>
        StaticBadWordsData.badWordsMap.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether a name holds a sign that names must not hold.</summary>
    public static bool CheckPlayerNameHaveSymbol(string name) => name.AsSpan().ContainsAny(ForbiddenSigns);

    /// <summary>A player's name, or the one for players without.</summary>
    public static string GetPlayerName(string? name) => string.IsNullOrWhiteSpace(name) ? GameLanguageManager.GetStringById(NoName) : name;
}
