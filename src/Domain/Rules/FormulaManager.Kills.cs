namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    private static readonly string introScene = $"{StaticFloorPlanData.tutorBaseRoomId}";

    /// <summary>The experience of a kill.</summary>
    /// <param name="quest">What the running mission asks for; null outside missions.</param>
    /// <param name="expBonus">The local player's bonus; it counts even if another fighter made the kill.</param>
    public static int CalculateExperienceByKilledEnemy(
        MapMission? mission,
        RoleType role,
        int enemyLevel,
        int attackerLevel,
        ZombieType zombie,
        int templateId,
        QuestType? quest,
        float expBonus
    )
    {
        if (World.Current.Scenes.Active == introScene)
            return 1;
        var multiplier = role switch
        {
            RoleType.Enemy_MiniBoss => StaticEnemyData.GetEnemyMultipler(templateId)[3],
            RoleType.Enemy_Zombie => zombie switch
            {
                ZombieType.Boomer => 2,
                ZombieType.Dog => 1.5f,
                ZombieType.Tank => 3,
                _ => 0.5f,
            },
            RoleType.Enemy_Boss when quest == QuestType.KillBoss => mission is { floorId: 5 or 105, sessionId: 5 } ? 5 : 15,
            RoleType.Enemy_Boss => 2.5f,
            _ => 1,
        };
        var experience = ScaleForLevelGap(CommonUtil.CalEnemyExp(enemyLevel) * multiplier, enemyLevel, attackerLevel);
        return Math.Max(1, Rounding.Nearest(experience + experience * expBonus));
    }

    /// <summary>Enemies below the attacker's level give less experience.</summary>
    internal static float ScaleForLevelGap(float experience, int enemyLevel, int attackerLevel) =>
        enemyLevel < attackerLevel ? experience / Rounding.Power(1.15f, attackerLevel - enemyLevel) : experience;
}
