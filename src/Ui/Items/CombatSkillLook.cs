using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>How a combat skill looks.</summary>
public sealed record CombatSkillLook
{
    /// <summary>Its symbol; null when a picture of the prop stands for it.</summary>
    public required Icon? Icon { get; init; }

    /// <summary>What it puts into the user's hand.</summary>
    public required SkillProp? Prop { get; init; }

    /// <summary>What the user does; null for a passive skill.</summary>
    public required SkillMove? Move { get; init; }
}
