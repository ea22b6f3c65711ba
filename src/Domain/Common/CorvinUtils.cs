namespace GreyBastion.Domain;

/// <summary>The player's countdown store (timestamps and counters by <see cref="VL_CountItem"/>) and VIP status.</summary>
public static partial class CorvinUtils
{
    private static Dictionary<int, long> Store => SaveDataManager.GetProfile().userCountDown;

    /// <summary>A stored value; 0 for a key that was never set.</summary>
    public static long GetCountDownValue(int key) => Store.GetValueOrDefault(key);

    /// <inheritdoc cref="GetCountDownValue(int)"/>
    public static long GetCountDownValue(VL_CountItem key) => GetCountDownValue((int)key);

    /// <summary>Stores a value. The caller requests the save.</summary>
    public static void SetCountDownValue(int key, long value) => Store[key] = value;

    /// <inheritdoc cref="SetCountDownValue(int, long)"/>
    public static void SetCountDownValue(VL_CountItem key, long value) => SetCountDownValue((int)key, value);

    /// <summary>Whether the player's VIP card is active.</summary>
    public static bool CheckVipCar() => CheckVipCar(SaveDataManager.GetProfile());

    /// <summary>Whether a profile's VIP card is active: 31 days from its purchase.</summary>
    public static bool CheckVipCar(UserProfile profile) =>
        profile.iapShop_MonthCard.Find(card => card.listID == MonthCards.VipCard) is { } card
        && VL_TimeUtils.Now < new DateTime(card.purchaseTime).AddDays(31);
}
