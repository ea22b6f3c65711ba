using static GreyBastion.Game.EffectType;

namespace GreyBastion.Game;

/// <summary>The accessories: twelve kinds, each in five rarities with its own amount.</summary>
internal static class AccessoryRows
{
    private static readonly string[] makes = ["Chipped", "Polished", "Silver", "Golden", "Radiant"];

    public static readonly ItemRow[] All =
    [
        .. Kind(10001, HpUp, "Heart", 10, 20, 35, 45, 60),
        .. Kind(10006, AttackUp, "Fist", 7, 15, 20, 25, 35),
        .. Kind(10011, CriticalChance, "Eye", 3, 5, 8, 10, 15),
        .. Kind(10016, CriticalDamage, "Fang", 20, 35, 60, 80, 100),
        .. Kind(10021, DefUp, "Shield", 7, 12, 16, 20, 25),
        .. Kind(10026, ApUp, "Breath", 10, 20, 30, 40, 50),
        .. Kind(10031, PickCoinUp, "Magnet", 10, 20, 30, 40, 50),
        .. Kind(10036, XPPlus, "Quill", 10, 20, 30, 40, 50),
        .. Kind(10051, SkillDamageUp, "Star", 10, 20, 30, 40, 50),
        .. Kind(10056, PotionEffectUp, "Vial", 4, 8, 12, 16, 20),
        .. Kind(10061, DodgeUp, "Feather", 2, 4, 6, 8, 10),
        .. Kind(10066, DashAttackUp, "Spur", 2, 4, 6, 8, 10),
    ];

    /// <summary>One kind, from Worn to Legendary.</summary>
    private static IEnumerable<ItemRow> Kind(int firstId, EffectType acts, string name, params int[] amounts) =>
        amounts.Select((amount, step) =>
            new ItemRow(firstId + step, RarityType.Worn + step, ItemType.Accessory, $"{makes[step]} {name} Charm", 0, amount, 0, acts));
}
