namespace GreyBastion.Domain;

/// <summary>Adds a passive skill's value to a stat sheet.</summary>
public delegate void SkillEffect(ref WarriorInfo sheet, float value);

/// <summary>A passive skill: its price, what it does, and its place in the tree. Its texts are 6200 and 6300 plus its number.</summary>
public sealed record SkillTreeNode
{
    /// <summary>The skill that must be learned first; <see cref="SkillTreeType.None"/> if the centre leads to it.</summary>
    public required SkillTreeType Needs { get; init; }

    /// <summary>The stars that every level costs more than one of a skill at the centre.</summary>
    public required int ExtraStars { get; init; }

    /// <summary>The highest level.</summary>
    public int MaxLevel { get; init; } = 5;

    /// <summary>What it is worth at level 0.</summary>
    public float BaseValue { get; init; }

    /// <summary>What every level adds.</summary>
    public required float PerLevel { get; init; }

    /// <summary>What <see cref="PerLevel"/> is multiplied by where the description says it: 100 for a percentage.</summary>
    public required float TextFactor { get; init; }

    /// <summary>What it changes.</summary>
    public required SkillEffect Effect { get; init; }

    public required SkillIcon Icon { get; init; }

    public required SkillColorType Colour { get; init; }

    /// <summary>Where its first level lies on the map, from the centre to the right and down; the others follow outwards.</summary>
    public required Vector2 Place { get; init; }
}
