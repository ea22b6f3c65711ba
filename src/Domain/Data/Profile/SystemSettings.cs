namespace GreyBastion.Domain;

/// <summary>Settings supplied by the server.</summary>
public sealed class SystemSettings
{
    /// <summary>Hours from UTC to the server's time.</summary>
    public int timeDelta;

    public long chatSettings;
}
