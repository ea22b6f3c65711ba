using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The small models that stand for items, a row for each thing.</summary>
public static partial class ItemLooks
{
    /// <summary>The rows by the item's id.</summary>
    public static IReadOnlyDictionary<int, SheetRow> All { get; } = Sheet.Read(Rows).ToDictionary(static row => row.Key);

    /// <summary>How an item looks; null for one that is shown in another way, such as by the clothes themselves.</summary>
    public static ItemLook? Of(GameItem item) =>
        All.GetValueOrDefault(item.itemId) is { } row ? Read(row, CommonUtil.ConvertRarityToInt(item.itemRarity)) : null;

    /// <summary>Reads the columns shape, metal, colour and symbol.</summary>
    /// <param name="row">A row of any sheet that has them.</param>
    /// <param name="rarity">From 1 to 6; decides what the row leaves out.</param>
    /// <param name="colour">The colour of a row without one; that of the rarity when null.</param>
    internal static ItemLook Read(SheetRow row, int rarity, Colour? colour = null) =>
        new(
            row.Named<ItemShape>("shape"),
            row.Text("metal") is { Length: > 0 } metal ? ItemMaterials.Of(metal) : ItemMaterials.OfRarity(rarity),
            row.Text("colour") is { Length: > 0 } named
                ? ItemMaterials.Of(named).Albedo
                : colour ?? Palette.Rarity[rarity - 1].Mix(Style.Dim, 0.28f),
            row.Named<Symbol>("symbol")
        );
}
