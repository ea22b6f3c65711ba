using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

/// <summary>
/// Gives new weapons and gear their value, their rune socket and their add-ons, and rolls add-ons anew. The same source gives
/// the same thing, on every machine.
/// </summary>
public static class RuneStoneHelper
{
    private const int SocketOpensAbove = 750;

    public static readonly IReadOnlyList<EffectType> randomAttack =
    [
        AttackUp, AddFireAtk, AddIceAtk, AddLightAtk, CriticalChance, CriticalDamage, SkillDamageUp, DashAttackUp,
        BackstabAttackUp, CounterAttackUp, XPPlus, PickCoinUp,
    ];

    public static readonly IReadOnlyList<EffectType> randomDefense =
        [HpUp, DefUp, AddFireDef, AddIceDef, AddLightDef, CritDef, PotionEffectUp, XPPlus, PickCoinUp];

    private static readonly EffectType[] randomGunEffect =
        [AttackUp, AddFireAtk, AddIceAtk, AddLightAtk, CriticalChance, CriticalDamage, SkillDamageUp, XPPlus, PickCoinUp];

    private static readonly EffectType[] randomAccessorry =
    [
        HpUp, DefUp, AddFireDef, AddIceDef, AddLightDef, CritDef, AttackUp, AddFireAtk, AddIceAtk, AddLightAtk,
        CriticalChance, CriticalDamage, BombDamage, XPPlus, PickCoinUp,
    ];

    // One sequence fills all pools in this order: changing it changes what every stored seed gives.
    private static readonly Chance poolChance = new(12345);
    private static readonly AddonPool attackPool = new(randomAttack, 8, poolChance);
    private static readonly AddonPool defensePool = new(randomDefense, 1, poolChance);
    private static readonly AddonPool gunPool = new(randomGunEffect, 8, poolChance);
    private static readonly AddonPool allPool = new(randomAccessorry, 4, poolChance);

    /// <summary>Finishes a new piece of gear. Cloaks stay plain, and skins always add the same.</summary>
    public static void Equip_GenerateLevelAndAddon(GameEquip equip, IChance random, bool isLocked)
    {
        if (equip.equipType == EquipmentType.Cloak)
            return;
        if (equip.equipType == EquipmentType.Skin)
        {
            equip.equipDef = 0;
            if (MorphSkinLibraryDNA.skin.TryGetValue(equip.itemId, out var skin))
                equip.addOnEffect.AddRange(skin.addon.Select(addon => new AddonEffectClass { effectType = addon.Key, effectValue = addon.Value, locked = false }));
            return;
        }
        equip.equipDef = EquipGrowth.CalculateNewDefForEquip(equip);
        equip.itemResearchLv = Socket(random);
        equip.addOnEffect.AddRange(PoolOf(equip).New(AddonsOf(equip), isLocked, random));
    }

    /// <summary>Finishes a new weapon. The add-on that waits to be unlocked always shows the same effect.</summary>
    public static void Weapon_GenerateLevelAndAddon(GameWeapon weapon, IChance random, bool isLocked)
    {
        weapon.weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(weapon);
        weapon.itemResearchLv = Socket(random);
        weapon.addOnEffect.AddRange(PoolOf(weapon).New(AddonsOf(weapon), isLocked, random));
        if (weapon.addOnEffect is [.., { locked: true } waiting])
            waiting.effectType = ApUp;
    }

    /// <summary>Rolls the add-ons of a piece of gear anew, but for those whose bit is set.</summary>
    public static void Equip_OnlyGenerateAddon(GameEquip equip, IChance random, int lockBit)
    {
        if (equip.equipType is not (EquipmentType.Cloak or EquipmentType.Skin))
            RollAnew(equip.addOnEffect, PoolOf(equip), random, lockBit);
    }

    /// <summary>Rolls the add-ons of a weapon anew, but for those whose bit is set.</summary>
    public static void Weapon_OnlyGenerateAddon(GameWeapon weapon, IChance random, int lockBit) =>
        RollAnew(weapon.addOnEffect, PoolOf(weapon), random, lockBit);

    private static void RollAnew(List<AddonEffectClass> addons, AddonPool pool, IChance random, int lockBit)
    {
        for (var place = 0; place < addons.Count; place++)
        {
            if ((lockBit & 1 << place) == 0)
                addons[place] = pool.Any(random);
        }
    }

    private static AddonPool PoolOf(GameEquip equip) =>
        equip.equipType is EquipmentType.Necklace or EquipmentType.Ring ? allPool : defensePool;

    private static AddonPool PoolOf(GameWeapon weapon) =>
        weapon.weaponType is WeaponType.Gun or WeaponType.TwoHandRifle ? gunPool : attackPool;

    private static int Socket(IChance random) => random.Range(0, 1000) > SocketOpensAbove ? 1 : 0;

    private static int AddonsOf(GameItem gear) => Math.Max(0, (int)gear.itemRarity - 1);
}
