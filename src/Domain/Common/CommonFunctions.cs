using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>Number parsing and formatting.</summary>
public static partial class CommonFunctions
{
    internal const string IdDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+-";

    /// <summary>Parses an integer; 0 for invalid text.</summary>
    public static int ParseIntString2Value(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>Parses a float; 0 for invalid text.</summary>
    public static float ParseFloatString2Value(string? text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>Decodes a friend code into a player id. Invalid characters count as 0.</summary>
    public static long Base64GameIdToLong(string code)
    {
        var id = 0L;
        for (var i = code.Length - 1; i >= 0; i--)
            id = id * IdDigits.Length + Math.Max(0, IdDigits.IndexOf(code[i]));
        return id;
    }
}
