namespace GreyBastion.Game;

/// <summary>The names, places and effects of the four shops that can be upgraded and must be defended.</summary>
internal static class BaseShops
{
    private static readonly (BasementSpot Spot, int[] Effects)[] rows =
    [
        (BasementSpot.Info, [HomeBaseTexts.InfoEffect]),
        (BasementSpot.Dealer, [HomeBaseTexts.JewelryTime, HomeBaseTexts.JewelryCost]),
        (BasementSpot.Weapons, [HomeBaseTexts.WeaponTime, HomeBaseTexts.WeaponCost]),
        (BasementSpot.Guide, []),
    ];

    public static IReadOnlyList<BasementShopEnum> All { get; } = Enum.GetValues<BasementShopEnum>();

    public static Text NameOf(BasementShopEnum shop) => HomeBaseTexts.FirstShop + (int)shop;

    public static BasementSpot SpotOf(BasementShopEnum shop) => rows[(int)shop].Spot;

    /// <summary>The name and the value of each effect that a shop has at a level.</summary>
    public static IEnumerable<(Text Name, string Value)> Effects(BasementShopEnum shop, BasementLevelData level) =>
        rows[(int)shop].Effects.Zip([level.effect1, level.effect2], static (name, value) => ((Text)name, $"-{value:0.##}%"));
}
