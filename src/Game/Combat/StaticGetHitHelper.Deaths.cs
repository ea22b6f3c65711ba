namespace GreyBastion.Game;

public static partial class StaticGetHitHelper
{
    private const string IntroScene = "200001";
    private const float Thrown = 2;

    /// <summary>What every death begins with: the way he falls, and the end of all that ran on him.</summary>
    /// <param name="isThrown">Whether the last blow took him off his feet.</param>
    public static void SetupDead(DetectorHandler target, DetectorHandler? attacker, bool isThrown)
    {
        if (target.animatorHandler is { } animator)
        {
            animator.Set("RandomValue", isThrown ? Thrown : Chance.Shared.Range(0f, 1.1f));
            if (attacker?.animatorHandler != null)
            {
                animator.Set("GetHitType", DetectorHandler.GetHitType(attacker.currentWeaponType));
                animator.Set("RandomGetHit", Chance.Shared.Range(0, 3));
            }
        }
        target.Get<BuffDetectorHandler>()?.RemoveAllBuff();
        foreach (var thing in target.bodyNode?.deadToDisableObjects ?? [])
            if (!thing.IsDestroyed)
                thing.IsActive = false;
    }

    /// <summary>An enemy dies: the mission counts him, and his body goes the way of his kind.</summary>
    public static void SetupEnemyDead(DetectorHandler target)
    {
        target.hpBar?.RefreshHpBar(target.HpBarValue);
        target.Mind?.StartDead();
        target.animatorHandler?.Set("GetHit", true);
        target.animatorHandler?.Set("Dead", true);
        BattleManager.instance?.NotifyEnemyDead(target);
        BattleManager.instance?.RefreshOnBattle();
        var mission = BattleBase.instance;
        foreach (var quest in (ReadOnlySpan<QuestType>)[QuestType.AdventureBoss, QuestType.Arena, QuestType.Adventure, QuestType.Kill])
            mission?.RefreshMissionProgress(quest, 1);
        if (target.roleType == RoleType.Enemy_Boss && EndBoss(mission))
            return;
        Fall(target);
        target.LieDown();
        foreach (var counter in (ReadOnlySpan<QuestCounterType>)[QuestCounterType.KillEnemy_1, QuestCounterType.KillEnemy_3, QuestCounterType.KillEnemy_5, QuestCounterType.KillEnemy_7])
            BattleQuestCounterManager.instance.AddCounter(counter, 1);
    }

    /// <summary>Somebody of the player's side dies. In the opening the player is only hurt badly.</summary>
    /// <returns>Whether he is really dead.</returns>
    public static bool SetupPlayerDead(DetectorHandler target)
    {
        var battle = BattleManager.instance;
        if (BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing)
            return true;
        if (BattleManager.CurrentGameMode == MultiPlayMode.InvasionBasement)
        {
            battle?.GameOver(3);
            return true;
        }
        if (target.roleType == RoleType.Player)
        {
            if (World.Current.Scenes.Active == IntroScene)
            {
                target.LockBloodAt1();
                if (battle?.onGameOver != null)
                    battle.GameOver(0);
                return false;
            }
            battle?.GameOver(0);
        }
        target.DeadToResetAnimator();
        if (target.roleType != RoleType.Player)
            return true;
        target.animatorHandler?.Set("Dead", true);
        target.animatorHandler?.Play("Dead");
        target.characterJoystickHandler?.ResetJoystick();
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_Dead, 1);
        SoundHandler.instance?.PlayDeadByGender(target.Owner, target.warrior?.gender ?? 0);
        return true;
    }

    /// <summary>A boss's death belongs to his room. Whether somebody took it over entirely.</summary>
    private static bool EndBoss(BattleBase? mission)
    {
        if (BattleManager.instance is { OnBossDeadOverride: { } instead } battle)
        {
            battle.OnBossDeadOverride = null;
            instead();
            return true;
        }
        if (mission != null)
            BattleBase.killedBossInThisMission++;
        return false;
    }

    private static void Fall(DetectorHandler target)
    {
        switch (target.roleType)
        {
            case RoleType.Enemy_Normal:
                Bleed(target, 0.3f);
                target.DeadToDestoryEnemy();
                SoundHandler.Play3DSound(target.Owner, "enemy_drop_coin_1", 1);
                SoundHandler.instance?.PlayDeadByGender(target.Owner, target.warrior?.gender ?? 0);
                BattleBase.killedEnemyInThisMission++;
                break;
            case RoleType.Enemy_Invader or RoleType.Enemy_Target:
                Bleed(target, 0.6f);
                target.DeadToDestoryEnemy();
                break;
            case RoleType.Enemy_LordOfTheFloor:
                Bleed(target, 0.6f);
                break;
            case RoleType.Enemy_Zombie:
                Bleed(target, 0.3f);
                BattleBase.killedEnemyInThisMission++;
                if (target.zombieType == ZombieType.Tank)
                    BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Kill_Tank_1, 1);
                else if (target.zombieType == ZombieType.Boomer && target.lastAttacker?.IsPlayer == true)
                    BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Kill_Boomer_1, 1);
                break;
            case RoleType.Enemy_MiniBoss:
                target.DeadToDestoryEnemy();
                SoundHandler.Play3DSound(target.Owner, "enemy_drop_coin_1", 1);
                break;
        }
    }

    private static void Bleed(DetectorHandler target, float volume) => SoundHandler.Play3DSound(target.Owner, "Attack/Blood" + SoundHandler.OneOf(4), volume);
}
