namespace GreyBastion.Domain;

/// <summary>
/// A fighter's computed stats. It is a struct so that recomputing it allocates nothing. Critical stats are in percent, bonuses are fractions, and
/// factors default to 1.
/// </summary>
public struct WarriorInfo()
{
    // Final combat stats.
    public float hp,
        fp,
        attack,
        defense;
    public float criticalChangeRate = 5,
        criticalDamageRate = 30,
        criticalResist;
    public float fireDamage,
        iceDamage,
        thunderDamage,
        fireResist,
        iceResist,
        thunderResist;

    /// <summary>Damage of bombs and combat skills.</summary>
    public float skillDamage = 25;

    /// <summary>Share of the target's defence that attacks ignore.</summary>
    public float DefPenetration;

    /// <summary>Attack of the held weapon; 0 for units that fight without one.</summary>
    public float weaponAtk;

    /// <summary>How often the held weapon strikes, for the damage rating.</summary>
    public float weaponPace = 1;

    /// <summary>The damage variance, in percent.</summary>
    public float currentWeaponVariance;

    /// <summary>What one use of the weapon costs.</summary>
    public float weaponReduceEnergy;

    // Factors.
    public float rageDamage = 1,
        sprintAttackDamage = 1,
        backstabAttackDamage = 1;
    public float runSpeed = 1,
        spSpeed = 1,
        fpSpeed = 1,
        sprintFpValue = 1;

    /// <summary>Factor on the whole of <see cref="hp"/>; some cards pay for attack with it.</summary>
    public float hpModify = 1;

    /// <summary>11 is the usual speed.</summary>
    public float attackSpeed = 11;

    /// <summary>From 10 to 13 for players.</summary>
    public float fasterReloadSpeed;

    /// <summary>How long a roll protects, in seconds.</summary>
    public float dodgeEffectiveTime = 0.58f;

    // Bonuses.
    public float comboAtk,
        dodgeChangeRate,
        expBonus,
        coinBonus,
        rareItemBonus;

    /// <summary>How much more a potion heals, in percent.</summary>
    public float hpPotionEffectBonus;

    /// <summary>The same as a share of all health.</summary>
    public float combatItemFinalEffect;

    // Carried supplies.
    public float hpPotionLimit = 1,
        bulletAddLimit,
        ammoPickup;

    /// <summary>Rage at the start of a battle.</summary>
    public int StartSp;

    /// <summary>The power rating of cards that trigger in battle.</summary>
    public int CardSpecialEffect;

    /// <summary>Levels bought in the skill trees.</summary>
    public int unlockedTalents;

    // The ratings: damage, toughness and skill make up power.
    public float damageDPS = 1,
        toughness = 1,
        skillPower = 1,
        power;

    // The components of the final stats: base values, flat gear bonuses and percentages.
    public float basicHp,
        basicFp,
        basicATK,
        basicDEF,
        basicCriticalChance,
        basicCriticalDamage;
    public float hpFromEquip,
        fpFromEquip,
        attackFromEquip,
        defFromEquip,
        criticalChangeRateFromEquip,
        criticalDamageFromEquip;
    public float fireDamageFromEquip,
        iceDamageFromEquip,
        thunderDamageFromEquip;
    public float fireResistFromEquip,
        iceResistFromEquip,
        thunderResistFromEquip;
    public float hpAddOn,
        defAddOn,
        attackAddOn;

    /// <summary>Elements from add-ons; they grow with attack and health.</summary>
    public float fireDamageAddOn,
        iceDamageAddOn,
        thunderDamageAddOn,
        fireDefAddOn,
        iceDefAddOn,
        thunderDefAddOn;

    /// <summary>Attack of the weapon in hand.</summary>
    public float weapon_1_Atk;
}
