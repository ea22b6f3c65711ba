namespace GreyBastion.Domain;

/// <summary>Settings that a server gives.</summary>
public sealed class SystemSettings
{
    /// <summary>Hours from UTC to the server's time.</summary>
    public int timeDelta;

    public long chatSettings;
}
