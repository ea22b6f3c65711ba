namespace GreyBastion.Domain;

/// <content>Draws that create complete items, with level, stars and add-ons.</content>
public sealed partial class StaticWeaponData
{
    /// <summary>The slots of random gear. The order is part of every seeded draw.</summary>
    private static readonly EquipmentType[] EquipTypeGrouping =
    [
        EquipmentType.Glasses,
        EquipmentType.Gloves,
        EquipmentType.Shoes,
        EquipmentType.Necklace,
        EquipmentType.Ring,
        EquipmentType.Cloak,
        EquipmentType.Chest,
        EquipmentType.Helmet,
        EquipmentType.Legs,
    ];

    private static readonly ItemType[] randomKinds = [ItemType.Equipment, ItemType.WeaponMaterial, ItemType.EquipMaterial, ItemType.Weapon];

    /// <summary>
    /// The store's draw from a pool of chosen weapons, for a warrior of about their level. Ten draws without a legendary or
    /// heroic one among the first nine end with a legendary one.
    /// </summary>
    public static List<GameItem> DrawSpecialPool(
        IEnumerable<int> poolIDList,
        int count,
        UserWarrior _warrior,
        int rateUpScale,
        IRandom? chance = null
    )
    {
        chance ??= SeededRandom.Shared;
        var pool = new RarityLists<GameItem>(poolIDList.Select(instance.GetItemById).OfType<GameItem>());
        var drawn = new List<GameItem>();
        for (var draw = 0; draw < count; draw++)
        {
            var rarity = DrawOdds.SpecialPool.Rarity(chance.Range(0, 1000), rateUpScale);
            if (draw == 9 && drawn.All(item => item.itemRarity < RarityType.Legendary))
                rarity = (int)RarityType.Legendary;
            var item = Copy(pool.Pick(rarity, chance));
            item.setItemMainLevel(
                item.itemRarity == RarityType.Heroic ? 1 : chance.Range(-2, 3) + 9 * CommonUtil.HighestLevelOf(_warrior) / 10
            );
            drawn.Add(MissionItemGenerator.InitBasicAndAddOn(item, random, isLock: false));
        }
        return drawn;
    }

    /// <summary>
    /// Creates the item of a random gift. All rolls come from the gift's random source in a fixed order, so a stored seed gives the same
    /// item again; values that the caller fixes take no roll.
    /// </summary>
    /// <param name="itemId">A fixed item, or a negative number to draw one.</param>
    public GameItem? DrawGameItemWithRandom(
        IRandom? random,
        int warriorLv,
        int lowerRarity,
        int highestRarity,
        ItemType type,
        EquipmentType equipmentType,
        int itemId,
        int stackableQuantity
    )
    {
        GameItem? template;
        if (itemId >= 0)
        {
            template = GetItemById(itemId);
        }
        else
        {
            template = random == null ? null : DrawTemplate(random, lowerRarity, highestRarity, type, equipmentType);
        }
        if (template == null)
            return null;

        if (template.itemType is not (ItemType.Weapon or ItemType.Equipment))
        {
            var stack = Copy(template);
            stack.carryNumber = stackableQuantity;
            return stack;
        }
        if (random == null)
        {
            Debug.LogError("random can not be null in DrawGameItemWithRandom for weapon or equipment type");
            return null;
        }
        var gear = Copy(template);
        gear.quality = random.Range(0, 4);
        gear.setItemMainLevel(warriorLv + random.Range(0, 5));
        return MissionItemGenerator.InitBasicAndAddOn(gear, random, isLock: true);
    }

    /// <summary>A stack of a fixed item; not for gear.</summary>
    public GameItem? GetThisAllDeterminedGameItem(int itemId, int quantity) =>
        DrawGameItemWithRandom(null, 1, 1, 1, ItemType.NotDefined, EquipmentType.NotDefined, itemId, quantity);

    private GameItem? DrawTemplate(IRandom random, int lowerRarity, int highestRarity, ItemType type, EquipmentType slot)
    {
        if (type == ItemType.NotDefined)
            type = randomKinds[random.Range(0, randomKinds.Length)];
        var rarity =
            lowerRarity == highestRarity
                ? lowerRarity
                : Math.Min(highestRarity, Math.Max(lowerRarity, DrawOdds.Gift.Rarity(random.Range(1, 100))));
        switch (type)
        {
            case ItemType.Equipment:
                if (slot == EquipmentType.NotDefined)
                    slot = EquipTypeGrouping[random.Range(0, EquipTypeGrouping.Length)];
                if (ListOf(slot) is { } pieces)
                    return pieces.Pick(rarity, random);
                Debug.LogError("unhandled equipment type in DrawGameItemWithSeed");
                return null;
            case ItemType.Weapon:
                return weaponByRank.Pick(rarity, random);
            case ItemType.WeaponMaterial or ItemType.EquipMaterial when rarity >= 1:
                var first = type == ItemType.WeaponMaterial ? WEAPONSTONE_RARITY1 : ARMORSTONE_RARITY1;
                return GetItemById(first - 1 + Math.Min(rarity, (int)RarityType.Legendary));
            case ItemType.WeaponMaterial or ItemType.EquipMaterial:
                Debug.LogError("invalid rarity input in DrawGameItemWithSeed");
                return null;
            default:
                Debug.LogError("unhandled itemType in DrawGameItemWithRandom");
                return null;
        }
    }
}
