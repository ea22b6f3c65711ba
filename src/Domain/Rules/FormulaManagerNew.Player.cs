/*
 * Builds a warrior's stat sheet. CalculatePlayerAbilitiesValue fills in the basic values, lets
 * weapon, weapon skill, gear, accessories, cards and skill tree add to the sheet's bonus fields,
 * and then turns the sums into totals. The order matters: a bonus summed after its total is lost,
 * and ScaleElements needs the finished attack and health. Equipped items are found in two steps,
 * from slot to bag id to item, and a slot that leads to no item adds nothing. Beside this stand
 * the potion's healing formula and lookups by weapon type.
 */
namespace GreyBastion.Domain;

public static partial class FormulaManagerNew
{
    /// <summary>Stands for the weapon slot that a warrior has in hand.</summary>
    public const int WeaponInHand = 4;

    /// <summary>The share of all health that a potion gives back; bonuses to potions add to it.</summary>
    public const float PotionHeal = 0.35f;

    /// <summary>
    /// Slots whose gear counts; weapons are left out because WeaponIn finds them.
    /// </summary>
    private static readonly EquipmentType[] statSlots =
    [
        EquipmentType.Helmet,
        EquipmentType.Chest,
        EquipmentType.Legs,
        EquipmentType.Gloves,
        EquipmentType.Necklace,
        EquipmentType.Ring,
        EquipmentType.Shoes,
        EquipmentType.Glasses,
        EquipmentType.Skin,
    ];

    /// <summary>The stat sheet of a warrior, using the player's skill tree.</summary>
    /// <param name="weaponIndex">The weapon slot to fight with, or <see cref="WeaponInHand"/>.</param>
    public static WarriorInfo CalculatePlayerAbilitiesValue(UserWarrior warrior, int weaponIndex = WeaponInHand) =>
        CalculatePlayerAbilitiesValue(
            warrior,
            weaponIndex,
            SaveDataManager.GetProfile().userSkillTree,
            SaveDataManager.GetProfile().userExpSkillMap
        );

