using GreyBastion.Art;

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

    /// <summary>How often the player or somebody under protection has died on this floor.</summary>
    public int CountDead { get; private set; }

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

    /// <summary>Forgets the deaths, for a new floor.</summary>
    public void ResetCountDead() => CountDead = 0;

    /// <summary>Ends the mission after a death. Another one before the player has decided how to go on costs nothing more.</summary>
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
        if (!BattleBase.IsLost)
        {
            CountDead++;
            LossStreak.Count++;
            player?.warrior?.warriorCurrentHp = 0;
            BattleBase.instance?.OnLoss();
            UIDeadHandler.OpenMenu(loss);
        }
        SaveDataManager.GetProfile().totalDeath++;
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalDead, 1);
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Lets the mission go on after a death. A dead player gets up on the spot, invincible for a few seconds.</summary>
    public void Revive()
    {
        if (player is { } hero)
        {
            if (hero.IsDead())
            {
                hero.RespawnCharacter(false);
                hero.RegenAllHp(true);
                hero.Stats.RefillAllAmmo();
                hero.animatorHandler?.CrossFade(States.Idle, 0.05f);
                hero.buffDetector.AddBuffByPercentageValue(
                    BuffType.Invincible,
                    activeTime: 1,
                    totalCount: 5,
                    activeChance: 100,
                    valueScale: 0
                );
            }
            hero.warrior!.warriorCurrentHp = hero.Stats.MaxHp;
        }
        BattleBase.instance?.OnRevive();
        SaveDataManager.SaveUserProfile_Locally();
    }
}
