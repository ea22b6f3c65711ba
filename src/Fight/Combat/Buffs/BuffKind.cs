using GreyBastion.Art;
using static GreyBastion.Domain.BuffType;

namespace GreyBastion.Fight;

/// <summary>What a kind of buff does.</summary>
/// <param name="EffectPrefix">The prefix of its effect's name; null if it has no effect.</param>
/// <param name="ComputeValue">Computes its value from its scale; null if the value is given.</param>
/// <param name="Apply">Applies one tick.</param>
/// <param name="End">Undoes its changes, except for those of other buffs of its type.</param>
internal sealed record BuffKind(
    string? EffectPrefix,
    Func<DetectorHandler, float, float>? ComputeValue = null,
    Action<BuffDetectorHandler, GameBuff>? Apply = null,
    Action<BuffDetectorHandler, GameBuff>? End = null
)
{
    private const string Buff = "Buff_",
        Medal = "MedalSkill_";

    private static readonly Dictionary<BuffType, BuffKind> all = new()
    {
        [None] = new(EffectPrefix: null),
        [Burning] = DamageOverTime(DamageType.Burning),
        [Frostbite] = DamageOverTime(DamageType.Frostbite),
        [Electrified] = DamageOverTime(DamageType.Electrified),
        [Poisoned] = DamageOverTime(DamageType.Poisoned),
        [Burning_Blue] = DamageOverTime(DamageType.Burning_Blue),
        [Healing] = new(null, static (owner, scale) => MathF.Max(1, owner.Stats.MaxHp * scale / 100), Heal),
        [StealHP] = new(null, static (owner, scale) => MathF.Max(1, owner.Stats.currentAttack * scale / 100), Heal),
        [Powerup_Attack] = new(Buff, Plain, Strengthen, Strengthen),
        [Powerup_Defense] = Stat(Buff, static (sum, value) => sum.defense = value),
        [Powerup_CriticalDamage] = Stat(null, static (sum, value) => sum.criticalDamageRate = value),
        [Powerup_CriticalChange] = Stat(null, static (sum, value) => sum.criticalChangeRate = value),
        [Powerup_DodgeChange] = Stat(null, static (sum, value) => sum.dodgeChangeRate = value),
        [ExpBonus] = Stat(null, static (sum, value) => sum.expBonus = value),
        [CoinBonus] = Stat(null, static (sum, value) => sum.coinBonus = value),
        [Invincible] = new(
            Buff,
            null,
            static (handler, _) => handler.Unit.Action.isBuffInvincible = true,
            static (handler, _) => handler.Unit.Action.isBuffInvincible = false
        ),
        [Soul] = new(
            Buff,
            Plain,
            static (handler, buff) =>
                (handler.Bonuses.SoulAtt, handler.Bonuses.SoulDef) = (
                    Rounding.Nearest(handler.Unit.Stats.baseAttack * buff.value / 100),
                    Rounding.Nearest(handler.Unit.Stats.baseDefense * buff.value / 100)
                ),
            static (handler, _) => (handler.Bonuses.SoulAtt, handler.Bonuses.SoulDef) = (0, 0)
        ),
        [Powerup_RunSpeed] = new(
            Buff,
            Plain,
            static (handler, buff) => SpeedUp(handler, buff.value / 100f + 1, buff.value),
            static (handler, _) => SpeedUp(handler, 1, 0)
        ),
        [FreezeSpd] = new(Medal, Plain, Slow, Slow),
        [PenetrationDef] = Stat(Buff, static (sum, value) => sum.PenetrationDef = value, OfDefence),
        [TimelyDef] = Stat(Buff, static (sum, value) => sum.TimelyDef = value, OfDefence),
        [AbideAtt] = Stat(Medal, static (sum, value) => sum.AbideAtt = value, OfAttack),
        [BloodyAtt] = new(Medal, Plain, Berserk, Enrage),
        [ReversionHeal] = new(Medal, Plain, Recover),
        [ArmorBrokenDef] = new(
            Buff,
            Plain,
            static (handler, buff) =>
                handler.Bonuses.ArmorBrokenDef = Rounding.Nearest(
                    -(handler.Unit.Stats.baseDefense * (1 - MathF.Pow(buff.value / 100f + 1, handler.brokenLevel)))
                ),
            static (handler, _) => (handler.brokenLevel, handler.Bonuses.ArmorBrokenDef) = (0, 0)
        ),
        [Bloodletting] = new(Medal, Plain, static (handler, buff) => handler.Unit.AddHp(buff.value * 0.1f)),
        [AngerAtt] = new(
            null,
            OfAttack,
            static (handler, buff) => handler.Bonuses.AngerAtt = buff.value * handler.angerLevel,
            static (handler, _) => (handler.angerLevel, handler.Bonuses.AngerAtt) = (0, 0)
        ),
        [RoarBuff] = new(
            Buff,
            Plain,
            static (handler, _) => handler.Unit.toRoar = handler.ValuesOf(RoarBuff).Max(),
            static (handler, _) => handler.Unit.toRoar = handler.ValuesOf(RoarBuff).DefaultIfEmpty().Max()
        ),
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

    private static float OfDefence(DetectorHandler owner, float scale) => owner.Stats.baseDefense * scale / 100;

    private static float OfAttack(DetectorHandler owner, float scale) => MathF.Max(1, owner.Stats.baseAttack * scale / 100);

    private static BuffKind Stat(
        string? effectPrefix,
        Action<ExtraAbilitiesData, float> set,
        Func<DetectorHandler, float, float>? computeValue = null
    )
    {
        return new(effectPrefix, computeValue ?? Plain, SetTotal, SetTotal);

        void SetTotal(BuffDetectorHandler handler, GameBuff buff) => set(handler.Bonuses, handler.ValuesOf(buff.buffType).Sum());
    }

    private static BuffKind DamageOverTime(DamageType type) =>
        new(
            Buff,
            null,
            (handler, buff) =>
            {
                var damage = Math.Max(1, buff.value);
                if (handler.Unit.roleType == RoleType.Enemy_Boss)
                    damage /= 2;
                handler.Unit.GetHit(null, handler.Owner.Position + Vector3.UnitY, new DamageInfo(damage, type));
            }
        );

    private static void Heal(BuffDetectorHandler handler, GameBuff buff)
    {
        var unit = handler.Unit;
        var amount = Math.Clamp(unit.Stats.MaxHp - unit.Stats.currentHp, 0, buff.value);
        unit.Stats.currentHp += amount;
        unit.hpBar?.RefreshHpBar(unit.Stats.HpBarValue);
        if (amount >= 1)
            unit.ShowText($"+ {Rounding.Down(amount):n0}", PSEffectManager.baseHealHpColor, size: 50);
    }

    // An attack buff of value 0 is the standard one, which also raises skill damage.
    private static void Strengthen(BuffDetectorHandler handler, GameBuff buff)
    {
        const int StandardBonus = 15;
        var values = handler.ValuesOf(Powerup_Attack);
        var standard = values.Count(static value => value == 0) * StandardBonus;
        (handler.Bonuses.attack, handler.Bonuses.skillDamage) = (values.Sum() + standard, standard);
    }

    private static void SpeedUp(BuffDetectorHandler handler, float speed, int attack)
    {
        (handler.Bonuses.walkSpeed, handler.Bonuses.attack) = (speed, attack);
        handler.Unit.Stats.ShowRunSpeed();
    }

    // Of several slows, the strongest counts.
    private static void Slow(BuffDetectorHandler handler, GameBuff buff)
    {
        handler.Bonuses.FreezeSpd = MathF.Max(0.1f, handler.ValuesOf(FreezeSpd).DefaultIfEmpty().Min() / 100f + 1);
        handler.Unit.Stats.ShowRunSpeed();
    }

    // The low-health attack bonus ends once health has recovered.
    private static void Berserk(BuffDetectorHandler handler, GameBuff buff)
    {
        Enrage(handler, buff);
        if (buff.activeTime < handler.Unit.Stats.currentHp / handler.Unit.Stats.MaxHp)
            buff.count = 0;
    }

    private static void Enrage(BuffDetectorHandler handler, GameBuff buff) =>
        handler.Bonuses.BloodyAtt = Rounding.Nearest(handler.Unit.Stats.baseAttack * handler.ValuesOf(BloodyAtt).Sum() / 100);

    // Heals a little at intervals while health stays low.
    private static void Recover(BuffDetectorHandler handler, GameBuff buff)
    {
        const int HealInterval = 4;
        if (handler.Unit.Stats.currentHp / handler.Unit.Stats.MaxHp > buff.value / 100f)
            (handler.healCount, buff.count) = (0, 0);
        else if (handler.healCount > HealInterval)
        {
            handler.Unit.AddHp(buff.value * 0.1f);
            handler.healCount = 0;
        }
        else
            handler.healCount++;
    }
}
