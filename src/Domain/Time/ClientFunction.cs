namespace GreyBastion.Domain;

/// <summary>The server time that timed offers use.</summary>
public static class ClientFunction
{
    /// <summary>The device's UTC time plus the server's hour offset.</summary>
    public static DateTime ServerTime => Clock.UtcNow.AddHours(SaveDataManager.GetProfile().systemSettings.timeDelta);
}
