namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>The cap on critical chance, in percent.</summary>
    public const int MaxCriticalChance = 60;

    /// <summary>The share of an amount of fire, ice or lightning that an armed fighter deals.</summary>
    public const float ElementShare = 1 / 1.5f;

    /// <summary>The damage of a melee or gun hit. Of the type <see cref="DamageType.NoDamage"/> it is all fire.</summary>
    /// <param name="stabType">The move behind the hit; <see cref="SkillTreeType.None"/> for an ordinary one.</param>
    public static DamageInfo CalculateRealDamage(AbilitiesData attacker, AbilitiesData defender, SkillTreeType stabType)
    {
        var weapon = attacker.currentWeaponType;
        var isElemental = !IsMeleeWeapon(weapon) && attacker.CheckGunCard();
        var damage = isElemental ? ElementalShot(attacker, defender, weapon) : PlainDamage(attacker, defender, weapon);
        var type = DamageType.Normal;
        switch (stabType)
        {
            case SkillTreeType.None or SkillTreeType.isGunFire:
                damage *= attacker.damagePower;
                if (RollCritical(attacker, defender, out var extra))
                {
                    type = DamageType.Critical;
                    damage += damage * 0.01f * extra;
                }
                attacker.LifeSteal(ConditionType.Normal, damage);
                break;
            case SkillTreeType.Backstab:
                type = DamageType.Backstab;
                damage *= attacker.baseBackstabAttackDamage * 1.7f;
                attacker.LifeSteal(ConditionType.BackStab, damage);
                break;
            case SkillTreeType.RageAttack:
                type = DamageType.Skill;
                damage *= attacker.rageDamage * 2.5f;
                if (weapon == WeaponType.Gun)
                {
                    damage *= defender.saveHandGunSkillDamagePercent / 100;
                    defender.WearDownHandGunSkill();
                }
                attacker.LifeSteal(ConditionType.Rage, damage);
                break;
            case SkillTreeType.SprintAttack:
                type = DamageType.SprintAttack;
                damage *= attacker.baseSprintAttackDamage * 1.5f;
                attacker.LifeSteal(ConditionType.Dash, damage);
                break;
        }
        return new(AtLeastOne(damage), isElemental ? DamageType.NoDamage : type);
    }

    private static float PlainDamage(AbilitiesData attacker, AbilitiesData defender, WeaponType weapon)
    {
        var damage = RandomiseDamage(attacker.currentAttack, Math.Min(attacker.WeaponVariance / 100, 0.2f));
        var defence = DefenceOf(defender, attacker);
        if (attacker.roleType == RoleType.Player)
        {
            damage = (int)(damage / 1.3f);
            defence *= 1 - attacker.DefPenetration;
        }
        else
            defence *= 1.3f;
        return ApplyDefence(damage, defence) * DamageByWeaponType(attacker, defender, weapon);
    }

    /// <summary>The damage of a shot that a card for guns turned into fire. Zombies take as much more of it as of other shots.</summary>
    private static float ElementalShot(AbilitiesData attacker, AbilitiesData defender, WeaponType weapon) =>
        CalculateElementDamage(attacker, defender, ElementType.GunUp).damage
        * (defender.roleType == RoleType.Enemy_Zombie ? AgainstZombies(weapon) : 1);

    /// <summary>The damage of a hit on a crate or another breakable object.</summary>
    public static DamageInfo CalculateRealDamageByObject(AbilitiesData attacker, AbilitiesData defender)
    {
        var weapon = attacker.currentWeaponType;
        var damage = attacker.currentAttack;
        if (IsMeleeWeapon(weapon))
        {
            if (attacker.isSprintAttack)
                damage *= attacker.baseSprintAttackDamage;
        }
        else if (!attacker.IsBossRole())
        {
            damage *=
                attacker.IsGameEnemy() ? 0.15f
                : weapon == WeaponType.TwoHandRifle ? 0.3f
                : 1.2f;
            // No object of the game has this role.
            if (defender.roleType == RoleType.Enemy_Zombie)
                damage *= 10;
        }
        damage = (int)(RandomiseDamage(damage, 0.03f) / EquipGrowth.WeaponScale);
        damage = (int)(ApplyDefence(damage, defender.warrior?.warriorDef ?? 0) * attacker.damagePower);
        if (!attacker.IsUsingWeaponSkill)
            return new(AtLeastOne(damage), DamageType.Normal);
        return new(AtLeastOne(damage * attacker.rageDamage / getWeaponSkillHitCount(weapon)), DamageType.Skill);
    }

    /// <summary>The damage of a fixed amount after defence: grenades, poison, turrets, kicks and the like.</summary>
    public static DamageInfo CalculateRealDamageByValue(AbilitiesData attacker, AbilitiesData defender, int amount) =>
        new(AtLeastOne(ApplyDefence(RandomiseDamage(Math.Max(1, amount), 0.03f), DefenceOf(defender, attacker))), DamageType.Normal);

    /// <summary>The fire, ice or lightning damage of a hit. With a gun card, the whole hit becomes fire.</summary>
    public static DamageInfo CalculateElementDamage(AbilitiesData attacker, AbilitiesData defender, ElementType element) =>
        element switch
        {
            ElementType.Fire => CalculateElementDamageByValue(attacker, defender, element, attacker.currentFireDamage, false),
            ElementType.Ice => CalculateElementDamageByValue(attacker, defender, element, attacker.currentIceDamage, false),
            ElementType.Light => CalculateElementDamageByValue(attacker, defender, element, attacker.currentLightDamage, false),
            ElementType.GunUp => CalculateElementDamageByValue(
                attacker,
                defender,
                ElementType.Fire,
                attacker.currentAttack + attacker.currentFireDamage + attacker.currentIceDamage + attacker.currentLightDamage,
                false
            ),
            _ => new(0, DamageType.Normal),
        };

    /// <summary>Element damage after resistance. The attacker may already be destroyed; its stats still apply.</summary>
    /// <param name="isSkill">Skills ignore what the weapon in hand does to element damage.</param>
    public static DamageInfo CalculateElementDamageByValue(
        AbilitiesData attacker,
        AbilitiesData defender,
        ElementType element,
        float amount,
        bool isSkill
    )
    {
        var (type, defence) = element switch
        {
            ElementType.Fire => (DamageType.Element_Fire, defender.currentFireDef),
            ElementType.Ice => (DamageType.Element_Ice, defender.currentIceDef),
            ElementType.Light => (DamageType.Element_Light, defender.currentLightDef),
            _ => (DamageType.Normal, 0f),
        };
        if (amount <= 0)
            return new(0, type);
        if (!attacker.IsDestroyed && attacker.WeaponAtk > 0)
            amount = (int)(amount * ElementShare);
        amount = ApplyDefence(amount, defence);
        if (!isSkill)
            amount *= attacker.currentWeaponType switch
            {
                WeaponType.TwoHandRifle => 0.3f,
                WeaponType.Gun => 1.2f,
                _ => 1,
            };
        if (defender.roleType == RoleType.Enemy_Boss && IsWeakness(element, defender.element))
            amount *= 1.6f;
        if (attacker.roleType == RoleType.Enemy_Boss)
            amount *= attacker.damagePower;
        return new(Math.Max(1, (int)amount), type);
    }

    /// <summary>The hit category: 1 a normal hit, 2 a strong move, 3 a hit without elements, 4 anything else.</summary>
    public static int getAtkType(DamageType type) =>
        type switch
        {
            DamageType.Normal or DamageType.Critical or DamageType.NoDamage or DamageType.AntiCritical => 1,
            DamageType.Skill or DamageType.SprintAttack => 2,
            DamageType.NormalWithoutElement => 3,
            _ => 4,
        };

    /// <summary>Whether a buff is beneficial.</summary>
    public static bool IsBuff(BuffType type) =>
        type
            is >= BuffType.Healing
                and <= BuffType.Soul
                or >= BuffType.BloodyAtt
                and <= BuffType.AbideAtt
                or >= BuffType.AngerAtt
                and <= BuffType.Powerup_AddLightDef;

    /// <summary>Whether a buff is applied to enemies.</summary>
    public static bool getBuffTargetIsItEnemy(BuffType type) => type is >= BuffType.Burning and <= BuffType.Burning_Blue;

    /// <summary>An enemy's defence bonus for being above the player's level, up to 100 levels; negative for lower levels.</summary>
    public static float CalculateExtraDefense(int playerLevel, int enemyLevel, float defence) =>
        Math.Clamp(enemyLevel - playerLevel, -100, 100) / 100f * defence;

    /// <summary>Critical chance left after the defender's critical defence, both in points.</summary>
    public static float ConvertCriticalPointToPercent(float points, float defence) => points * (1 - defence * 0.01f);

    /// <summary>The gun damage factor for an attacker and defender. Zombies take much more.</summary>
    public static float DamageByWeaponType(AbilitiesData attacker, AbilitiesData defender, WeaponType weapon)
    {
        if (IsMeleeWeapon(weapon))
            return 1;
        var (rifle, gun) = (attacker.roleType, defender.roleType) switch
        {
            (RoleType.Enemy_MiniBoss, _) => (0.8f, 0.8f),
            (RoleType.Enemy_Boss, _) => (1, 1),
            (RoleType.Player, RoleType.Enemy_Boss) => (0.13f, 0.45f),
            (RoleType.Player, _) => (0.2f, 0.75f),
            _ => (0.18f, 0.25f),
        };
        return (weapon == WeaponType.TwoHandRifle ? rifle : gun)
            * (defender.roleType == RoleType.Enemy_Zombie ? AgainstZombies(weapon) : 1);
    }

    private static float AgainstZombies(WeaponType weapon) => weapon == WeaponType.TwoHandRifle ? 7.5f : 5;

    private static bool RollCritical(AbilitiesData attacker, AbilitiesData defender, out float extra)
    {
        var roll = FormulaManagerNew.MethodRandom.Range(0f, 100f);
        var (criticalChance, defence) = (attacker.currentCriticalChangeRate, defender.baseCritDef);
        extra = attacker.currentCriticalDamageRate;
        if (roll >= MaxCriticalChance)
            return false;

        // Units without a weapon have no critical stats, so their level is used instead.
        var isBoss = attacker.roleType is RoleType.Enemy_MiniBoss or RoleType.Enemy_Boss;
        if (attacker.WeaponAtk <= 0)
        {
            var level = LevelOf(attacker);
            criticalChance =
                isBoss ? level
                : IsMeleeWeapon(attacker.currentWeaponType) ? level / 2
                : level / 10;
            extra = criticalChance * 0.5f + 30;
        }
        if (defender.WeaponAtk <= 0)
            defence = LevelOf(defender) / (isBoss ? 2 : 5) + 5;
        return roll < ConvertCriticalPointToPercent(criticalChance, defence);
    }

    private static float DefenceOf(AbilitiesData defender, AbilitiesData attacker)
    {
        var defence = defender.currentDefense;
        return attacker.roleType == RoleType.Player && defender.IsGameEnemy()
            ? defence + CalculateExtraDefense(LevelOf(attacker), LevelOf(defender), defence)
            : defence;
    }

    private static int LevelOf(AbilitiesData fighter) => fighter.warrior?.warriorLv ?? 0;

    private static bool IsWeakness(ElementType attack, ElementType boss) =>
        (attack, boss)
            is
                (ElementType.Ice, ElementType.Fire)
                or
                (ElementType.Light, ElementType.Ice)
                or
                (ElementType.Fire, ElementType.Light);

    /// <summary>A random integer within a fraction of the amount.</summary>
    private static float RandomiseDamage(float amount, float share) =>
        FormulaManagerNew.getNextMethodRandom((int)(amount - share * amount), (int)(amount + share * amount));

    /// <summary>Damage after defence: half when the two are equal.</summary>
    private static float ApplyDefence(float damage, float defence) => damage <= 0 ? 0 : damage * damage / (damage + Math.Max(0, defence));

    private static int AtLeastOne(float damage) => Math.Max(1, Rounding.Nearest(damage));
}
