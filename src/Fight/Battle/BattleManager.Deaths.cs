namespace GreyBastion.Fight;

/// <content>The combat state, and the effects of deaths.</content>
public sealed partial class BattleManager
{
    /// <summary>Runs at every enemy's death.</summary>
    public Action? onAllEnemyDeadHandler { get; set; }

    /// <summary>Runs at every enemy's death; traps listen to it.</summary>
    public event Action? onEnemyDie;

    /// <summary>Replaces the death screen, once.</summary>
    public Action? onGameOver { get; set; }

    /// <summary>Tells the battle and its mission that an enemy was killed.</summary>
    internal static void OnEnemyKilled(in Hit hit)
    {
        instance?.NotifyEnemyDead();
        instance?.RefreshOnBattle();
        if (BattleBase.instance is not { } mission)
            return;
        foreach (var quest in (ReadOnlySpan<QuestType>)[QuestType.AdventureBoss, QuestType.Arena, QuestType.Adventure, QuestType.Kill])
            mission.RefreshMissionProgress(quest, 1);
        if (hit.Target.roleType == RoleType.Enemy_Boss && mission.questType == QuestType.KillBoss)
            BossGameAreaManager.instance?.KilledBoss(hit.Target);
    }

    /// <summary>Raises the enemy death events.</summary>
    public void NotifyEnemyDead()
    {
        onAllEnemyDeadHandler?.Invoke();
        onEnemyDie?.Invoke();
    }

    /// <summary>Updates whether any enemy is in combat.</summary>
    public void RefreshOnBattle()
    {
        onBattle = enemys.Exists(static enemy =>
            enemy is { IsDestroyed: false, Owner.IsActiveInWorld: true, Controller: EnemyAIController { isInBattle: true } }
            && !enemy.IsDead()
        );
    }

    /// <summary>Ends the mission after a death.</summary>
    /// <param name="loss">Whose death it was, as a sentence; null for the player's own.</param>
    public void GameOver(string? loss = null)
    {
        if (onGameOver is { } instead)
        {
            onGameOver = null;
            instead();
            return;
        }
        if (!SaveDataManager.HasProfile)
            return;
        UIDeadHandler.OpenMenu(loss);
        SaveDataManager.GetProfile().totalDeath++;
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalDead, 1);
        SaveDataManager.SaveUserProfile_Locally();
    }
}
