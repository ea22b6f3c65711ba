namespace GreyBastion.Game;

/// <summary>The VIP card.</summary>
public static class CorvinUtils
{
    /// <summary>The month card that makes a player VIP.</summary>
    private const int VipCard = 17005;

    /// <summary>Whether a player's VIP card runs: 31 days from its purchase, by this device's clock.</summary>
    public static bool CheckVipCar(UserProfile profile) =>
        profile.iapShop_MonthCard.Find(card => card.listID == VipCard) is { } card
        && DateTime.UtcNow < new DateTime(card.purchaseTime).AddDays(31);
}
