/*
 * Checks that item and card pictures are assigned to the right items, by finding each row's name
 * within the item's name, and that each shape and symbol yields a mesh with indices.
 */
using GreyBastion.Art;

namespace GreyBastion.Tests;

public class ItemLookTests
{
    [Fact]
    public void Each_picture_belongs_to_the_item_that_its_row_names() =>
        Assert.All(
            ItemLooks.All.Values.Concat(CardLooks.All.Values),
            static row => Assert.Contains(row.Text("name"), ItemNames.Name(StaticWeaponData.instance.GetItemById(row.Key)!))
        );

    [Fact]
    public void Every_shape_and_symbol_can_be_built()
    {
        var gold = ItemMaterials.Of("gold");
        foreach (var shape in Enum.GetValues<ItemShape>())
            Assert.NotEmpty(ItemMeshes.Make(new(shape, gold, gold.Albedo, Symbol.Star)).Indices);
        // None is left out because it stands for no symbol.
        foreach (var symbol in Enum.GetValues<Symbol>().Except([Symbol.None]))
            Assert.NotEmpty(ItemMeshes.Make(new(ItemShape.Emblem, gold, gold.Albedo, symbol)).Indices);
    }
}
