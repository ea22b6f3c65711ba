/*
 * Maps each BuffType to the functions that carry it out. Worth turns a buff's scale into its
 * value, Apply runs with the bearer and the buff, and End undoes what would otherwise last.
 * Lasting effects go into the bearer's Sum or Unit and are put back to neutral by End, while heals
 * and harm change health at once and have no End. The table is shared by all fighters, so whatever
 * must be remembered between applications, such as brokenLevel or healCount, sits on the bearer or
 * the buff. Rave and Recover also finish a buff early by setting its count to 0.
 */
using static GreyBastion.Domain.BuffType;

namespace GreyBastion.Game;

/// <summary>What a kind of buff does.</summary>
/// <param name="Look">What the name of its effect begins with; null for kinds that don't show.</param>
/// <param name="Worth">Makes its value out of the scale that it was given; null for kinds that come with their value.</param>
/// <param name="Apply">One application.</param>
/// <param name="End">Takes back what it changed.</param>
internal sealed record BuffKind(string? Look, Func<DetectorHandler, float, float>? Worth = null, Action<BuffDetectorHandler, GameBuff>? Apply = null, Action<BuffDetectorHandler>? End = null)
{
    private const string Buff = "Buff_", Medal = "MedalSkill_";

    /// <summary>
    /// A stat is set, not added to, so repeated applications don't pile up; growth comes from a
    /// level kept on the bearer. For ArmorBrokenDef with base defence 100, value -10 and
    /// brokenLevel 2, the lost share is 1 - 0.9 * 0.9 = 0.19, so Sum gets -19. A type without an
    /// entry makes Of throw, so even None, which does nothing, has one.
    /// </summary>
    private static readonly Dictionary<BuffType, BuffKind> all = new()
    {
        [None] = new(Look: null),
        [Burning] = Harm(DamageType.Burning),
        [Frostbite] = Harm(DamageType.Fristbite),
        [Electrified] = Harm(DamageType.Electrified),
        [Poisoned] = Harm(DamageType.Poisoned),
        [Burning_Blue] = Harm(DamageType.Burning_Blue),
        [Healing] = new(null, static (owner, scale) => MathF.Max(1, owner.MaxHp * scale / 100), Heal),
        [StealHP] = new(null, static (owner, scale) => MathF.Max(1, owner.currentAttack * scale / 100), Heal),
        [Powerup_Attack] = new(Buff, Plain, static (bearer, buff) => Strengthen(bearer, buff.value), static bearer => (bearer.Sum.attack, bearer.Sum.skillDamage) = (0, 0)),
        [Powerup_Defense] = Stat(Buff, static (sum, value) => sum.defense = value),
        [Powerup_CriticalDamage] = Stat(null, static (sum, value) => sum.criticalDamageRate = value),
        [Powerup_CriticalChange] = Stat(null, static (sum, value) => sum.criticalChangeRate = value),
        [Powerup_DodgeChange] = Stat(null, static (sum, value) => sum.dodgeChangeRate = value),
        [ExpBonus] = Stat(null, static (sum, value) => sum.expBonus = value),
        [CoinBonus] = Stat(null, static (sum, value) => sum.coinBonus = value),
        [Invincible] = new(Buff, null, static (bearer, _) => bearer.Unit.isBuffInvincible = true, static bearer => bearer.Unit.isBuffInvincible = false),
        [Soul] = new(Buff, Plain,
            static (bearer, buff) => (bearer.Sum.SoulAtt, bearer.Sum.SoulDef) = (Whole.Nearest(bearer.Unit.baseAttack * buff.value / 100), Whole.Nearest(bearer.Unit.baseDefense * buff.value / 100)),
            static bearer => (bearer.Sum.SoulAtt, bearer.Sum.SoulDef) = (0, 0)),
        [Powerup_RunSpeed] = new(Buff, Plain, static (bearer, buff) => Hurry(bearer, buff.value / 100f + 1, buff.value), static bearer => Hurry(bearer, 1, 0)),
        [FreezeSpd] = new(Medal, Plain, static (bearer, buff) => Slow(bearer, MathF.Max(0.1f, buff.value / 100f + 1)), static bearer => Slow(bearer, 1)),
        [PenetrationDef] = Stat(Buff, static (sum, value) => sum.PenetrationDef = value, OfDefence),
        [TimelyDef] = Stat(Buff, static (sum, value) => sum.TimelyDef = value, OfDefence),
        [AbideAtt] = Stat(Medal, static (sum, value) => sum.AbideAtt = value, OfAttack),
        [BloodyAtt] = new(Medal, Plain, Rave, static bearer => bearer.Sum.BloodyAtt = 0),
        [ReversionHeal] = new(Medal, Plain, Recover),
        [ArmorBrokenDef] = new(Buff, Plain,
            static (bearer, buff) => bearer.Sum.ArmorBrokenDef = Whole.Nearest(-(bearer.Unit.baseDefense * (1 - MathF.Pow(buff.value / 100f + 1, bearer.brokenLevel)))),
            static bearer => (bearer.brokenLevel, bearer.Sum.ArmorBrokenDef) = (0, 0)),
        [Bloodletting] = new(Medal, Plain, static (bearer, buff) => bearer.Unit.AddHp(buff.value * 0.1f)),
        [AngerAtt] = new(null, OfAttack, static (bearer, buff) => bearer.Sum.AngerAtt = buff.value * bearer.angerLevel, static bearer => (bearer.angerLevel, bearer.Sum.AngerAtt) = (0, 0)),
        [RoarBuff] = new(Buff, Plain, static (bearer, buff) => bearer.Unit.toRoar = buff.value, static bearer => bearer.Unit.toRoar = 0),
        [Powerup_AddFireDef] = Stat(null, static (sum, value) => sum.fireDef = value),
        [Powerup_AddIceDef] = Stat(null, static (sum, value) => sum.iceDef = value),
        [Powerup_AddLightDef] = Stat(null, static (sum, value) => sum.lightDef = value),
        [PowerUp_AddFireDamage] = Stat(null, static (sum, value) => sum.fireDamage = value),
        [PowerUp_AddIceDamage] = Stat(null, static (sum, value) => sum.iceDamage = value),
        [PowerUp_AddLightDamage] = Stat(null, static (sum, value) => sum.lightDamage = value),
    };

