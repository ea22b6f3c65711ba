namespace GreyBastion.Domain;

/// <summary>The packs of the in-game shop.</summary>
public static class ShopPacks
{
    private static readonly Dictionary<int, ShopInformation> packs = [];

    static ShopPacks()
    {
        foreach (var row in Sheet.Read(ShopPackRows.Packs))
        {
            var (name, description) = SplitAtBar(row.Text("name"));
            packs.Add(row.Key, new(row["price"], row.Named<CurrencyType>("currency"), row["item"], row["amount"], name, description));
        }
        for (var step = 1; step <= 5; step++)
        {
            packs.Add(110000 + step, new BonusPack(StaticWeaponData.GEM_ITEMID, step, CommonTexts.GemsLowerCase));
            packs.Add(110005 + step, new BonusPack(StaticWeaponData.COIN_ITEMID, 500 + 500 * step, CommonTexts.CoinsLowerCase));
        }
        var kind = 0;
        foreach (var row in Sheet.Read(ShopPackRows.Runes))
            AddRunes(++kind, row);

        // Exceptions to the pattern.
        packs[320003] = packs[320003] with
        {
            productPrice = 1000,
        };
        packs[350005] = packs[350005] with { description = "Bleed Attack Chance +10" };
        packs[350011] = packs[350011] with { description = "Lightning Defense 20" };
        packs[310023] = packs[310023] with { description = "Defense +1" };
        packs[330013] = packs[330013] with { description = "Defense +5" };
    }

    public static IReadOnlyCollection<ShopInformation> All => packs.Values;

    /// <summary>A pack by id; null for an unknown id.</summary>
    public static ShopInformation? GetTargetShopInfo(int packIndex) => packs.GetValueOrDefault(packIndex);

    private static void AddRunes(int kind, SheetRow row)
    {
        var (name, gain) = SplitAtBar(row.Text("name"));
        var values = row.Text("values").Split(',');
        for (var level = 1; level <= values.Length; level++)
        {
            var pack = level == 1 ? 310010 + kind : 300000 + 10000 * level + kind;
            var price = level switch
            {
                1 => 1000,
                2 => 2000,
                3 => 5000,
                5 when kind <= 5 => 100000,
                _ => 20000,
            };
            packs.Add(pack, new(price, CurrencyType.coin, row.Key + level - 1, 1, $"{name} Lv.{level}", $"{gain} +{values[level - 1]}"));
        }
    }

    private static (string, string) SplitAtBar(string cell) => cell.Split(" | ") is [var name, var rest] ? (name, rest) : (cell, "");
}
