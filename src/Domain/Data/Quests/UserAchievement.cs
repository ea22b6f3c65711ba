namespace GreyBastion.Domain;

/// <summary>How far one achievement is.</summary>
public sealed class UserAchievement : AbstractContent
{
    /// <summary>The level whose reward comes next.</summary>
    public int achievementLevel;

    public int achievementProgress;
}
