namespace GreyBastion.Game;

/// <content>The combat state, and the effects of deaths.</content>
public sealed partial class BattleManager
{
    /// <summary>Runs at every enemy's death.</summary>
    public Action? onAllEnemyDeadHandler { get; set; }

    /// <summary>Runs at every enemy's death; traps listen to it.</summary>
    public event Action? onEnemyDie;

    /// <summary>Replaces the death screen, once.</summary>
    public Action? onGameOver { get; set; }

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

    /// <summary>Ends the game after the death of the player or the protected target.</summary>
    public void GameOver(int deadType)
    {
        if (onGameOver is { } instead)
        {
            onGameOver = null;
            instead();
            return;
        }
        if (!SaveDataManager.HasProfile)
            return;
        UIDeadHandler.OpenMenu(deadType);
        SaveDataManager.GetProfile().totalDeath++;
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalDead, 1);
        SaveDataManager.SaveUserProfile_Locally();
    }
}
