namespace GreyBastion.Domain;

/// <summary>The effects and upgrade costs of the home base's shops at each level.</summary>
public static class StaticUpgradeBasementData
{
    public const int HighestLevel = 100;

    /// <summary>Sewing gear, from worn to superior: the item, the level after which it is needed, and the increase per level.</summary>
    private static readonly int[][] materials =
    [
        [8006, 6, 5],
        [8007, 12, 4],
        [8008, 18, 3],
        [8009, 24, 2],
    ];

    /// <summary>The higher costs of the last four levels.</summary>
    private static readonly int[][] lastMaterials =
    [
        [450, 340, 240, 146],
        [460, 350, 250, 148],
        [470, 370, 270, 150],
        [500, 400, 300, 200],
    ];

    /// <summary>A level of a shop, from 1 to 100.</summary>
    public static BasementLevelData GetLevel(BasementShopEnum shop, int level)
    {
        var needed = new List<RewardsItemClass>
        {
            new() { ID = StaticWeaponData.COIN_ITEMID, Value = 20 * level * (level + 1) },
        };
        for (var kind = 0; kind < materials.Length; kind++)
            needed.Add(Material(level, kind));
        return new(
            Hp: 1500 + 500 * level,
            effect1: shop == BasementShopEnum.Info ? 0.25f * level : level,
            effect2: shop is BasementShopEnum.Accessory or BasementShopEnum.Weapon ? 0.25f * level : 0,
            needReputaion: 500 * ((level - 1) / 3),
            needItem: needed
        );
    }

    /// <summary>One of the two effects of a player's shop, in percent. A shop that was never upgraded is level 1.</summary>
    public static float getEffect(BasementShopEnum shop, int effect_1Or2, UserProfile profile)
    {
        profile.basementLevel.TryAdd(shop, 1);
        var level = GetLevel(shop, Math.Clamp(profile.basementLevel[shop], 1, HighestLevel));
        return effect_1Or2 == 1 ? level.effect1 : level.effect2;
    }

    private static RewardsItemClass Material(int level, int kind)
    {
        var (item, after, perLevel) = (materials[kind][0], materials[kind][1], materials[kind][2]);
        if (level <= after)
            return new();
        var beyond = level - (HighestLevel - lastMaterials.Length + 1);
        return new() { ID = item, Value = beyond >= 0 ? lastMaterials[beyond][kind] : perLevel * (level - after) };
    }
}