    /// <summary>What buffs of a type do.</summary>
    public static BuffKind Of(BuffType type) => all[type];

    private static float Plain(DetectorHandler owner, float scale) => scale;

    /// <summary>
    /// Has no lower limit, unlike OfAttack, so a negative scale gives a negative defence.
    /// </summary>
    private static float OfDefence(DetectorHandler owner, float scale) => owner.baseDefense * scale / 100;

    /// <summary>
    /// Never less than 1: a base attack of 10 at scale 5 would give 0.5 and yields 1.
    /// </summary>
    private static float OfAttack(DetectorHandler owner, float scale) => MathF.Max(1, owner.baseAttack * scale / 100);

    /// <summary>
    /// Builds Apply and End from one setter, so that both are bound to write the same field; this
    /// fits only stats whose neutral value is 0, not speed factors, which rest at 1.
    /// </summary>
    private static BuffKind Stat(string? look, Action<ExtraAbilitiesData, float> set, Func<DetectorHandler, float, float>? worth = null) =>
        new(look, worth ?? Plain, (bearer, buff) => set(bearer.Sum, buff.value), bearer => set(bearer.Sum, 0));

    /// <summary>
    /// Has neither Worth nor End: the value has to come with the buff, and the health lost stays
    /// lost.
    /// </summary>
    private static BuffKind Harm(DamageType type) => new(Buff, null, (bearer, buff) =>
    {
        // The floor of 1 comes before the halving for bosses, which drops fractions: 7 becomes 3
        // on a boss, and 1 becomes 0.
        var damage = Math.Max(1, buff.value);
        if (bearer.Unit.roleType == RoleType.Enemy_Boss)
            damage /= 2;
        // No attacker is passed, so the hit itself doesn't name the buff's sender.
        bearer.Unit.GetHit(null, bearer.Owner.Position + Vector3.UnitY, new DamageInfo(damage, type));
    });

