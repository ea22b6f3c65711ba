using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>Shows combat skills: their names, colours and icons.</summary>
public static partial class CombatSkillLooks
{
    /// <summary>A skill's name.</summary>
    public static string NameOf(SkillTreeType skill) => GameLanguageManager.GetStringById(SkillDescriptions.Title(skill));

    /// <summary>The name and the colour of a skill's kind.</summary>
    public static (int Name, Colour Colour) KindOf(SkillTreeType skill) =>
        QP_CombatTreeRule.ReturnEffectType(skill) switch
        {
            SkillTreeEffectType.Attack => (CombatSkillTexts.Attack, Colour.Hex(0xFF5A5A)),
            SkillTreeEffectType.Special => (CombatSkillTexts.Special, Colour.Hex(0xFFC800)),
            _ => (CombatSkillTexts.Passive, Colour.Hex(0x1EDCFF)),
        };

    /// <summary>Shows a skill in an image, or a plus for none.</summary>
    public static void Show(Image image, SkillTreeType skill)
    {
        var icon = skill == SkillTreeType.None ? Icons.Plus : All[skill].Icon;
        (image.Icon, image.Picture) = (icon, icon == null ? Sprites.getSkillIcon(skill) : null);
        image.Scale = icon == null ? 1.45f : 1;
        image.Tint =
            skill == SkillTreeType.None ? Style.Faint
            : icon == null ? Colour.White
            : KindOf(skill).Colour.Mix(Colour.White, 0.55f);
    }
}
