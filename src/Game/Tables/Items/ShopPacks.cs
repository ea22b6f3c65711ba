/*
 * Holds the shop's packs in one dictionary keyed by pack id, which All lists and GetTargetShopInfo
 * searches. It is filled in two stages: the field initializer writes the fixed rows, then the
 * static constructor adds a pack for each kind and level of rune and replaces a few of those with
 * exceptions. RunePack works out the id of a rune pack, and Rune its price, item and texts, from
 * the tables runes and runePrices. Both stages finish before a caller can reach a member, and
 * nothing in the class changes the dictionary afterwards.
 */
using static GreyBastion.Game.CurrencyType;

namespace GreyBastion.Game;

/// <summary>The packs of the in-game shop. Their ids tell the shop what kind of pack they are.</summary>
public static class ShopPacks
{
    /// <summary>
    /// Short names for the item ids of the two currencies, used where a pack hands out coins or
    /// gems instead of a catalogue item.
    /// </summary>
    private const int Coins = StaticWeaponData.COIN_ITEMID, Gems = StaticWeaponData.GEM_ITEMID;
    /// <summary>
    /// Passed as the last argument of a BonusPack and paired with its currency: GemsWord goes with
    /// Gems, CoinsWord with Coins.
    /// </summary>
    private const int CoinsWord = 3506, GemsWord = 3503;

