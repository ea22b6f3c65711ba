using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Ui;

/// <summary>The colour that stands for a rune's effect in a socket.</summary>
public static class RuneColours
{
    public static Colour Of(EffectType effect) =>
        effect switch
        {
            AttackUp or CriticalChance or CriticalDamage or AddFireDef or AddFireAtk => Style.Error,
            DefUp or PotionEffectUp or SkillDamageUp or AddIceDef or AddIceAtk => Style.Accent,
            AddLightDef or AddLightAtk => Palette.Lightning,
            BackstabAttackUp or BombDamage => Palette.Fire,
            CounterAttackUp => Style.Price,
            _ => Style.Gain,
        };
}
