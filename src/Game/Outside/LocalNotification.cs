namespace GreyBastion.Game;

/// <summary>A notification and when it appears.</summary>
public sealed record LocalNotification(
    string Channel,
    string Title,
    string Text,
    string LargeIcon,
    string SmallIcon,
    DateTimeOffset FireTime
);
