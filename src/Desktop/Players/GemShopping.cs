namespace GreyBastion.Desktop;

/// <summary>Spends gems on the limited shop's gear, the cheapest way to keep up with the warrior's level.</summary>
internal static class GemShopping
{
    /// <summary>How much power a gem must buy.</summary>
    private const float PowerPerGem = 0.5f;

    /// <summary>With so many gems, and nothing worth them in stock, an ad is watched for new stock.</summary>
    private const int GemsForRefresh = 40;

    /// <summary>Below this level gear is outgrown too soon.</summary>
    private const int FirstLevel = 10;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Buys the best piece or has the stock changed. Requests are only sent.</summary>
    public static void Buy()
    {
        if (LimitedStock.Refreshes(Profile) == LimitedStock.NotDrawn || Warrior.warriorLv < FirstLevel)
            return;
        var best = LimitedStock
            .Draw(Warrior)
            .Index()
            .Where(static offer => !Warrior.iapShopPurchasedBit.ContainBit(offer.Index + 1) && offer.Item.price <= Profile.userGem)
            .Select(static offer => (Box: offer.Index + 1, Value: GainOf(offer.Item.Item) / offer.Item.price))
            .DefaultIfEmpty()
            .MaxBy(static offer => offer.Value);
        if (best.Value > PowerPerGem)
            InGameShopPurchase.SendRequest_GemPurchaseLimitBonusItem(best.Box);
        else if (Profile.userGem >= GemsForRefresh && LimitedStock.Refreshes(Profile) < LimitedStock.MaxRefreshes)
            InGameShopPurchase.SendRequest_RefreshLimitPurchaseList(isFree: true);
    }

    /// <summary>The power that a piece would add. The bot fights hand to hand, so guns add none.</summary>
    private static float GainOf(GameItem item) =>
        item is GameWeapon { weaponType: WeaponType.Gun or WeaponType.TwoHandRifle }
            ? 0
            : QP_WarriorHelper.SheetWith(Warrior, item is GameEquip gear ? new(gear.equipType) : GearSlot.Weapons[0], item).power
                - QP_WarriorHelper.SheetOf(Warrior).power;
}
