using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A sheet of icons: items, gear, runes, cards, skills or portraits.</summary>
internal static class ItemSheet
{
    private const float Size = 78;

    private static readonly int[] faces =
    [
        500001,
        500002,
        500003,
        500004,
        500005,
        500006,
        500007,
        500008,
        500009,
        500010,
        500011,
        500016,
        500018,
        45001,
        45002,
        45003,
        45004,
        45005,
        45006,
        2400101,
        2480004,
        2480005,
        20001,
        20004,
        20007,
        10001,
        30001,
    ];

    public static Element Make(string kind)
    {
        IEnumerable<GameItem> items = kind switch
        {
            "gear" => StaticWeaponData.equipMap.Values,
            "runes" => StaticRuneData.stoneMap.Values,
            "cards" => Enumerable.Range(24001, 99).Where(StaticCardData.HasCardById).Select(StaticCardData.GetCardById).OfType<GameItem>(),
            _ => StaticWeaponData
                .itemMap.Values.Where(static item => item.itemType is not (ItemType.Emoji or ItemType.HeadIcon))
                .Concat(StaticWeaponData.accessoryMap.Values),
        };
        var shown = kind switch
        {
            "skills" => Enum.GetValues<SkillTreeType>()
                .Where(static skill => skill >= 0)
                .Select(static skill => (Sprites.getSkillIcon(skill), 3)),
            "faces" => faces.Select(static face => (Sprites.GetBossIconDirectly(face), 3)),
            _ => items.Select(static item => (Sprites.GetSpriteDirectly(item), CommonUtil.ConvertRarityToInt(item.itemRarity))),
        };
        return new Panel
        {
            Colour = Colour.Hex(0x0B1018),
            Corner = 0,
            Children =
            [
                new Grid(Size, Size, 5)
                {
                    Left = 10,
                    Right = 10,
                    Top = 10,
                    Children = [.. shown.Select(static item => new ItemFrame { Picture = item.Item1, Rarity = item.Item2 })],
                },
            ],
        };
    }
}
