using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A sheet of icons with their names: items, gear, runes, cards, skills, portraits, or a range of ids such as 8301-8323.</summary>
internal static class ItemSheet
{
    private const float Size = 90,
        NameHeight = 36;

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
        var cards = CardSkill.instance.SkillList.Keys.Select(StaticCardData.GetCardById).OfType<GameItem>();
        var plain = StaticWeaponData
            .itemMap.Values.Where(static item => item.itemType is not (ItemType.Emoji or ItemType.HeadIcon))
            .Concat(StaticWeaponData.accessoryMap.Values);
        var items = kind switch
        {
            "gear" => StaticWeaponData.equipMap.Values,
            "runes" => StaticRuneData.stoneMap.Values,
            "cards" => cards,
            _ when kind.Split('-') is [var first, var last] && int.TryParse(first, out var from) && int.TryParse(last, out var to) => plain
                .Concat(StaticWeaponData.equipMap.Values)
                .Concat(StaticRuneData.stoneMap.Values)
                .Concat(cards)
                .Where(item => item.itemId >= from && item.itemId <= to),
            _ => plain,
        };
        IEnumerable<(Picture? Picture, int Rarity, string Name)> shown = kind switch
        {
            "skills" => Enum.GetValues<SkillTreeType>()
                .Where(static skill => skill >= 0)
                .Select(static skill => (Sprites.getSkillIcon(skill), 3, $"{skill}")),
            "faces" => faces.Select(static face => (Sprites.GetBossIconDirectly(face), 3, $"{face}")),
            _ => items.Select(static item =>
                (Sprites.GetSpriteDirectly(item), CommonUtil.ConvertRarityToInt(item.itemRarity), ItemNames.Name(item))
            ),
        };
        return new Panel
        {
            Colour = Colour.Hex(0x0B1018),
            Corner = 0,
            Children =
            [
                new Grid(Size, Size + NameHeight, 5)
                {
                    Left = 10,
                    Right = 10,
                    Top = 10,
                    Children =
                    [
                        .. shown.Select(static item => new Column(2, across: Align.Centre)
                        {
                            Children =
                            [
                                new ItemFrame
                                {
                                    Picture = item.Picture,
                                    Rarity = item.Rarity,
                                    Width = Size,
                                    Height = Size,
                                },
                                new Label(item.Name, Style.Tiny)
                                {
                                    Width = Size,
                                    Height = NameHeight - 2,
                                    MinTextSize = 8,
                                    Align = Align.Centre,
                                },
                            ],
                        }),
                    ],
                },
            ],
        };
    }
}