    /// <summary>
    /// A row gives price, currency, item id, count, name and, for some, a description: 310001 sells
    /// 5 of item 8051 for 100 coins. These prices are separate from the Cost in MaterialRows, where
    /// item 8052 costs 300 against 200 here. The coin packs give more per gem as they grow, from
    /// 10000 / 200 = 50 up to 620000 / 10000 = 62. An id written twice in this initializer silently
    /// keeps the later row, whereas the Add in the static constructor throws, so keep 310011 to
    /// 310025 and 320001 to 350015 free for runes.
    /// </summary>
    private static readonly Dictionary<int, ShopInformation> packs = new()
    {
        // The price of a new list in the limited shop, by how often it was asked for.
        [100001] = new(10, gem, 0, 0, "Ad Cost 1"),
        [100002] = new(20, gem, 0, 0, "Ad Cost 2"),
        [100003] = new(30, gem, 0, 0, "Ad Cost 3"),
        [100004] = new(40, gem, 0, 0, "Ad Cost 4"),
        [100005] = new(50, gem, 0, 0, "Ad Cost 5"),

        [110001] = new BonusPack(Gems, 1, GemsWord),
        [110002] = new BonusPack(Gems, 2, GemsWord),
        [110003] = new BonusPack(Gems, 3, GemsWord),
        [110004] = new BonusPack(Gems, 4, GemsWord),
        [110005] = new BonusPack(Gems, 5, GemsWord),
        [110006] = new BonusPack(Coins, 1000, CoinsWord),
        [110007] = new BonusPack(Coins, 1500, CoinsWord),
        [110008] = new BonusPack(Coins, 2000, CoinsWord),
        [110009] = new BonusPack(Coins, 2500, CoinsWord),
        [110010] = new BonusPack(Coins, 3000, CoinsWord),

        [120001] = new(0, free, Gems, 10, "FreeAdwatch"),
        [120003] = new(0, free, Gems, 100, "LevelPackSmall"),
        [120004] = new(0, free, Gems, 200, "LevelPackMedium"),
        [120005] = new(0, free, Gems, 200, "LevelPackLarge"),
        [120006] = new(0, free, Gems, 1000, "Invitation Reward6"),

        [210001] = new(10, point, 12001, 0, "Stone Cap", "+100 Defense"),
        [210002] = new(20, point, 12002, 0, "Safety Cap", "+200 Defense"),
        [210003] = new(30, point, 12003, 0, "Grass Cap", "+300 Defense"),
        [210004] = new(40, point, 12004, 0, "headphone", "+400 Defense"),
        [210005] = new(50, point, 12005, 0, "Level Cap", "+500 Defense"),
        [210006] = new(60, point, 12006, 0, "Fireman Cap", "+600 Defense"),
        [210007] = new(70, point, 12007, 0, "Soldier Cap", "+700 Defense"),
        [210008] = new(80, point, 12008, 0, "Doctor Mask", "+800 Defense"),
        [210009] = new(90, point, 12009, 0, "Mechanic Mask", "+900 Defense"),
        [210010] = new(100, point, 12010, 0, "Wool Cap", "+1000 Defense"),

        [310001] = new(100, coin, 8051, 5, "Tin Plate", "Cheap smithing item"),
        [310002] = new(200, coin, 8052, 4, "Bronze Plate", "Essential smithing item"),
        [310003] = new(400, coin, 8053, 3, "Iron Plate", "Good smithing item"),
        [310004] = new(1000, coin, 8054, 2, "Gold Plate", "Qualified smithing item"),
        [310005] = new(2000, coin, 8055, 1, "Titanium Plate", "Excellent smithing item"),
        [310006] = new(5000, coin, 8101, 5, "Krpytonie Ore", "A fantastic ore for blacksmithing"),
        [310007] = new(10000, coin, 8102, 4, "Krpytonie Crystal", "Crystal for blacksmithing"),
        [310008] = new(20000, coin, 8103, 3, "Krpytonie Bar", "An efficent form for blacksmithing"),
        [310009] = new(5000, coin, 8104, 2, "Silver Bar", "For sell"),
        [310010] = new(10000, coin, 8105, 1, "Gold Bar", "For sell"),

        [400001] = new(10000, gem, Coins, 620000, "620000 Coins", "A Small Amount of Coins"),
        [400002] = new(5000, gem, Coins, 300000, "300000 Coins", "A Medium Amount of Coins"),
        [400003] = new(2000, gem, Coins, 118000, "118000 Coins", "A Large Amount of Coins"),
        [400004] = new(1000, gem, Coins, 58000, "58000 Coins", "Many Gold"),
        [400005] = new(500, gem, Coins, 28000, "28000 Coins", "Very Many Gold"),
        [400006] = new(200, gem, Coins, 10000, "10000 Coins", "GOOOOOOLD"),

        [410001] = new(0, gem, 20101, 0, "WaterRune(Small)", "Water Resist + 30"),
        [410002] = new(2000, gem, 20102, 0, "WaterRune(Medium)", "Water Resist +50"),
        [410003] = new(3000, gem, 20103, 0, "WaterRune(Large)", "Water Resist +70"),
        [410004] = new(4000, gem, 20104, 0, "WaterRune(Super)", "Water Resist +85"),
        [410005] = new(5000, gem, 20105, 0, "WaterRune(Mega)", "Water Resist +100"),
        [410006] = new(1000, gem, 20106, 0, "FireRune(Small)", "Fire Resist + 30"),
        [410007] = new(2000, gem, 20107, 0, "FireRune(Medium)", "Fire Resist +50"),
        [410008] = new(3000, gem, 20108, 0, "FireRune(Large)", "Fire Resist +70"),
        [410009] = new(4000, gem, 20109, 0, "FireRune(Super)", "Fire Resist +85"),
        [410010] = new(5000, gem, 20110, 0, "FireRune(Mega)", "Fire Resist +100"),

        // Puzzle pieces of weapons.
        [440001] = new(200, gem, 11153, 5, "Glow GreatSword", "Rarity 4"),
        [440002] = new(200, gem, 11254, 5, "Tonfa blade", "Rarity 4"),
        [440003] = new(200, gem, 11303, 5, "Pallet", "Rarity 4"),
        [440004] = new(200, gem, 11403, 5, "Epic Hero Spear", "Rarity 4"),
        [440005] = new(200, gem, 11453, 5, "Homemode Hammer", "Rarity 4"),
        [440006] = new(200, gem, 11503, 5, "Great Morningstar", "Rarity 4"),
        [450001] = new(250, gem, 11005, 5, "RedHawk", "Rarity 5"),
        [450002] = new(250, gem, 11055, 5, "Electronic Sword", "Rarity 5"),
        [450003] = new(250, gem, 11105, 5, "Radioactive Sword", "Rarity 5"),
        [450004] = new(250, gem, 11154, 5, "Two Hand Sword", "Rarity 5"),
        [450005] = new(250, gem, 11155, 5, "Scifi Great Sword", "Rarity 5"),
        [450006] = new(250, gem, 11205, 5, "Dark Demon Axe", "Rarity 5"),
        [450007] = new(250, gem, 11205, 5, "KatarWeapon", "Rarity 5"),
        [450008] = new(250, gem, 11304, 5, "Safe Box", "Rarity 5"),
        [450009] = new(250, gem, 11305, 5, "Heavy Saw", "Rarity 5"),
        [450010] = new(250, gem, 11355, 5, "Samurai Sword", "Rarity 5"),
        [460001] = new(300, gem, 11551, 3, "RedHawk", "5 pieces puzzles of the equipment"),
        [460002] = new(300, gem, 11551, 3, "Electronic Sword", "5 pieces puzzles of the equipment"),
        [460003] = new(300, gem, 11551, 3, "Radioactive Sword", "5 pieces puzzles of the equipment"),
        [460004] = new(300, gem, 11551, 3, "Two Hand Sword", "5 pieces puzzles of the equipment"),
        [460005] = new(300, gem, 11551, 3, "Scifi Great Sword", "5 pieces puzzles of the equipment"),
        [460006] = new(300, gem, 11551, 3, "Dark Demon Axe", "5 pieces puzzles of the equipment"),
        [460007] = new(300, gem, 11551, 3, "KatarWeapon", "5 pieces puzzles of the equipment"),
        [460008] = new(300, gem, 11551, 3, "Safe Box", "5 pieces puzzles of the equipment"),
        [460009] = new(300, gem, 11551, 3, "Heavy Saw", "5 pieces puzzles of the equipment"),
        [460010] = new(300, gem, 11551, 3, "Samurai Sword", "5 pieces puzzles of the equipment"),
    };

