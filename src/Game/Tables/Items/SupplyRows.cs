/*
 * Lists the supply items as one fixed array of rows, built once when the class is first used. Each
 * row gives an id, a rarity, an item type, a display name and three numbers, all by position. The
 * portraits come from a range instead of being written out, and are spread into the array between
 * the hand-written rows. The static usings let rarities and item types stand without their enum
 * names.
 */
using static GreyBastion.Game.ItemType;
using static GreyBastion.Game.RarityType;

namespace GreyBastion.Game;

/// <summary>Currencies, portraits, combat items, tickets, boosters and extensions.</summary>
internal static class SupplyRows
{
    /// <summary>
    /// The ids are unique but not in order: 7803 to 7808 stand before 7801, and 8419 comes last, so
    /// a lookup must go by id and not by position. The range yields 7501 to 7540; portrait 7, for
    /// instance, becomes id 7507, "Portrait 7". The item type alone doesn't identify a row either:
    /// LootXP is on 7002 and 8601, ExtraBackpack on 9200 and 8770, and the four card packs differ
    /// by rarity. The last three arguments are plain numbers, so the compiler won't notice two of
    /// them swapped.
    /// </summary>
    public static readonly ItemRow[] All =
    [
        new(7001, Uncommon, Coin, "Coins", 0, 0, 99999999),
        new(7002, Uncommon, LootXP, "Experience", 0, 0, 999999),
        new(7003, Rare, GameGem, "Gems", 0, 0, 999999),
        new(7004, Uncommon, Consumable, "PvP Points", 0, 0, 999999),
        new(7005, Uncommon, RagePoint, "Rage Points", 0, 0, 999999),
        new(7006, Uncommon, GuildExp, "Guild Experience", 0, 0, 999999),
        new(7007, Uncommon, GuildAssets, "Guild Assets", 0, 0, 999999),
        new(7008, Uncommon, GuildPoint, "Guild Points", 0, 0, 999999),
        new(7011, Uncommon, GuildContribution, "Guild Contribution", 0, 0, 999999),

        .. Enumerable.Range(1, 40).Select(portrait => new ItemRow(7500 + portrait, Uncommon, HeadIcon, $"Portrait {portrait}", 800, 10, 0)),

        new(7701, Uncommon, SubActionBomb, "Combat Potion", 800, 10, 1),
        new(7702, Uncommon, SubActionBomb, "Grenade", 800, 100, 2),
        new(7703, Uncommon, SubActionBomb, "Molotov", 1000, 120, 3),
        new(7704, Uncommon, SubActionBomb, "Poison Flask", 1000, 50, 4),
        new(7705, Uncommon, SubActionBomb, "Fireball", 1000, 50, 5),
        new(7706, Uncommon, SubActionBomb, "Ice Ball", 1000, 50, 6),
        new(7707, Uncommon, SubActionBomb, "Lightning Ball", 1000, 50, 7),
        new(7708, Uncommon, SubActionBomb, "Turret", 1200, 100, 8),

        new(7803, Superior, Material, "Fuel Can", 300, 120, 3),
        new(7804, Superior, Material, "Venom Gland", 450, 50, 4),
        new(7805, Superior, Material, "Fire Core", 700, 50, 5),
        new(7806, Superior, Material, "Ice Core", 800, 50, 6),
        new(7807, Superior, Material, "Lightning Core", 900, 50, 7),
        new(7808, Superior, Material, "Turret Parts", 1000, 100, 8),

        new(7801, Superior, UnlockPropertyStone, "Unlock Stone", 100, 0, 9999),
        new(7802, Superior, ModifyGearStone, "Reforge Stone", 200, 0, 9999),

        new(9100, Uncommon, EnergyBar, "Energy Bar", 300, 10, 99),
        new(9200, Rare, ExtraBackpack, "Spare Backpack", 300, 10, 99),
        new(9201, Rare, ExtraPotion, "Potion Belt", 300, 10, 99),
        new(9202, Rare, ExtraHandgunAmmo, "Pistol Ammo Pouch", 300, 10, 99),
        new(9203, Rare, ExtraRifleAmmo, "Rifle Ammo Pouch", 300, 10, 99),
        new(9204, Rare, PotionEnhancer, "Potion Enhancer", 300, 10, 99),

        new(8600, Uncommon, LootCoin, "Coin Booster", 300, 10, 99),
        new(8601, Uncommon, LootXP, "Experience Booster", 300, 10, 99),
        new(8602, Uncommon, LootRareItemUp, "Rare Loot Booster", 300, 10, 99),

        new(8701, Uncommon, PVPTicket, "PvP Ticket", 300, 10, 99),
        new(8702, Uncommon, CoopTicket, "Co-op Ticket", 300, 10, 99),
        new(8703, Uncommon, PVPShopRefreshTicket, "PvP Shop Refresh Ticket", 300, 10, 99),
        new(8704, Rare, CardTicket, "Card Ticket", 300, 10, 999),
        new(8711, Rare, CardPack, "Rare Card Pack", 300, 10, 99),
        new(8712, Superior, CardPack, "Superior Card Pack", 300, 10, 99),
        new(8713, Legendary, CardPack, "Legendary Card Pack", 300, 10, 99),
        new(8714, Heroic, CardPack, "Heroic Card Pack", 300, 10, 99),

        new(8770, Legendary, ExtraBackpack, "Bag Extension", 10, 10, 999),

        new(8419, Uncommon, Commodity, "Snow Globe", 100, 0, 99),
        new(8420, Uncommon, Commodity, "Postcard Album", 100, 0, 99),
    ];
}
