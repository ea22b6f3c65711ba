namespace GreyBastion.Domain;

/// <summary>Makes text that other players wrote safe to show.</summary>
public static class PlayerText
{
    private const int MaxNameLength = 40,
        MaxMessageLength = 500;

    /// <summary>A name without markup or hidden characters, and of bounded length.</summary>
    public static string Name(string? text) => Clean(text, MaxNameLength);

    /// <summary>The same for a chat message.</summary>
    public static string Message(string? text) => Clean(text, MaxMessageLength);

    private static string Clean(string? text, int maxLength) =>
        string.Concat((text ?? "").EnumerateRunes().Where(static rune => !CommonUtil.IsHidden(rune)).Take(maxLength))
            .Replace('<', '(')
            .Replace('>', ')');
}
