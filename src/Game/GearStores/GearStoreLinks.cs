using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the smith, the armourer and the dealer offer at their counters.</summary>
public static class GearStoreLinks
{
    /// <summary>How many free draws wait in a store.</summary>
    public static int FreeDraws(BuyShopType shop) =>
        DrawOffer
            .Of(shop)
            .Count(static offer =>
                offer.Kind == DrawKind.DailyFree
                    ? WeaponShopCenter.IsFreeDrawReady
                    : offer.IntroStepAfter(SaveDataManager.GetProfile()) != null
            );

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink DrawAtSmith() => Draw(BuyShopType.Weapon);

    [AtSpot(BasementSpot.Armour)]
    private static SpotLink DrawAtArmourer() => Draw(BuyShopType.Armour);

    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink DrawAtDealer() => Draw(BuyShopType.Accessory);

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink FuseAtSmith() => Fuse(FuseKind.Weapons);

    [AtSpot(BasementSpot.Armour)]
    private static SpotLink FuseAtArmourer() => Fuse(FuseKind.Armour);

    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink FuseAtDealer() => Fuse(FuseKind.Jewellery);

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink StarFuseAtSmith() => StarFuse(FuseKind.Weapons);

    [AtSpot(BasementSpot.Armour)]
    private static SpotLink StarFuseAtArmourer() => StarFuse(FuseKind.Armour);

    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink StarFuseAtDealer() => StarFuse(FuseKind.Jewellery);

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink CombineWeaponStones() => Combine(StaticWeaponData.WEAPONSTONE_RARITY1);

    [AtSpot(BasementSpot.Armour), AtSpot(BasementSpot.Dealer)]
    private static SpotLink CombineArmourStones() => Combine(StaticWeaponData.ARMORSTONE_RARITY1);

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink SalvageAtSmith() => Salvage(FuseKind.Weapons);

    [AtSpot(BasementSpot.Armour)]
    private static SpotLink SalvageAtArmourer() => Salvage(FuseKind.Armour);

    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink SalvageAtDealer() => Salvage(FuseKind.Jewellery);

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink SellAtSmith() => Sell(FuseKind.Weapons);

    [AtSpot(BasementSpot.Armour)]
    private static SpotLink SellAtArmourer() => Sell(FuseKind.Armour);

    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink SellAtDealer() => Sell(FuseKind.Jewellery);

    private static SpotLink Draw(BuyShopType shop) =>
        new(DrawTexts.Draw, () => new UI_WeaponBuyPanel(shop).Open()) { Icon = Icons.Gift, Badge = () => FreeDraws(shop) };

    private static SpotLink Fuse(FuseKind kind) =>
        new(ForgeTexts.Fuse, () => new QP_FuseGear(kind).Open()) { Icon = Icons.Swap, Order = 1 };

    private static SpotLink StarFuse(FuseKind kind) =>
        new(ForgeTexts.StarFuse, () => new UI_UpgradeGearStar(kind).Open())
        {
            Icon = Icons.Star,
            Order = 2,
            Badge = () => new FuseQueue(SaveDataManager.GetProfile(), kind.Queue).Ready,
            SecondsLeft = () =>
                new FuseQueue(SaveDataManager.GetProfile(), kind.Queue).Entries.Select(FuseQueue.SecondsLeft).DefaultIfEmpty().Min(),
        };

    private static SpotLink Combine(int stone) =>
        new(ForgeTexts.CombineStones, () => new UIUpgradeMaterialHandler(stone).Open()) { Icon = Icons.Increase, Order = 3 };

    private static SpotLink Salvage(FuseKind kind) =>
        new(BagTexts.Salvage, () => new SalvagePage().Open().ShowTab(kind)) { Icon = Icons.Hammer, Order = 4 };

    private static SpotLink Sell(FuseKind kind) =>
        new(BagTexts.Sell, () => new MassSellPage().Open().ShowTab(kind)) { Icon = Icons.Coin, Order = 5 };
}
