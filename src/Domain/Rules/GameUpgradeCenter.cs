namespace GreyBastion.Domain;

/// <summary>How a warrior grows: level-ups, attribute points, ranks and potion levels.</summary>
public static partial class GameUpgradeCenter
{
    private const int EnergyCapOffset = 9,
        SpareExperience = 200;

    /// <summary>The kills whose experience a mission can bring at most, and those that are already many.</summary>
    public const int MostKills = 60,
        LikelyKills = 40;

    /// <summary>Raises the energy cap to that of a warrior level. It never falls, even when a new rank starts again from level 1.</summary>
    public static void RaiseEnergyCap(UserProfile profile, int level) => profile.RaisePlayerEnergyMax(level + EnergyCapOffset);

    /// <summary>Attribute points for leaving a level.</summary>
    public static int DetermineAddSoul(int level) => Math.Clamp(level / 20, 0, 3) + 2;

    /// <summary>
    /// Converts experience, including the current mission's, into levels. Returns false and changes nothing when there isn't enough for
    /// one.
    /// </summary>
    public static bool ApplyLevelUps(UserProfile profile, UserWarrior warrior, IMissionExperience? mission)
    {
        var gained = mission?.CurrentGainedExp ?? 0;
        var (level, left, points) = Climb(warrior.warriorLv, (int)(profile.userExp + gained));
        if (level == warrior.warriorLv || gained > 0 && !IsBelievable(profile, gained))
            return false;
        (warrior.warriorLv, profile.userExp) = (level, left);
        profile.userSoul += points;
        RaiseEnergyCap(profile, level);
        if (mission == null)
            return true;
        profile.gameTracker.expGain += Math.Max(0, gained);
        mission.CurrentGainedExp = 0;
        return true;
    }

    /// <summary>The level that experience leads to from another, what is left of it, and the points that this brings.</summary>
    private static (int Level, int Left, int Points) Climb(int level, int experience)
    {
        var points = 0;
        if (experience > CommonUtil.CalNextExp(level))
            for (; level < CommonUtil.MaxLevelWarrior && experience >= CommonUtil.CalNextExp(level); level++)
            {
                experience -= CommonUtil.CalNextExp(level);
                points += DetermineAddSoul(level);
            }
        return (level, experience, points);
    }

    /// <summary>More experience than a mission can hold waits for the mission's result.</summary>
    private static bool IsBelievable(UserProfile profile, int gained) =>
        profile.gameTracker.expGain + gained <= ExperienceOf(profile, profile.gameTracker.lastMissionId, MostKills);

    /// <summary>The experience of some kills in a mission, and a little to spare.</summary>
    public static int ExperienceOf(UserProfile profile, int missionId, int kills) =>
        kills * FormulaManagerNew.CalculateExperienceByKilledEnemy(MissionRules.Raised(profile, missionId), profile) + SpareExperience;
}
