namespace GreyBastion.Domain;

/// <summary>How weapons and gear grow with kind, rarity, level and quality, and what potions heal.</summary>
public static class EquipGrowth
{
    /// <summary>Scales of weapon attack and of gear defence.</summary>
    public const float WeaponScale = 2.5f,
        EquipmentScale = 1;

    /// <summary>Scale of the skill damage that intelligence and jewels give.</summary>
    public const int SkillDamageScale = 2;

    private const float ITEM_QUALITY_EFFECT = 1.2f;

    /// <summary>What an HP potion heals, by the level of the potion.</summary>
    public static readonly IReadOnlyList<int> PotionByLevel =
    [
        50,
        62,
        74,
        86,
        100,
        114,
        126,
        138,
        150,
        162,
        175,
        187,
        199,
        211,
        223,
        235,
        247,
        259,
        272,
        285,
        298,
        311,
        324,
        337,
        350,
        362,
        376,
        390,
        404,
        418,
        432,
        446,
        460,
        474,
        488,
        502,
        517,
        532,
        547,
        562,
        577,
        592,
        607,
        622,
        637,
        652,
        667,
        682,
        697,
        714,
        731,
        760,
        810,
        860,
        920,
        980,
        1040,
        1110,
        1180,
        1250,
        1330,
        1410,
        1500,
        1600,
        1700,
        1810,
        1930,
        2050,
        2180,
        2320,
        2470,
        2630,
        2800,
        2980,
        3170,
        3370,
        3590,
        3820,
        4060,
        4320,
        4600,
        4890,
        5200,
        5530,
        5880,
        6250,
        6650,
        7070,
        7520,
        8000,
    ];

    /// <summary>What it costs to raise the potion from a level.</summary>
    public static readonly IReadOnlyList<int> PotionCostByLevel =
    [
        100,
        150,
        200,
        250,
        300,
        360,
        420,
        560,
        630,
        700,
        770,
        840,
        1040,
        1120,
        1200,
        1280,
        1360,
        1620,
        1710,
        1800,
        1890,
        1980,
        2070,
        2160,
        2250,
        2340,
        2430,
        2800,
        2900,
        3000,
        3100,
        3200,
        3630,
        3740,
        3850,
        3960,
        4070,
        4180,
        4290,
        4400,
        4510,
        4620,
        5160,
        5280,
        5400,
        5520,
        5640,
        6240,
        6370,
        6500,
        6630,
        6760,
        7420,
        7560,
        7700,
        7840,
        7980,
        8700,
        8850,
        9000,
        9150,
        9300,
        9450,
        9600,
        9750,
        9900,
        10050,
        10880,
        11040,
        11200,
        11360,
        11520,
        12410,
        12580,
        12750,
        12920,
        13090,
        14040,
        14220,
        14400,
        14580,
        14760,
        15770,
        15960,
        16150,
        16340,
        16530,
        16720,
        16910,
        17100,
    ];

    /// <summary>The last level that heals more than the one before.</summary>
    public static int MaxPotionLevel => PotionByLevel.Count - 1;

    /// <summary>What a potion of a level heals; levels beyond the table count as its ends.</summary>
    public static int getPotionByLevel(int level) => PotionByLevel[Math.Clamp(level, 0, MaxPotionLevel)];

    /// <summary>The attack from which a weapon of this kind grows.</summary>
    public static float CalculateBaseAttackByWeaponType(WeaponType type) => WeaponTypeStats.Of(type).Attack;

    /// <summary>The defence from which a piece for this slot grows.</summary>
    public static float CalculateBaseDefenseByEquipType(EquipmentType slot) =>
        slot switch
        {
            EquipmentType.Helmet => 12,
            EquipmentType.Chest => 22,
            EquipmentType.Legs => 16,
            EquipmentType.Glasses or EquipmentType.Gloves => 8,
            EquipmentType.Shoes or EquipmentType.Necklace or EquipmentType.Ring => 6,
            EquipmentType.Cloak or EquipmentType.Skin => 0,
            _ => 10,
        };

