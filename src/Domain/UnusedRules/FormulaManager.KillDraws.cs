namespace GreyBastion.Domain;

/// <content>What else a kill could bring.</content>
public static partial class FormulaManager
{
    /// <summary>
    /// The skill points of a kill; in the game points come with levels: <see cref="GameUpgradeCenter.DetermineAddSoul"/>.
    /// </summary>
    public static int CalculateSkillPointByKilledEnemy(int level, int rarity) => level + rarity * 10 + 10;

    /// <summary>
    /// Whether a kill drops an item, with 25 chances in 101; the game uses <see cref="MissionItemGenerator.DetermineHasDropItem"/>.
    /// </summary>
    public static bool RandomKilledEnemyDropItemChance() => SeededRandom.Shared.Range(0, 101) < 25;

    /// <summary>
    /// Whether an invader appears on a floor, with one chance in 101 more on each; in the game invaders attack the basement:
    /// <see cref="Invasions"/>.
    /// </summary>
    public static bool RandomInvaderAppearChance(int floor) => SeededRandom.Shared.Range(0, 101) < floor + 1;
}
