namespace GreyBastion.Domain;

/// <summary>The stones and runes that enemies of a floor drop.</summary>
internal sealed record FloorDrops(int[] Materials, int[] RuneRarities)
{
    /// <summary>Each stone's drop weight, then the runes, one rarity per digit.</summary>
    private const string Rows = """
        floor  9911  9921  9912  9922  9913  9923  9914  9924  9915  9925  runes
        0      1     1     -     -     -     -     -     -     -     -     112223
        1      1     1     -     -     -     -     -     -     -     -     1
        2      2     2     1     1     -     -     -     -     -     -     1112
        3      1     -     1     -     -     -     -     -     -     -     11122
        4      2     2     2     2     1     1     -     -     -     -     111222
        5      1     1     2     2     1     1     -     -     -     -     1112223
        6..8   1     1     1     1     1     1     -     -     -     -     112223
        9..10  1     1     3     3     3     3     1     1     -     -     112223
        11     1     -     4     3     3     3     1     1     -     -     112223
        12     3     3     3     3     3     3     1     1     -     -     112223
        13     3     3     3     3     3     3     1     1     1     1     112223
        14     2     2     4     4     3     3     1     1     1     1     112223
        15     2     2     3     3     3     3     1     1     1     1     112223
        """;

    private static readonly int[] stones = [9911, 9921, 9912, 9922, 9913, 9923, 9914, 9924, 9915, 9925];

    private static readonly Dictionary<int, FloorDrops> floors = Sheet
        .Read(Rows)
        .ToDictionary(
            row => row.Key,
            row => new FloorDrops(
                [.. stones.SelectMany(stone => Enumerable.Repeat(stone, row[$"{stone}"]))],
                [.. row.Text("runes").Select(digit => digit - '0')]
            )
        );

    /// <summary>Whether an item is among the stones, or a rune of one of the rarities.</summary>
    public bool Include(int itemId) =>
        Materials.Contains(itemId)
        || StaticWeaponData.instance.GetItemById(itemId) is GameStone rune && RuneRarities.Contains((int)rune.itemRarity);

    /// <summary>The drops of a floor; those of floor 0 where a floor has none of its own.</summary>
    public static FloorDrops Of(int floor) => floors.GetValueOrDefault(floor) ?? floors[0];
}
