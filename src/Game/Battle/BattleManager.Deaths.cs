namespace GreyBastion.Game;

/// <content>Whether there is a fight, and what deaths do to it.</content>
public sealed partial class BattleManager
{
    /// <summary>Runs at every enemy's death.</summary>
    public Action? onAllEnemyDeadHandler { get; set; }

    /// <summary>Runs at every enemy's death; traps listen to it.</summary>
    public event Action? onEnemyDie;

    /// <summary>Takes the place of the death screen, once.</summary>
    public Action? onGameOver { get; set; }

    /// <summary>Takes the place of all that a boss's death does, once.</summary>
    public Action? OnBossDeadOverride { get; set; }

    /// <summary>Tells everybody who waits for it that an enemy died.</summary>
    public void NotifyEnemyDead(DetectorHandler enemy)
    {
        onAllEnemyDeadHandler?.Invoke();
        onEnemyDie?.Invoke();
    }

    /// <summary>Looks whether anybody is after the player's side. Once nobody is, what lies about can be picked up.</summary>
    public void RefreshOnBattle()
    {
        var wasFighting = onBattle;
        onBattle = enemys.Exists(static enemy => enemy is { IsDestroyed: false, Owner.IsActiveInWorld: true, Mind: EnemyAIController { isInBattle: true } } && !enemy.IsDead());
        if (onBattle || !wasFighting)
            return;
        dropItems.DropDestroyed();
        dropItems.ForEach(static item => item.RefreshCollider());
    }

    /// <summary>The player, or what he had to protect, is dead.</summary>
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
        SaveDataManager.SaveUserProfile_Locally();
    }
}
