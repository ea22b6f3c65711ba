/*
 * Looks up the timed buff of a food by item id in a fixed table, handing out the same immutable
 * record on each call for an id. An id without a row gives null, and the antidote is one of those,
 * so a caller has to handle it apart from the buffs.
 */
using static GreyBastion.Domain.BuffType;

namespace GreyBastion.Domain;

/// <summary>The timed buff that a food gives.</summary>
public sealed record FoodBuff(BuffType Buff, int Seconds, int Strength)
{
    /// <summary>The food that removes all debuffs and gives no buff.</summary>
    public const int Antidote = 8321;

    /// <summary>
    /// Seconds come before strength, and both are ints, so swapped numbers would still compile:
    /// 8309 lasts 120 seconds at strength 30. An id entered twice doesn't throw here; the later row
    /// silently replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<int, FoodBuff> byItem = new()
    {
        [8301] = new(Healing, 30, 1),
        [8302] = new(Powerup_Attack, 120, 15),
        [8303] = new(Powerup_Defense, 120, 15),
        [8304] = new(Powerup_CriticalChange, 120, 5),
        [8305] = new(Powerup_CriticalDamage, 120, 50),
        [8306] = new(ExpBonus, 120, 20),
        [8307] = new(CoinBonus, 120, 20),
        [8308] = new(Healing, 30, 2),
        [8309] = new(Powerup_Attack, 120, 30),
        [8310] = new(Powerup_Defense, 120, 30),
        [8311] = new(Powerup_CriticalChange, 120, 8),
        [8312] = new(Powerup_CriticalDamage, 120, 80),
        [8313] = new(ExpBonus, 120, 40),
        [8314] = new(CoinBonus, 120, 40),
        [8315] = new(Powerup_AddFireDef, 120, 20),
        [8316] = new(Powerup_AddIceDef, 120, 20),
        [8317] = new(Powerup_AddLightDef, 120, 20),
        [8318] = new(Powerup_AddFireDef, 120, 40),
        [8319] = new(Powerup_AddIceDef, 120, 40),
        [8320] = new(Powerup_AddLightDef, 120, 40),
    };

    /// <summary>The buff of a food; null when it gives none.</summary>
    public static FoodBuff? Of(int itemId) => byItem.GetValueOrDefault(itemId);
}
