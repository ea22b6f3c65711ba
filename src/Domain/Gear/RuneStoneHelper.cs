using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

/// <summary>
/// Rolls the stats, rune socket and add-ons of new weapons and gear, and rerolls add-ons. The same seed gives the same item on every
/// machine.
/// </summary>
public static partial class RuneStoneHelper
{
    private const int SocketOpensAbove = 750;

    public static readonly IReadOnlyList<EffectType> randomAttack =
    [
        AttackUp,
        AddFireAtk,
        AddIceAtk,
        AddLightAtk,
        CriticalChance,
        CriticalDamage,
        SkillDamageUp,
        DashAttackUp,
        BackstabAttackUp,
        CounterAttackUp,
        XPPlus,
        PickCoinUp,
    ];

    public static readonly IReadOnlyList<EffectType> randomDefense =
    [
        HpUp,
        DefUp,
        AddFireDef,
        AddIceDef,
        AddLightDef,
        CritDef,
        PotionEffectUp,
        XPPlus,
        PickCoinUp,
    ];

    private static readonly EffectType[] randomGunEffect =
    [
        AttackUp,
        AddFireAtk,
        AddIceAtk,
        AddLightAtk,
        CriticalChance,
        CriticalDamage,
        SkillDamageUp,
        XPPlus,
        PickCoinUp,
    ];

    private static readonly EffectType[] randomAccessory =
    [
        HpUp,
        DefUp,
        AddFireDef,
        AddIceDef,
        AddLightDef,
        CritDef,
        AttackUp,
        AddFireAtk,
        AddIceAtk,
        AddLightAtk,
        CriticalChance,
        CriticalDamage,
        BombDamage,
        XPPlus,
        PickCoinUp,
    ];

    // One sequence fills all pools in this order: changing it changes what every stored seed gives.
    private static readonly SeededRandom poolRandom = new(12345);
    private static readonly AddonPool attackPool = new(randomAttack, 8, poolRandom);
    private static readonly AddonPool defensePool = new(randomDefense, 1, poolRandom);
    private static readonly AddonPool gunPool = new(randomGunEffect, 8, poolRandom);
    private static readonly AddonPool allPool = new(randomAccessory, 4, poolRandom);

    /// <summary>Rolls a new piece of gear. Cloaks get nothing, and skins have fixed add-ons.</summary>
    public static void Equip_GenerateLevelAndAddon(GameEquip equip, IRandom random, bool isLocked)
    {
        if (equip.equipType == EquipmentType.Cloak)
            return;
        if (equip.equipType == EquipmentType.Skin)
        {
            equip.equipDef = 0;
            if (MorphSkinLibraryDNA.skin.TryGetValue(equip.itemId, out var skin))
                equip.addOnEffect.AddRange(
                    skin.addon.Select(addon => new AddonEffectClass
                    {
                        effectType = addon.Key,
                        effectValue = addon.Value,
                        locked = false,
                    })
                );
            return;
        }
        equip.SetBackStaticContent();
        equip.itemResearchLv = RollSocket(random);
        equip.addOnEffect.AddRange(PoolOf(equip).Roll(AddonCount(equip), isLocked, random));
    }

    /// <summary>Rolls a new weapon. A locked add-on always shows the same effect.</summary>
    public static void Weapon_GenerateLevelAndAddon(GameWeapon weapon, IRandom random, bool isLocked)
    {
        weapon.weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(weapon);
        weapon.itemResearchLv = RollSocket(random);
        weapon.addOnEffect.AddRange(PoolOf(weapon).Roll(AddonCount(weapon), isLocked, random));
        if (weapon.addOnEffect is [.., { locked: true } waiting])
            waiting.effectType = ApUp;
    }

    /// <summary>Rerolls the add-ons of a piece of gear, except those whose bit is set.</summary>
    public static void Equip_OnlyGenerateAddon(GameEquip equip, IRandom random, int lockBit)
    {
        if (equip.equipType is not (EquipmentType.Cloak or EquipmentType.Skin))
            Reroll(equip.addOnEffect, PoolOf(equip), random, lockBit);
    }

    /// <summary>Rerolls the add-ons of a weapon, except those whose bit is set.</summary>
    public static void Weapon_OnlyGenerateAddon(GameWeapon weapon, IRandom random, int lockBit) =>
        Reroll(weapon.addOnEffect, PoolOf(weapon), random, lockBit);

    /// <summary>The highest value that an add-on of a piece can roll.</summary>
    public static int HighestValue(GameItem piece, EffectType effect) =>
        (piece is GameWeapon weapon ? PoolOf(weapon) : PoolOf((GameEquip)piece)).ValueOf(effect);

    private static void Reroll(List<AddonEffectClass> addons, AddonPool pool, IRandom random, int lockBit)
    {
        for (var index = 0; index < addons.Count; index++)
        {
            if ((lockBit & 1 << index) == 0)
                addons[index] = pool.Reroll(random);
        }
    }

    private static AddonPool PoolOf(GameEquip equip) =>
        equip.equipType is EquipmentType.Necklace or EquipmentType.Ring ? allPool : defensePool;

    private static AddonPool PoolOf(GameWeapon weapon) =>
        weapon.weaponType is WeaponType.Gun or WeaponType.TwoHandRifle ? gunPool : attackPool;

    private static int RollSocket(IRandom random) => random.Range(0, 1000) > SocketOpensAbove ? 1 : 0;

    private static int AddonCount(GameItem gear) => Math.Max(0, (int)gear.itemRarity - 1);
}