    /// <summary>Runes from level 1 to 5: the first rune, the name, and what it is said to give at each level.</summary>
    private static readonly (int FirstRune, string Name, string Gain, int[] Values)[] runes =
    [
        (20101, "Ice Power", "Ice Attack +", [3, 6, 10, 15, 20]),
        (20106, "Fire Power", "Fire Attack +", [3, 6, 10, 15, 20]),
        (20111, "Lightning Power", "Lightning Attack +", [3, 6, 10, 15, 20]),
        (20116, "Strength Power", "Attack +", [5, 10, 15, 20, 25]),
        (20121, "Bleeding Attack", "bleed Attack Chance +", [1, 3, 5, 7, 10]),
        (20126, "Poison Attack", "Poison Attack Chance +", [1, 3, 5, 7, 10]),
        (20131, "Critical Chance", "Critical Chance +", [1, 3, 5, 7, 10]),
        (20136, "Critical Damage", "Critical Damage +", [5, 10, 15, 20, 25]),
        (21101, "Ice Shield", "Ice Defense +", [3, 6, 10, 15, 20]),
        (21106, "Fire Shield", "Fire Defense +", [3, 6, 10, 15, 20]),
        (21111, "Lightning Shield", "Lightning Defense +", [3, 6, 10, 15, 20]),
        (21116, "Defense", "Defense +", [5, 10, 15, 20, 25]),
        (21121, "Bleed Resistance", "Bleed Attack Defense +", [1, 3, 5, 7, 10]),
        (21126, "Poison Resistance", "Poison Attack Defense +", [1, 3, 5, 7, 10]),
        (21131, "All Elemental Defense", "All Elemental Defense +", [1, 3, 5, 7, 10]),
    ];

