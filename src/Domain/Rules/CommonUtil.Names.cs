using System.Buffers;

namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>Characters that are not allowed in a player name.</summary>
    private static readonly SearchValues<char> forbiddenCharacters = SearchValues.Create("@#$^*()!&[]%~`\\/?|{}:;<>',");

    /// <summary>Whether a name contains a banned word.</summary>
    public static bool CheckHasBadWords(string name) =>
        StaticBadWordsData.badWordsMap.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether a name contains a forbidden character.</summary>
    public static bool CheckPlayerNameHaveSymbol(string name) => name.AsSpan().ContainsAny(forbiddenCharacters);

    /// <summary>A player's name, or the placeholder when it is empty.</summary>
    public static string GetPlayerName(string? name) =>
        string.IsNullOrWhiteSpace(name) ? GameLanguageManager.GetStringById(CommonTexts.DefaultPlayerName) : name;

    /// <summary>The name of a game server in the login list; empty for an unknown index.</summary>
    public static string ReturnServerNameWithIndex(int index)
    {
        int[] loginTextIds = [116, 117, 118, 123, 115];
        return GameLanguageManager.Find("Login", loginTextIds.ElementAtOrDefault(index)) ?? "";
    }
}
