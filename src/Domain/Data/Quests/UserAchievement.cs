namespace GreyBastion.Domain;

/// <summary>The progress of one achievement.</summary>
public sealed class UserAchievement : AbstractContent
{
    /// <summary>The level whose reward comes next.</summary>
    public int achievementLevel;

    public int achievementProgress;
}