    /// <summary>
    /// The price at index level - 1, and through its length also the number of levels made for a
    /// kind. A sixth price would ask for a sixth entry in the Values of a kind and fail with an
    /// index out of range; the rune id would also run into the next kind's first one. Rune replaces
    /// the last price for some kinds.
    /// </summary>
    private static readonly int[] runePrices = [1000, 2000, 5000, 20000, 20000];

    /// <summary>
    /// Runs once, after the field initializers, so packs, runes and runePrices are all filled by
    /// now. An exception in here, such as a duplicate pack id or a Values list that is too short,
    /// makes the whole class unusable with a TypeInitializationException.
    /// </summary>
    static ShopPacks()
    {
        // The loop counts from 0 but RunePack and Rune count kinds from 1, hence kind + 1. The 15
        // kinds at 5 levels give 75 packs. A kind's place in runes decides its pack ids, so new
        // kinds belong at the end.
        for (var kind = 0; kind < runes.Length; kind++)
        {
            // Levels start at 1 because they appear in the pack id and in the name that players
            // read.
            for (var level = 1; level <= runePrices.Length; level++)
                packs.Add(RunePack(kind + 1, level), Rune(kind + 1, level));
        }

        // The rows that keep to no rule.
        packs[320003] = packs[320003] with { productPrice = 1000 };
        // Kind 5 at level 5. The rule would give "bleed Attack Chance +10", so only the capital
        // letter differs. Like the other exceptions, this has to follow the loop, because reading
        // a pack that is not there yet throws.
        packs[350005] = packs[350005] with { description = "Bleed Attack Chance +10" };
        // Kind 11 at level 5, Lightning Shield. The rule would give "Lightning Defense +20"; this
        // text has no plus sign.
        packs[350011] = packs[350011] with { description = "Lightning Defense 20" };
        // Kind 13 at level 1, Bleed Resistance, where the rule would give "Bleed Attack Defense
        // +1". The price, item and name stay as Rune made them.
        packs[310023] = packs[310023] with { description = "Defense +1" };
        // The same kind at level 3, with the same shorter wording in place of "Bleed Attack
        // Defense +5".
        packs[330013] = packs[330013] with { description = "Defense +5" };
    }

    /// <summary>
    /// A view of the dictionary's values and not a copy. It includes the rune packs, since the
    /// static constructor has finished before this can be read.
    /// </summary>
    public static IReadOnlyCollection<ShopInformation> All => packs.Values;

    /// <summary>A pack by its id; none for an unknown one.</summary>
    public static ShopInformation? GetTargetShopInfo(int packIndex) => packs.GetValueOrDefault(packIndex);

    /// <summary>
    /// Level 1 starts at 310011, because 310001 to 310010 belong to the smithing items. Higher
    /// levels each have a block of ten thousand: kind 3 is 310013 at level 1, 320003 at level 2 and
    /// 350003 at level 5.
    /// </summary>
    private static int RunePack(int kind, int level) => level == 1 ? 310010 + kind : 300000 + 10000 * level + kind;

    /// <summary>
    /// Builds the pack of one rune, with both arguments counted from 1. Kind 10 at level 3 gives
    /// item 21106 + 2 = 21108 for 5000 coins, named "Fire Shield Lv.3" and described as "Fire
    /// Defense +10".
    /// </summary>
    private static ShopInformation Rune(int kind, int level)
    {
        // A kind of 0, or one beyond the table, throws here.
        var (firstRune, name, gain, values) = runes[kind - 1];
        // The first five kinds, Ice Power to Bleeding Attack by their place in runes, cost 100000
        // at level 5. The others pay the 20000 of the table, the same as at level 4. Reordering
        // runes would therefore also move this higher price to other kinds.
        var price = level == 5 && kind <= 5 ? 100000 : runePrices[level - 1];
        // The five runes of a kind have consecutive ids, so level 1 is the first rune itself and
        // level 5 is four above it.
        return new(price, coin, firstRune + level - 1, 1, $"{name} Lv.{level}", gain + values[level - 1]);
    }
}
