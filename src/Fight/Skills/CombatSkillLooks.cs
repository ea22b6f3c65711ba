using GreyBastion.Art;
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Fight;

/// <summary>The names, colours and icons of combat skills.</summary>
public static class CombatSkillLooks
{
    /// <summary>A skill's name.</summary>
    public static string NameOf(SkillTreeType skill) => GameLanguageManager.GetStringById(SkillDescriptions.Title(skill));

    /// <summary>What a skill does at a level.</summary>
    public static string Describe(SkillTreeType skill, int level) => SkillDescriptions.Describe(skill, level);

    /// <summary>A skill's effect as a percentage.</summary>
    public static string Percent(SkillTreeType skill, int level) => SkillDescriptions.Percent(skill, level);

    /// <summary>The name and the colour of a skill's kind.</summary>
    public static (int Name, Colour Colour) KindOf(SkillTreeType skill) =>
        QP_CombatTreeRule.ReturnEffectType(skill) switch
        {
            SkillTreeEffectType.Attack => (CombatSkillTexts.Attack, Colour.Hex(0xFF5A5A)),
            SkillTreeEffectType.Special => (CombatSkillTexts.Special, Colour.Hex(0xFFC800)),
            _ => (CombatSkillTexts.Passive, Colour.Hex(0x1EDCFF)),
        };

    /// <summary>Shows a skill in an image: the model of what it uses, or a symbol for a move.</summary>
    public static void Show(Image image, SkillTreeType skill)
    {
        image.Icon = skill switch
        {
            None => Icons.Plus,
            Skill_Combo4 => Icons.Sword,
            Skill_Combo5 => Icons.Hammer,
            Skill_CounterAttack => Icons.Retry,
            Skill_OnePunchHero => Icons.Glove,
            Skill_TotalShield => Icons.Shield,
            Skill_RunAndKick => Icons.Shoe,
            Skill_BackStabRangeUp => Icons.Skull,
            Skill_AttackUp => Icons.Rage,
            Skill_DefUp => Icons.Chest,
            _ => null,
        };
        image.Picture = image.Icon == null ? Sprites.getSkillIcon(skill) : null;
        image.Scale = image.Icon == null ? 1.45f : 1;
        image.Tint =
            skill == None ? Style.Faint
            : image.Icon == null ? Colour.White
            : KindOf(skill).Colour.Mix(Colour.White, 0.55f);
    }
}