    private static void Heal(BuffDetectorHandler bearer, GameBuff buff)
    {
        var unit = bearer.Unit;
        // Heals no more than what is missing: with 97 of 100 health and a value of 5 it gives 3.
        // Math.Clamp throws when its upper bound is below 0, so the value must not be negative.
        var amount = Math.Clamp(unit.MaxHp - unit.currentHp, 0, buff.value);
        unit.currentHp += amount;
        unit.hpBar?.RefreshHpBar(unit.HpBarValue);
        // Shows even at full health, then with an amount of 0.
        PSEffectManager.TextEffect($"+ {Whole.Down(amount)}", PSEffectManager.baseHealHpColor, bearer.Owner.Position + Vector3.UnitY, 50);
    }

    /// <summary>
    /// A value of 0 selects the fixed bonus for both attack and skill damage; another value raises
    /// attack alone and leaves skillDamage as it is. End clears both, whichever way was taken.
    /// </summary>
    private static void Strengthen(BuffDetectorHandler bearer, int value)
    {
        const int Usual = 15;
        if (value == 0)
            (bearer.Sum.attack, bearer.Sum.skillDamage) = (Usual, Usual);
        else
            bearer.Sum.attack = value;
    }

    /// <summary>
    /// One value feeds both stats: 20 gives a walkSpeed factor of 1.2 and an attack of 20. End
    /// passes 1 and 0, because a factor of 0 would not be neutral.
    /// </summary>
    private static void Hurry(BuffDetectorHandler bearer, float speed, int attack)
    {
        (bearer.Sum.walkSpeed, bearer.Sum.attack) = (speed, attack);
        bearer.Unit.animatorHandler?.Set("RunMultiplier", bearer.Unit.runSpeed);
    }

    /// <summary>
    /// The factor comes from a negative percentage and is held at 0.1 or more by the caller: -30
    /// gives 0.7, and -95 gives 0.1 instead of 0.05. It has a field of its own, so it leaves the
    /// walkSpeed set by Hurry alone.
    /// </summary>
    private static void Slow(BuffDetectorHandler bearer, float speed)
    {
        bearer.Sum.FreezeSpd = speed;
        bearer.Unit.animatorHandler?.Set("RunMultiplier", bearer.Unit.runSpeed);
    }

    // The rage of somebody badly hurt is over once he feels better.
    private static void Rave(BuffDetectorHandler bearer, GameBuff buff)
    {
        // Here activeTime is a share of health, not seconds. With 0.3, a bearer at 50 of 100
        // health is above it, so count drops to 0; the bonus just written stays until End clears
        // it.
        bearer.Sum.BloodyAtt = Whole.Nearest(bearer.Unit.baseAttack * buff.value / 100);
        if (buff.activeTime < bearer.Unit.currentHp / bearer.Unit.MaxHp)
            buff.count = 0;
    }

    // Whoever stays badly hurt for a while heals a little, again and again.
    private static void Recover(BuffDetectorHandler bearer, GameBuff buff)
    {
        // healCount has to pass 4, so five applications only count up and the sixth heals; then
        // the five start again.
        const int Patience = 4;
        // The value is both the threshold in percent and the source of the heal: 30 works at 30
        // percent health or less and gives 3 each time. Above that the waiting is forgotten and
        // the buff ends.
        if (bearer.Unit.currentHp / bearer.Unit.MaxHp > buff.value / 100f)
            (bearer.healCount, buff.count) = (0, 0);
        else if (bearer.healCount > Patience)
        {
            bearer.Unit.AddHp(buff.value * 0.1f);
            bearer.healCount = 0;
        }
        else
            bearer.healCount++;
    }
}
