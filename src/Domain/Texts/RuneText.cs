using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

/// <summary>Says what a rune gives: a bonus, or a share of the main stat of the piece that it is in.</summary>
public static class RuneText
{
    /// <summary>The gain or loss of an effect, such as "+15% of the weapon's attack as fire attack".</summary>
    public static string Describe(EffectType effect, int value)
    {
        var name = GameLanguageManager.GetStringById(CommonTexts.Effect(effect));
        var template = effect switch
        {
            AttackUp or HpUp or DefUp => BagTexts.ShareOfPiece,
            >= AddFireAtk and <= AddLightAtk => BagTexts.OfAttackAs,
            >= AddFireDef and <= AddLightDef => BagTexts.OfDefenceAs,
            BombDamage => BagTexts.OfHealthAs,
            _ => 0,
        };
        return template == 0
            ? $"{value:+0;-0}% {name}"
            : GameLanguageManager.Format(template, ("<VALUE>", $"{value:+0;-0}%"), ("<STAT>", char.ToLowerInvariant(name[0]) + name[1..]));
    }
}
