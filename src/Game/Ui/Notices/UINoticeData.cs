namespace GreyBastion.Game;

/// <summary>One queued gain or loss of a player value.</summary>
public sealed class UINoticeData(GameValueType type, double amount, int level = 0, double max = 0)
{
    private double applied;

    /// <summary>The kind of value.</summary>
    public GameValueType valueType => type;

    /// <summary>The amount; the item id for an item notice.</summary>
    public double addValue { get; set; } = amount;

    /// <summary>The weapon skill's level.</summary>
    public int levelValue => level;

    /// <summary>The experience that the weapon skill needs for its next level.</summary>
    public double maxValue => max;

    /// <summary>The player's value before the notice was applied; null until then.</summary>
    public double? StartValue { get; private set; }

    /// <summary>Whether it is shown with a skill bar and followed by a level-up check.</summary>
    public bool IsSkillExperience => type is >= GameValueType.PunchExperience and <= GameValueType.TwoHandAxeExperience;

    /// <summary>Adds the part of the amount that isn't in the profile yet; true when the profile changed.</summary>
    public bool Apply()
    {
        var rest = addValue - applied;
        applied = addValue;
        var before = PlayerValues.Add(type, rest);
        StartValue ??= before ?? 0;
        return before != null && rest != 0;
    }
}
