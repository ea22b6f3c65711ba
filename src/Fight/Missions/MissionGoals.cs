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

    /// <summary>Counts the running fight, which has been won, and the enemies defeated in it.</summary>
    public static void CountFight(UserProfile profile) =>
        CountFight(profile, BattleBase.killedEnemyInThisMission, BattleBase.killedBossInThisMission);

    /// <summary>Counts a won fight and the enemies defeated in it. Bosses are enemies too.</summary>
    /// <param name="enemies">The others.</param>
    public static void CountFight(UserProfile profile, int enemies, int bosses)
    {
        profile.totalGameWin++;
        profile.battlePassKill += enemies + bosses;
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillEnemy, enemies + bosses);
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillBoss, bosses);
        profile.AddCounter(CounterType.MinionKilledTotal, enemies + bosses);
        profile.AddCounter(CounterType.BossKilledTotal, bosses);
    }
}
