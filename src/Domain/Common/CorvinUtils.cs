namespace GreyBastion.Domain;

/// <summary>The countdown store of the player (moments and counters by <see cref="VL_CountItem"/>), and the VIP card.</summary>
public static class CorvinUtils
{
    /// <summary>The month card that makes a player VIP.</summary>
    private const int VipCard = 17005;

    private static Dictionary<int, long> Store => SaveDataManager.GetProfile().userCountDown;

    /// <summary>A stored value; 0 for a key that was never set.</summary>
    public static long GetCountDownValue(int key) => Store.GetValueOrDefault(key);

    /// <inheritdoc cref="GetCountDownValue(int)"/>
    public static long GetCountDownValue(VL_CountItem key) => GetCountDownValue((int)key);

    /// <summary>Keeps a value. The caller asks for the save.</summary>
    public static void SetCountDownValue(int key, long value) => Store[key] = value;

    /// <inheritdoc cref="SetCountDownValue(int, long)"/>
    public static void SetCountDownValue(VL_CountItem key, long value) => SetCountDownValue((int)key, value);

    /// <summary>Adds to a stored value.</summary>
    public static void AddCountDownValue(VL_CountItem key, long amount) => SetCountDownValue(key, GetCountDownValue(key) + amount);

    /// <summary>Whether the player's VIP card runs.</summary>
    public static bool CheckVipCar() => CheckVipCar(SaveDataManager.GetProfile());

    /// <summary>Whether a player's VIP card runs: 31 days from its purchase, by this device's clock.</summary>
    public static bool CheckVipCar(UserProfile profile) =>
        profile.iapShop_MonthCard.Find(card => card.listID == VipCard) is { } card
        && DateTime.UtcNow < new DateTime(card.purchaseTime).AddDays(31);

    /// <summary>A text in a colour given as hex digits.</summary>
    public static string ColorTheText(string text, string colour) => $"<color=#{colour}>{text}</color>";
}
