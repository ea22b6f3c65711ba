namespace GreyBastion.Game;

/// <summary>The red dots of the limited shop's menu.</summary>
public static class ShopAlertItems
{
    /// <summary>The preferences, shared by all players of the device, with a bit for each entry that wasn't looked at yet.</summary>
    public const string BIT_GEM = "bit_gem",
        BIT_COIN = "bit_coin",
        BIT_STYLE = "bit_style";

    private const int AllNew = 63;

    /// <summary>Whether the limited shop's free box waits.</summary>
    public static bool HasFreeBox() =>
        LimitedStock.Refreshes(SaveDataManager.GetProfile()) == LimitedStock.NotDrawn
        || !StaticHelper.GetCurrentWarrior().iapShopPurchasedBit.ContainBit(0);

    /// <summary>Whether a level pack has a reward to claim.</summary>
    public static bool HasLevelGift() => LevelPack.All.Any(static pack => pack.WhyNoClaim(SaveDataManager.GetProfile()) == null);

    /// <summary>Whether a gem card has a gift to claim.</summary>
    public static bool HasCardGift() => ShopMonthCardList.All.Any(static card => card.WhyNoClaim(SaveDataManager.GetProfile()) == null);

    /// <summary>Whether anything in the menu can be claimed.</summary>
    public static bool HasGift() => HasFreeBox() || HasLevelGift() || HasCardGift();

    /// <summary>The entries of a category that are still new, as bits.</summary>
    public static int NewEntries(string key) => World.Current.Preferences.GetInt(key, AllNew);

    /// <summary>Notes that a category's entries were looked at.</summary>
    public static void See(string key) => World.Current.Preferences.Set(key, 0);
}
