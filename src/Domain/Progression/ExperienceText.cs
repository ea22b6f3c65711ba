namespace GreyBastion.Domain;

/// <summary>Writes a warrior's experience for pages and the HUD.</summary>
public static class ExperienceText
{
    /// <summary>
    /// The way to the next level, such as "120/300". At the highest level it is what is saved for the next rank, as long as there is one.
    /// </summary>
    /// <param name="inMission">The experience of the running mission.</param>
    public static string Of(UserProfile profile, UserWarrior warrior, int inMission = 0)
    {
        var (experience, needed) = (Math.Floor(profile.userExp + inMission), CommonUtil.CalNextExp(warrior.warriorLv));
        return warrior.warriorLv < CommonUtil.MaxLevelWarrior ? $"{Math.Min(experience, needed):n0}/{needed:n0}"
            : GameUpgradeCenter.HasNextRank(warrior) ? $"{experience:n0}"
            : GameLanguageManager.GetStringById(UpgradeTexts.MaxLevel);
    }
}
