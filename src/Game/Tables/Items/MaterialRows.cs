/*
 * Holds the fixed catalogue rows of stackable things in one array, filled once when the class is
 * initialized. The rows are written out by hand except for the boxes, which Boxes makes from the
 * values of RarityType and which are spread into the end of the same array. The item version of
 * Fill in StaticWeaponData turns such a row into a template and puts the WeaponMaterial and
 * EquipMaterial ones on the supply lists. ShopPacks refers to some of these rows by id, such as
 * 8051 to 8055 and 8101 to 8105, so an id changed here has to change there too.
 */
using static GreyBastion.Game.EffectType;
using static GreyBastion.Game.ItemType;
using static GreyBastion.Game.RarityType;

namespace GreyBastion.Game;

/// <summary>Materials, food, goods to sell, elixirs, ammunition and boxes. Random supplies are drawn by position among these rows.</summary>
internal static class MaterialRows
{
    /// <summary>
    /// The three numbers after a name are price, amount and stack size: Steak costs 40, applies 40
    /// to AttackUp and stacks to 99. Only food names an effect; other rows leave Acts at None. Rows
    /// stand in groups, not in id order (9911 comes before 9001), and moving or inserting a
    /// WeaponMaterial or EquipMaterial row changes what a drawn position yields. Boxes adds the
    /// rarity's place in ascending enum order to the first id, so place 2 of the weapon boxes is
    /// 8502. The groups start six ids apart, so a seventh rarity would make 8506 both a weapon box
    /// and an armor box.
    /// </summary>
    public static readonly ItemRow[] All =
    [
        new(2101, Rare, FollowerGift, "Music Box", 10, 0, 999),
        new(2102, Superior, FollowerGift, "Pocket Watch", 20, 0, 999),
        new(2103, Legendary, FollowerGift, "Old Photograph", 30, 0, 999),
        new(2104, Worn, FollowerGift, "Tin Soldier", 40, 0, 999),
        new(2105, Uncommon, FollowerGift, "Chocolate Bar", 50, 0, 999),
        new(2106, Uncommon, FollowerGift, "Paperback Novel", 60, 0, 999),
        new(2107, Rare, FollowerGift, "Harmonica", 50, 0, 999),
        new(2108, Superior, FollowerGift, "Porcelain Doll", 60, 0, 999),

        new(2200, Rare, EventDropItem, "Festival Token", 10, 0, 9999),

        new(2401, Worn, UpgradeFollower, "Scuffed Manual", 10, 0, 999),
        new(2402, Uncommon, UpgradeFollower, "Field Manual", 20, 0, 999),
        new(2403, Rare, UpgradeFollower, "Sergeant's Manual", 30, 0, 999),
        new(2404, Superior, UpgradeFollower, "Officer's Manual", 40, 0, 999),
        new(2405, Legendary, UpgradeFollower, "General's Manual", 50, 0, 999),
        new(2406, Heroic, UpgradeFollower, "Founder's Manual", 60, 0, 999),

        new(8006, Worn, SewingGear, "Bent Needle", 10, 0, 999),
        new(8007, Uncommon, SewingGear, "Sewing Kit", 20, 0, 999),
        new(8008, Rare, SewingGear, "Leather Awl", 30, 0, 999),
        new(8009, Superior, SewingGear, "Tailor's Shears", 40, 0, 999),
        new(8010, Legendary, SewingGear, "Silver Thimble", 50, 0, 999),

        new(8026, Worn, WovenFiber, "Hemp Cloth", 5000, 0, 10),
        new(8027, Uncommon, WovenFiber, "Cotton Cloth", 8000, 0, 10),
        new(8028, Rare, WovenFiber, "Wool Cloth", 14000, 0, 10),
        new(8029, Superior, WovenFiber, "Silk Cloth", 20000, 0, 10),
        new(8030, Legendary, WovenFiber, "Carbon Weave", 26000, 0, 10),

        new(8036, Worn, ForgeStone, "Clay Forge Stone", 10000, 0, 99),
        new(8037, Uncommon, ForgeStone, "Granite Forge Stone", 20000, 0, 99),
        new(8038, Rare, ForgeStone, "Basalt Forge Stone", 30000, 0, 99),
        new(8039, Superior, ForgeStone, "Obsidian Forge Stone", 40000, 0, 99),
        new(8040, Legendary, ForgeStone, "Meteor Forge Stone", 50000, 0, 99),

        new(8046, Worn, EnergyStone, "Faint Energy Stone", 10000, 0, 99),
        new(8047, Uncommon, EnergyStone, "Dim Energy Stone", 20000, 0, 99),
        new(8048, Rare, EnergyStone, "Steady Energy Stone", 30000, 0, 99),
        new(8049, Superior, EnergyStone, "Bright Energy Stone", 40000, 0, 99),
        new(8050, Legendary, EnergyStone, "Blazing Energy Stone", 50000, 0, 99),

        new(8051, Worn, MetalPlate, "Tin Plate", 100, 0, 99),
        new(8052, Uncommon, MetalPlate, "Bronze Plate", 300, 0, 99),
        new(8053, Rare, MetalPlate, "Iron Plate", 500, 0, 99),
        new(8054, Superior, MetalPlate, "Gold Plate", 1000, 0, 99),
        new(8055, Legendary, MetalPlate, "Titanium Plate", 2000, 0, 99),

        new(8101, Worn, MaxLevelMaterial, "Grey Ore", 10000, 200, 999),
        new(8102, Uncommon, MaxLevelMaterial, "Grey Crystal", 20000, 800, 999),
        new(8103, Rare, MaxLevelMaterial, "Grey Bar", 30000, 2000, 999),
        new(8104, Superior, MaxLevelMaterial, "Silver Bar", 40000, 5000, 999),
        new(8105, Legendary, MaxLevelMaterial, "Gold Bar", 50000, 10000, 999),
        new(8106, Heroic, MaxLevelMaterial, "Platinum Bar", 100000, 50000, 999),
        new(8107, Heroic, MaxLevelMaterial, "Star Metal Bar", 150000, 80000, 999),

        new(8201, Worn, EquipMaterial, "Scrap Leather", 10000, 200, 99),
        new(8202, Worn, EquipMaterial, "Scrap Metal", 20000, 500, 99),
        new(8203, Uncommon, EquipMaterial, "Cured Leather", 30000, 1500, 99),
        new(8204, Rare, EquipMaterial, "Steel Scales", 40000, 3500, 99),
        new(8205, Superior, EquipMaterial, "Ceramic Tiles", 50000, 8000, 99),
        new(8206, Legendary, EquipMaterial, "Carbon Shell", 100000, 30000, 99),
        new(8207, Heroic, EquipMaterial, "Living Metal", 150000, 70000, 99),

        new(8301, Worn, Food, "Stale Bread", 300, 20, 99, HpUp),
        new(8302, Worn, Food, "Jerky", 350, 20, 99, AttackUp),
        new(8303, Worn, Food, "Boiled Potato", 350, 20, 99, DefUp),
        new(8304, Worn, Food, "Raw Carrot", 400, 20, 99, CriticalChance),
        new(8305, Worn, Food, "Chili Pepper", 400, 20, 99, CriticalDamage),
        new(8306, Worn, Food, "Canned Sardines", 300, 20, 99, XPPlus),
        new(8307, Worn, Food, "Fortune Cookie", 300, 20, 99, PickCoinUp),
        new(8308, Uncommon, Food, "Fresh Bread", 40, 40, 99, HpUp),
        new(8309, Uncommon, Food, "Steak", 40, 40, 99, AttackUp),
        new(8310, Uncommon, Food, "Baked Potato", 40, 40, 99, DefUp),
        new(8311, Uncommon, Food, "Carrot Cake", 40, 40, 99, CriticalChance),
        new(8312, Uncommon, Food, "Chili con Carne", 40, 40, 99, CriticalDamage),
        new(8313, Uncommon, Food, "Grilled Salmon", 40, 40, 99, XPPlus),
        new(8314, Uncommon, Food, "Honey Cake", 40, 40, 99, PickCoinUp),
        new(8315, Worn, Food, "Iced Tea", 10, 20, 99, AddFireDef),
        new(8316, Worn, Food, "Chicken Soup", 10, 20, 99, AddIceDef),
        new(8317, Worn, Food, "Salted Peanuts", 10, 20, 99, AddLightDef),
        new(8318, Uncommon, Food, "Ice Cream", 40, 40, 99, AddFireDef),
        new(8319, Uncommon, Food, "Hot Cocoa", 40, 40, 99, AddIceDef),
        new(8320, Uncommon, Food, "Lemon Pie", 40, 40, 99, AddLightDef),
        new(8321, Legendary, Food, "Royal Feast", 250, 1, 99, SkillDamageUp),
        new(8322, Uncommon, Food, "Herbal Tea", 40, 10, 99, PotionEffectUp),
        new(8323, Rare, Food, "Ginseng Tea", 90, 30, 99, PotionEffectUp),

        new(8401, Uncommon, Commodity, "Silver Spoon", 150, 0, 99),
        new(8402, Rare, Commodity, "Mantel Clock", 400, 0, 99),
        new(8403, Uncommon, Commodity, "Desk Lamp", 120, 0, 99),
        new(8404, Rare, Commodity, "Typewriter", 250, 0, 99),
        new(8405, Worn, Commodity, "Glass Bottle", 20, 0, 99),
        new(8406, Uncommon, Commodity, "Record Player", 200, 0, 99),
        new(8407, Rare, Commodity, "Oil Painting", 350, 0, 99),
        new(8408, Worn, Commodity, "Umbrella", 50, 0, 99),
        new(8409, Uncommon, Commodity, "Chess Set", 120, 0, 99),
        new(8410, Worn, Commodity, "Old Newspaper", 30, 0, 99),
        new(8411, Uncommon, Commodity, "Pocket Radio", 240, 0, 99),
        new(8412, Rare, Commodity, "Violin", 480, 0, 99),
        new(8413, Worn, Commodity, "Candle Stub", 20, 0, 99),
        new(8414, Uncommon, Commodity, "Playing Cards", 50, 0, 99),
        new(8415, Rare, Commodity, "Crystal Vase", 100, 0, 99),
        new(8416, Superior, Commodity, "Jeweled Egg", 250, 0, 99),
        new(8417, Legendary, Commodity, "Crown Jewel", 500, 0, 99),
        new(8418, Worn, Commodity, "Rubber Duck", 25, 0, 99),

        new(9911, Worn, WeaponMaterial, "Rough Weapon Stone", 30, 100, 999),
        new(9912, Uncommon, WeaponMaterial, "Smooth Weapon Stone", 50, 300, 999),
        new(9913, Rare, WeaponMaterial, "Fine Weapon Stone", 150, 1000, 999),
        new(9914, Superior, WeaponMaterial, "Gleaming Weapon Stone", 300, 3000, 999),
        new(9915, Legendary, WeaponMaterial, "Flawless Weapon Stone", 500, 5000, 999),
        new(9916, Heroic, WeaponMaterial, "Star Weapon Stone", 500, 5000, 999),

        new(9921, Worn, EquipMaterial, "Rough Armor Stone", 30, 100, 999),
        new(9922, Uncommon, EquipMaterial, "Smooth Armor Stone", 50, 300, 999),
        new(9923, Rare, EquipMaterial, "Fine Armor Stone", 150, 1000, 999),
        new(9924, Superior, EquipMaterial, "Gleaming Armor Stone", 300, 3000, 999),
        new(9925, Legendary, EquipMaterial, "Flawless Armor Stone", 500, 5000, 999),
        new(9926, Heroic, EquipMaterial, "Star Armor Stone", 500, 5000, 999),

        new(9001, Worn, Potion, "Health Potion", 200, 1, 99),
        new(9002, Rare, Egg, "Health Elixir", 1, 1, 99),
        new(9003, Rare, Egg, "Strength Elixir", 1, 2, 99),
        new(9004, Rare, Egg, "Stamina Elixir", 1, 3, 99),
        new(9005, Rare, Egg, "Resistance Elixir", 1, 4, 99),
        new(9006, Rare, Egg, "Accuracy Elixir", 1, 5, 99),
        new(9007, Rare, Egg, "Luck Elixir", 1, 6, 99),
        new(9008, Worn, InstantReturn, "Recall Flare", 1000, 1, 99),
        new(9009, Worn, ItemType.GunAmmo, "Pistol Rounds", 10, 1, 30),
        new(9010, Worn, RifleAmmo, "Rifle Rounds", 5, 1, 50),
        new(9011, Rare, RaidCommand, "Raid Order", 2000, 1, 99),

        new(9091, Uncommon, GoldBox, "Coin Pouch", 1, 2000, 99),
        new(9092, Rare, GoldBox, "Coin Box", 1, 5000, 99),
        new(9093, Superior, GoldBox, "Coin Chest", 1, 10000, 99),
        new(9094, Legendary, GoldBox, "Royal Coin Chest", 1, 20000, 99),
        new(9095, Worn, ExpBox, "Survivor's Notes", 1, 100, 99),
        new(9096, Uncommon, ExpBox, "Fighter's Handbook", 1, 500, 99),
        new(9097, Rare, ExpBox, "Hunter's Journal", 1, 1500, 99),
        new(9098, Superior, ExpBox, "Veteran's Memoirs", 1, 5000, 99),
        new(9099, Legendary, ExpBox, "Founder's Testament", 1, 10000, 99),

        .. Boxes(8500, BoxOfWeapon, "Weapon Box"),
        .. Boxes(8506, BoxOfArmor, "Armor Box"),
        .. Boxes(8512, BoxOfAccessory, "Jewelry Box"),
        .. Boxes(8518, SupplyBox, "Supply Box"),
    ];

    /// <summary>One box of each rarity.</summary>
    private static IEnumerable<ItemRow> Boxes(int firstId, ItemType type, string name) =>
        Enum.GetValues<RarityType>().Select((rarity, step) => new ItemRow(firstId + step, rarity, type, $"{rarity} {name}", 25, 0, 99));
}
