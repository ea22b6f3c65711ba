namespace GreyBastion.Domain;

/// <summary>One goal of a hunter task, and how far the warrior has come.</summary>
public readonly record struct HunterGoal(BasementHunterTaskType Kind, int Target, int Progress)
{
    /// <summary>Whether it is reached.</summary>
    public bool IsMet => Progress >= Target;
}
