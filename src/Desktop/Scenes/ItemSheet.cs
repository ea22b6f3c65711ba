using GreyBastion.Art;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>Pictures of everything that can be owned, side by side: items, gear, runes or cards.</summary>
internal static class ItemSheet
{
    private const float Size = 78;

    public static Element Make(string kind)
    {
        IEnumerable<GameItem> items = kind switch
        {
            "gear" => StaticWeaponData.equipMap.Values,
            "runes" => StaticRuneData.stoneMap.Values,
            "cards" => Enumerable.Range(24001, 99).Where(StaticCardData.HasCardById).Select(StaticCardData.GetCardById).OfType<GameItem>(),
            _ => StaticWeaponData.itemMap.Values.Where(static item => item.itemType is not (ItemType.Emoji or ItemType.HeadIcon)).Concat(StaticWeaponData.accessoryMap.Values),
        };
        return new Panel
        {
            Colour = Colour.Hex(0x0B1018),
            Corner = 0,
            Children =
            [
                new Grid(Size, Size, 5)
                {
                    Left = 10, Right = 10, Top = 10,
                    Children = [.. items.Select(static item => new ItemFrame { Picture = InterfaceManager.GetSpriteDirectly(item), Rarity = CommonUtil.ConvertRarityToInt(item.itemRarity) })],
                },
            ],
        };
    }
}
