namespace GreyBastion.Fight;

/// <summary>Counts what was won, in the tower or elsewhere, for the daily tasks, the events and the battle pass.</summary>
public static class MissionGoals
{
    /// <summary>Counts a won mission or contract, also one won before.</summary>
    public static void CountWin(UserProfile profile)
    {
        DailyTasks.AddDailyMileStone(profile, DailyMission.FinishMission, 1);
        profile.AddCounter(CounterType.MainQuestFinishedTotal, 1);
    }

    /// <summary>Counts the enemies defeated in the running fight.</summary>
    public static void CountKills(UserProfile profile) =>
        CountKills(profile, BattleBase.killedEnemyInThisMission, BattleBase.killedBossInThisMission);

    /// <summary>Counts defeated enemies. Bosses are enemies too.</summary>
    /// <param name="enemies">The others.</param>
    public static void CountKills(UserProfile profile, int enemies, int bosses)
    {
        profile.battlePassKill += enemies + bosses;
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillEnemy, enemies + bosses);
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillBoss, bosses);
        profile.AddCounter(CounterType.MinionKilledTotal, enemies + bosses);
        profile.AddCounter(CounterType.BossKilledTotal, bosses);
    }
}
