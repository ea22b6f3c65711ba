namespace GreyBastion.Game;

/// <summary>A device's service for notifications that appear while the game is closed.</summary>
public interface INotificationService
{
    /// <summary>Registers a channel of high importance; registering it again changes nothing.</summary>
    void RegisterChannel(string id, string name, string description);

    /// <summary>Schedules a notification and returns its id.</summary>
    int Schedule(LocalNotification notification);

    /// <summary>Cancels a notification, if it is still pending.</summary>
    void Cancel(int id);
}
