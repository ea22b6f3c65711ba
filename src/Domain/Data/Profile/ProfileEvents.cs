namespace GreyBastion.Domain;

/// <summary>Changes of the profile that pages and the battle react to.</summary>
public sealed class ProfileEvents
{
    private static readonly WorldLocal<ProfileEvents> current = new(static () => new ProfileEvents());

    /// <summary>Gear or an accessory was put on or taken off; true when it happened in a menu.</summary>
    public event Action<bool>? EquipmentChanged;

    /// <summary>An achievement's level was filled; the number is its progress before.</summary>
    public event Action<AchievementType, int>? AchievementFilled;

    /// <summary>Something had no room in the bags and waits in the mail.</summary>
    public event Action? SentToMail;

    /// <summary>The events of the running game.</summary>
    public static ProfileEvents Current => current.Value;

    internal void RaiseEquipmentChanged(bool fromMenu) => EquipmentChanged?.Invoke(fromMenu);

    internal void RaiseSentToMail() => SentToMail?.Invoke();

    internal void RaiseAchievementFilled(AchievementType type, int before) => AchievementFilled?.Invoke(type, before);
}
