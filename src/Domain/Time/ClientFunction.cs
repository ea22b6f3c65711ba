namespace GreyBastion.Domain;

/// <summary>The time that offers set by a server follow.</summary>
public static class ClientFunction
{
    /// <summary>This device's time in UTC, moved by the hours that the player's server gave.</summary>
    public static DateTime ServerTime => DateTime.UtcNow.AddHours(SaveDataManager.GetProfile().systemSettings.timeDelta);
}
