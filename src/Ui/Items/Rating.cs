using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>One of the three totals that sum up a warrior.</summary>
/// <param name="Name">The text id of its name.</param>
/// <param name="About">The text id of its explanation.</param>
/// <param name="Icon">Its icon.</param>
/// <param name="Colour">Its colour.</param>
/// <param name="Read">Takes it from a stat sheet.</param>
public sealed record Rating(int Name, int About, Icon Icon, Colour Colour, Func<WarriorInfo, float> Read)
{
    public static readonly Rating Damage = new(
        BagTexts.Damage,
        BagTexts.AboutDamage,
        Icons.Sword,
        Palette.Fire,
        static sheet => sheet.damageDPS
    );
    public static readonly Rating Toughness = new(
        BagTexts.Toughness,
        BagTexts.AboutToughness,
        Icons.Shield,
        Style.Accent,
        static sheet => sheet.toughness
    );
    public static readonly Rating Skill = new(
        BagTexts.SkillPower,
        BagTexts.AboutSkillPower,
        Icons.Rage,
        Palette.Lightning,
        static sheet => sheet.skillPower
    );
    public static readonly IReadOnlyList<Rating> All = [Damage, Toughness, Skill];
}