    /// <summary>The stat sheet of a warrior: attributes, skills, weapon, gear, accessories and cards.</summary>
    /// <inheritdoc cref="CalculatePlayerAbilitiesValue(UserWarrior, int)"/>
    public static WarriorInfo CalculatePlayerAbilitiesValue(
        UserWarrior warrior,
        int weaponIndex,
        Dictionary<SkillTreeType, SkillTreeData> skills,
        Dictionary<WeaponType, WeaponExp>? weaponSkills = null
    )
    {
        CommonUtil.RefreshAllAttributeByAbility(warrior);
        // Counts the levels above the first, so a level 1 warrior gets no level bonus.
        var levels = warrior.warriorLv - 1;
        var sheet = new WarriorInfo
        {
            basicHp = warrior.warriorMaxHp + CommonUtil.LEVEL_TO_HP_RATIO * levels,
            basicFp = warrior.warriorMaxFp,
            basicATK = warrior.warriorAtk + levels,
            basicDEF = warrior.warriorDef + levels,
            basicCriticalChance = warrior.warriorCriticalChance,
            basicCriticalDamage = warrior.warriorCriticalDamage,
            skillDamage = EquipGrowth.SkillDamage(warrior.warriorIntelligence),
            fasterReloadSpeed = 10,
            dodgeEffectiveTime = 0.62f,
        };
        // WeaponInHand is a marker and is swapped for the warrior's current slot; any other number
        // is used as the slot itself.
        var weapon = WeaponIn(warrior, weaponIndex == WeaponInHand ? warrior.warriorCurrentWeapon : weaponIndex);
        if (weapon != null)
        {
            AddAddOns(ref sheet, weapon.addOnEffect);
            AddRune(ref sheet, weapon.stone, weapon.getEquipFinalValue());
            AddSecondaryValue(ref sheet, weapon);
        }
        // Without a weapon the skill of bare hands counts. A missing map or entry gives an empty
        // list, so nothing is added.
        foreach (var (effect, amount) in weaponSkills?.GetValueOrDefault(weapon?.weaponType ?? WeaponType.Punch)?.expEffect ?? [])
            AddAmount(ref sheet, effect, amount);
        foreach (var slot in statSlots)
            AddEquipEffect(ref sheet, warrior, slot);
        foreach (var bagId in warrior.warriorAccessorySlot.Values)
            if (warrior.warriorAccessoryBag.GetValueOrDefault(bagId) is { } accessory)
                AddAmount(ref sheet, accessory.effectType, accessory.itemEffect);
        SetupCards(ref sheet, warrior);
        FormulaSkillTree.CalculateSkillTreeEffect(ref sheet, skills);

        ApplyWeapon(ref sheet, weapon);
        // Flat bonuses are summed before the percentage, and the factor that attack cards lower
        // comes last: (500 + 300) * 1.25 * 0.9 = 900.
        sheet.hp = (sheet.basicHp + sheet.hpFromEquip) * (sheet.hpAddOn / 100 + 1) * sheet.hpModify;
        sheet.defense = (sheet.basicDEF + sheet.defFromEquip) * (sheet.defAddOn / 100 + 1);
        sheet.fp = sheet.basicFp + sheet.fpFromEquip;
        sheet.criticalChangeRate = sheet.basicCriticalChance + sheet.criticalChangeRateFromEquip;
        sheet.criticalDamageRate = sheet.basicCriticalDamage + sheet.criticalDamageFromEquip;
        ScaleElements(ref sheet);
        sheet.fasterReloadSpeed = Math.Clamp(sheet.fasterReloadSpeed, 10, 13);
        // A bonus of 20 gives 0.35 * 20 / 100 = 0.07, the extra share alone. Passed to
        // PotionHealing as bonusShare, it is divided by 0.35 again and heals 1.2 times as much.
        sheet.combatItemFinalEffect = PotionHeal * sheet.hpPotionEffectBonus / 100;
        sheet.criticalResist = Math.Min(sheet.criticalResist, 100);
        return sheet;
    }

    /// <summary>What the player's potion heals: a share of his health or the amount of its level, whichever is more.</summary>
    /// <param name="maxHp">His full health.</param>
    /// <param name="bonusShare">What bonuses to potions add to his share; the amount of the level grows as much.</param>
    /// <param name="level">The potion's level.</param>
    public static float PotionHealing(float maxHp, float bonusShare, int level) =>
        MathF.Max(maxHp * PotionHeal, EquipGrowth.getPotionByLevel(level)) * (1 + bonusShare / PotionHeal);

    /// <summary>What one use of a weapon kind costs.</summary>
    public static int getUseWeaponEnergy(WeaponType type) => WeaponTypeStats.Of(type).Energy;

    /// <summary>The damage variance of a weapon type, in percent.</summary>
    public static float CalVarianceByWeaponType(WeaponType type) => WeaponTypeStats.Of(type).DamageVariance;

    /// <summary>
    /// Without a weapon, the sheet's pace, variance and weapon_1_Atk are left as they were.
    /// </summary>
    private static void ApplyWeapon(ref WarriorInfo sheet, GameWeapon? weapon)
    {
        // A use costs at least 4, however little energy the type itself asks for.
        sheet.weaponReduceEnergy = Math.Max(4, getUseWeaponEnergy(weapon?.weaponType ?? WeaponType.Punch));
        sheet.attack = sheet.basicATK + sheet.attackFromEquip;
        sheet.weaponAtk = 1;
        if (weapon != null)
        {
            sheet.weapon_1_Atk = weapon.getEquipFinalValue();
            // The strength part goes into weaponAtk only; attack below takes the weapon's bare
            // value.
            sheet.weaponAtk = sheet.weapon_1_Atk + CommonUtil.StrengthToAtk * 10;
            sheet.weaponPace = WeaponTypeStats.Of(weapon.weaponType).RatedPace;
            sheet.currentWeaponVariance = CalVarianceByWeaponType(weapon.weaponType);
            sheet.attack += sheet.weapon_1_Atk;
        }
        // The percentage comes after the weapon's value was added and so raises it too: 80 + 120
        // with an attackAddOn of 10 gives 220.
        sheet.attack *= sheet.attackAddOn / 100 + 1;
    }

