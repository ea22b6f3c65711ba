namespace GreyBastion.Ui;

/// <summary>How long a message must stay for a slow reader.</summary>
public static class ReadingTime
{
    private const float ToNotice = 1,
        PerWord = 0.45f;

    /// <summary>Seconds for a message, but at least as many as it has by design.</summary>
    public static float Of(string message, float atLeast) =>
        MathF.Max(atLeast, ToNotice + PerWord * message.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Length);
}
