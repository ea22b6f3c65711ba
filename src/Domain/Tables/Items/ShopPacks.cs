namespace GreyBastion.Domain;

/// <summary>The packs of the in-game shop.</summary>
public static class ShopPacks
{
    private static readonly Dictionary<int, ShopInformation> packs = Sheet
        .Read(ShopPackRows.Sheet)
        .ToDictionary(
            static row => row.Key,
            static row => new ShopInformation(row["price"], row.Named<CurrencyType>("currency"), row["item"], row["amount"])
        );

    public static IReadOnlyCollection<ShopInformation> All => packs.Values;

    /// <summary>A pack by id; null for an unknown id.</summary>
    public static ShopInformation? GetTargetShopInfo(int packIndex) => packs.GetValueOrDefault(packIndex);
}
