namespace GreyBastion.Domain;

/// <summary>Writes a game id as an invitation code, the least significant digit first.</summary>
public static class SimpleBase64Converter
{
    private const int CodeLength = 10;
    private const char Zero = 'A';

    /// <summary>The code of an id; <see cref="CommonFunctions.Base64GameIdToLong"/> reads it.</summary>
    public static string ReturnBase64String(long gameId)
    {
        const string digits = CommonFunctions.IdDigits;
        return gameId < 0
            ? "Null"
            : digits[(int)(gameId % digits.Length)] + (gameId < digits.Length ? "" : ReturnBase64String(gameId / digits.Length));
    }

    /// <summary>The invitation code of an id. Zeros lengthen a short one, which nobody could redeem.</summary>
    public static string InvitationCode(long gameId) => ReturnBase64String(gameId).PadRight(CodeLength, Zero);

    /// <summary>The id in a typed code; null when it is too short, or is not how any id is written.</summary>
    public static long? ReadInvitationCode(string typed)
    {
        var code = typed.Trim();
        var gameId = CommonFunctions.Base64GameIdToLong(code);
        return code.Length >= CodeLength && InvitationCode(gameId) == code ? gameId : null;
    }
}
