namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>The experience that an enemy of a level is worth.</summary>
    public static int CalEnemyExp(int level) => Rounding.Up(Rounding.Power(1.055f, Math.Max(1, level) - 1) * 8);

    /// <summary>The experience that a warrior needs to pass a level.</summary>
    public static int CalNextExp(int level)
    {
        level = Math.Max(1, level);
        var steepness = level switch
        {
            < 30 => 1.15f,
            < 40 => 1.2f,
            < 50 => 1.25f,
            _ => 1.3f,
        };
        float enemy = CalEnemyExp(level);
        return Rounding.Up(5 * enemy + 100 + Rounding.Power(level - 1, Math.Min(steepness, 0.1f * level + 1.02f)) * enemy);
    }

    /// <summary>The experience needed to pass a PvP level.</summary>
    public static int CalPVPNextExp(int level) => Rounding.Up(Rounding.Power(1.1f, level - 1) * 100);

    /// <summary>The experience that a skill needs for its next level.</summary>
    public static float GetNextAbilityExp(GameSkill skill, int levelsAhead = 0) => (skill.skillLv + levelsAhead) * 16 * skill.skillRare;

    /// <summary>A skill's progress to its next level, from 0 to 1.</summary>
    public static float CalNextAcquirePercent(GameSkill skill) => Math.Min(1, skill.skillExp / Math.Max(1, GetNextAbilityExp(skill)));

    /// <summary>Spends a profile's experience on as many levels as it covers.</summary>
    public static void LevelUpToTarget(UserProfile profile)
    {
        var warrior = profile.userWarriorMap[1];
        while (warrior.warriorLv < MaxLevelWarrior && profile.userExp > CalNextExp(warrior.warriorLv))
            profile.userExp -= CalNextExp(warrior.warriorLv++);
    }
}
