using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>Characters that are not allowed in a player name.</summary>
    private static readonly SearchValues<char> forbiddenCharacters = SearchValues.Create("@#$^*()!&[]%~`\\/?|{}:;<>',");

    /// <summary>Whether a name contains a banned word, other than by chance.</summary>
    public static bool CheckHasBadWords(string name)
    {
        var suspicious = Harmless().Replace(name, " ");
        return StaticBadWordsData.badWordsMap.Any(word => suspicious.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Parts that hold a banned word by chance, as in Nightwatch, Yamashita, Harshit, Hammerdark and Siriporn.</summary>
    [GeneratedRegex(
        "twat(ch|er)|[aeiou]shita|[ty]oshit|harshit|[ai]kshit|mmerda|therapist|(siri|supa|jira|som)porn|porn(chai|thip)",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex Harmless();

    /// <summary>Whether a name contains a forbidden character, or one that can't be seen or runs from right to left.</summary>
    public static bool CheckPlayerNameHaveSymbol(string name) =>
        name.AsSpan().ContainsAny(forbiddenCharacters)
        || name.EnumerateRunes().Any(static letter => IsHidden(letter) || IsRightToLeft(letter));

    /// <summary>Whether a character can't be seen, or steers the text around it.</summary>
    public static bool IsHidden(Rune letter) =>
        letter.Value != ' '
        && (
            Rune.GetUnicodeCategory(letter)
                is UnicodeCategory.Control
                    or UnicodeCategory.Format
                    or UnicodeCategory.Surrogate
                    or UnicodeCategory.PrivateUse
                    or UnicodeCategory.OtherNotAssigned
                    or UnicodeCategory.SpaceSeparator
                    or UnicodeCategory.LineSeparator
                    or UnicodeCategory.ParagraphSeparator
            // Letters and marks without a shape: fillers, an empty Braille cell, and variation selectors.
            || letter.Value
                is 0x034F
                    or 0x115F
                    or 0x1160
                    or 0x17B4
                    or 0x17B5
                    or (>= 0x180B and <= 0x180F)
                    or 0x2800
                    or 0x3164
                    or (>= 0xFE00 and <= 0xFE0F)
                    or 0xFFA0
                    or (>= 0xE0100 and <= 0xE01EF)
        );

    /// <summary>Whether a letter belongs to a script such as Arabic, which the game can't lay out.</summary>
    public static bool IsRightToLeft(Rune letter) =>
        letter.Value
            is (>= 0x0590 and <= 0x08FF)
                or (>= 0xFB1D and <= 0xFDFF)
                or (>= 0xFE70 and <= 0xFEFC)
                or (>= 0x10800 and <= 0x10FFF)
                or (>= 0x1E800 and <= 0x1EFFF);

    /// <summary>A player's name, or the placeholder when it is empty.</summary>
    public static string GetPlayerName(string? name) =>
        string.IsNullOrWhiteSpace(name) ? GameLanguageManager.GetStringById(CommonTexts.DefaultPlayerName) : name;

    /// <summary>A country's name in words.</summary>
    public static string NameOf(Country country) => WordBreak().Replace($"{country}", " ");

    /// <summary>The name of a game server in the login list; empty for an unknown index.</summary>
    public static string ReturnServerNameWithIndex(int index)
    {
        int[] loginTextIds = [116, 117, 118, 123, 115];
        return GameLanguageManager.Find("Login", loginTextIds.ElementAtOrDefault(index)) ?? "";
    }

    [GeneratedRegex("(?<=[a-z])(?=(of)?[A-Z])")]
    private static partial Regex WordBreak();
}