    /// <summary>By how much a rarity multiplies every value.</summary>
    public static float ItemRarityEffect(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 1,
            RarityType.Uncommon => 1.5f,
            RarityType.Rare => 2,
            RarityType.Superior => 2.6f,
            RarityType.Legendary => 3.4f,
            _ => 3.4f * Rounding.Power(1.2f, (int)rarity - 5),
        };

    /// <summary>By how much each level multiplies a value.</summary>
    public static float LevelMultiplyByRarity(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 1.033f,
            RarityType.Uncommon => 1.034f,
            RarityType.Rare => 1.035f,
            RarityType.Superior => 1.036f,
            _ => 1.037f,
        };

    /// <summary>The part of a value that comes from quality alone.</summary>
    public static int ExtraEquipmentQualityValue(int zeroQualityValue, float value) =>
        Math.Max(0, Rounding.Nearest(value) - zeroQualityValue);

    /// <summary>A weapon's attack.</summary>
    public static int CalculateNewAttackForWeapon(GameWeapon weapon) => CalculateNewAttackForWeapon(weapon, weapon.quality);

    /// <summary>The attack that a weapon would have with another quality.</summary>
    public static int CalculateNewAttackForWeapon(GameWeapon weapon, int quality)
    {
        var attack = CalculateBaseAttackByWeaponType(weapon.weaponType);
        return ScaleStat(attack * WeaponScale, attack * 0.272f, weapon, quality);
    }

    /// <summary>The attack that a weapon of the catalogue has at a level and quality.</summary>
    public static int CalculateNewAttackForWeapon(int itemId, int level, int quality) =>
        CalculateNewAttackForWeapon((GameWeapon)AtLevel(itemId, level), quality);

    /// <summary>A piece of gear's defence.</summary>
    public static float CalculateNewDefForEquip(GameEquip gear) => CalculateNewDefForEquip(gear, gear.quality);

    /// <summary>The defence that a piece of gear would have with another quality.</summary>
    public static float CalculateNewDefForEquip(GameEquip gear, int quality) =>
        ScaleStat(CalculateBaseDefenseByEquipType(gear.equipType) * EquipmentScale, 0, gear, quality);

    /// <summary>The defence that a piece of the catalogue has at a level and quality.</summary>
    public static float CalculateNewDefForEquip(int itemId, int level, int quality) =>
        CalculateNewDefForEquip((GameEquip)AtLevel(itemId, level), quality);

    /// <summary>The skill damage that a piece of gear has with a quality.</summary>
    public static int CalculateNewSkillDamageForEquip(GameEquip gear, int quality) =>
        ScaleStat(CalculateBaseDefenseByEquipType(gear.equipType) * EquipmentScale * 2 * SkillDamageScale, 0, gear, quality);

    /// <summary>The skill damage that a piece of the catalogue has at a level and quality, even above the level cap.</summary>
    public static int CalculateNewSkillDamageForEquip(int itemId, int level, int quality)
    {
        var gear = (GameEquip)StaticWeaponData.instance.CloneItem(itemId)!;
        gear.itemMainLevel = level;
        return CalculateNewSkillDamageForEquip(gear, quality);
    }

    /// <summary>A curve that reaches the base value at level 11; low levels gain at least a point each.</summary>
    private static int ScaleStat(float value, float extra, GameItem item, int quality)
    {
        var (level, perLevel) = (item.itemMainLevel, LevelMultiplyByRarity(item.itemRarity));
        var curve = Rounding.Up(value * Rounding.Power(perLevel, level - 11) + extra);
        var minimum = Rounding.Up(value * Rounding.Power(perLevel, -10)) + level - 1;
        return Rounding.Up(Math.Max(curve, minimum) * ItemRarityEffect(item.itemRarity) * Rounding.Power(ITEM_QUALITY_EFFECT, quality));
    }

    private static GameItem AtLevel(int itemId, int level)
    {
        var item = StaticWeaponData.instance.CloneItem(itemId)!;
        item.setItemMainLevel(level);
        return item;
    }

    /// <summary>The damage of bombs and combat skills that a warrior's intelligence gives.</summary>
    public static int SkillDamage(int intelligence) => SkillDamageScale * (intelligence + 20);
}
