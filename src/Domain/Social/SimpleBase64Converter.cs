namespace GreyBastion.Domain;

/// <summary>Writes a game id as an invitation code, the least significant digit first.</summary>
public static class SimpleBase64Converter
{
    /// <summary>The code of an id; <see cref="CommonFunctions.Base64GameIdToLong"/> reads it.</summary>
    public static string ReturnBase64String(long gameId)
    {
        const string digits = CommonFunctions.IdDigits;
        return gameId < 0
            ? "Null"
            : digits[(int)(gameId % digits.Length)] + (gameId < digits.Length ? "" : ReturnBase64String(gameId / digits.Length));
    }

    /// <summary>The id in a typed code; null when it is too short, or is not how any id is written.</summary>
    public static long? ReadInvitationCode(string typed)
    {
        const int minLength = 10;
        var code = typed.Trim();
        var gameId = CommonFunctions.Base64GameIdToLong(code);
        return code.Length >= minLength && ReturnBase64String(gameId) == code ? gameId : null;
    }
}