    /// <summary>The elements of add-ons count once more for every 75 attack and every 150 health.</summary>
    private static void ScaleElements(ref WarriorInfo sheet)
    {
        // The cast cuts the fraction: 160 attack gives 3.13, so 3, and anything from 0 to just
        // under 75 gives 1.
        var strength = (int)(sheet.attack / 75 + 1);
        sheet.fireDamage = sheet.fireDamageFromEquip + sheet.fireDamageAddOn * strength;
        sheet.iceDamage = sheet.iceDamageFromEquip + sheet.iceDamageAddOn * strength;
        sheet.thunderDamage = sheet.thunderDamageFromEquip + sheet.thunderDamageAddOn * strength;
        // Reads the finished hp: 400 gives 3.67, so 3.
        var health = (int)(sheet.hp / 150 + 1);
        sheet.fireResist = sheet.fireResistFromEquip + sheet.fireDefAddOn * health;
        sheet.iceResist = sheet.iceResistFromEquip + sheet.iceDefAddOn * health;
        sheet.thunderResist = sheet.thunderResistFromEquip + sheet.thunderDefAddOn * health;
    }

    private static GameWeapon? WeaponIn(UserWarrior warrior, int slot)
    {
        if (!warrior.warriorWeaponSlot.TryGetValue(slot, out var bagId) || warrior.warriorGearSlot.GetValueOrDefault(bagId) is not { } item)
            return null;
        // Logged but not thrown: the cast below then gives null, and the warrior counts as
        // unarmed.
        if (item is not GameWeapon)
            Debug.LogError($"Item: {item.itemId} itemType:{item.itemType} is not a weapon");
        return item as GameWeapon;
    }

    private static void AddEquipEffect(ref WarriorInfo sheet, UserWarrior warrior, EquipmentType slot)
    {
        if (!warrior.warriorEquipSlot.TryGetValue(slot, out var bagId) || warrior.warriorGearSlot.GetValueOrDefault(bagId) is not { } item)
            return;
        // An item of the wrong kind adds nothing at all, not even its add-ons or rune.
        if (item is not GameEquip gear)
        {
            Debug.LogError($"[WRONG TYPE]{bagId} wrong {item.itemId}");
            return;
        }
        // The main value counts as defence if the gear names no effect, and as health if it names
        // one, whichever that is.
        AddAmount(ref sheet, gear.effectType == EffectType.None ? EffectType.DefUp : EffectType.HpUp, gear.getEquipFinalValue());
        // Goes by the gear's own type, not by the slot it was found in.
        if (gear.equipType is EquipmentType.Helmet or EquipmentType.Chest or EquipmentType.Legs)
            AddSecondaryValue(ref sheet, gear);
        else if (gear.equipType is EquipmentType.Necklace or EquipmentType.Ring)
            sheet.skillDamage += gear.equipSkillDamage;
        AddAddOns(ref sheet, gear.addOnEffect);
        AddRune(ref sheet, gear.stone, gear.getEquipFinalValue());
    }

    private static void AddSecondaryValue(ref WarriorInfo sheet, GameItem item)
    {
        // An item without an entry adds no second value. AddAmount sets the unit, so an effect
        // such as DodgeUp is stored as a share.
        if (StaticWeaponData.instance.effectTypeByEquipId.TryGetValue(item.itemId, out var effect))
            AddAmount(ref sheet, effect, item.getEquipSecondaryValue());
    }
}
