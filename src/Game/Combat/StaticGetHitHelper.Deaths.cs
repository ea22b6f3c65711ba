/*
 * Carries out the consequences of a death once health has run out. SetupDead does what any body
 * needs, SetupEnemyDead reports the kill and settles the corpse by role, and SetupPlayerDead
 * handles the player's side. The last returns whether the death stands, and its caller must heed
 * that, for in the street the player survives. Progress is kept outside this class, in the static
 * kill counts of BattleBase and in BattleQuestCounterManager.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

public static partial class StaticGetHitHelper
{
    /// <summary>
    /// Lies outside the random range of 0 to 1.1 used for other deaths, so the two never share a
    /// value.
    /// </summary>
    private const float ThrownDeathClip = 2;

    /// <summary>Starts any death: picks the death clip and removes buffs and attachments.</summary>
    /// <param name="isThrown">Whether the killing hit threw the body.</param>
    public static void SetupDead(DetectorHandler target, DetectorHandler? attacker, bool isThrown)
    {
        if (target.animatorHandler is { } animator)
        {
            animator.Set(Parameters.RandomValue, isThrown ? ThrownDeathClip : SeededRandom.Shared.Range(0f, 1.1f));
            // Without an attacker, or one with an animator, both hit parameters keep their former
            // values.
            if (attacker?.animatorHandler != null)
            {
                animator.Set(Parameters.GetHitType, DetectorHandler.GetHitType(attacker.currentWeaponType));
                animator.Set(Parameters.RandomGetHit, SeededRandom.Shared.Range(0, 3));
            }
        }
        target.Get<BuffDetectorHandler>()?.RemoveAllBuff();
        // A target without a body node has nothing to switch off, and objects destroyed earlier
        // are passed over.
        foreach (var hitObject in target.bodyNode?.deadToDisableObjects ?? [])
            if (!hitObject.IsDestroyed)
                hitObject.IsActive = false;
    }

    /// <summary>Handles an enemy's death: mission progress, counters and the corpse.</summary>
    public static void SetupEnemyDead(DetectorHandler target, DetectorHandler? attacker)
    {
        target.hpBar?.RefreshHpBar(target.HpBarValue);
        target.Controller?.StartDead();
        target.animatorHandler?.Set(Parameters.GetHit, true);
        target.animatorHandler?.Set(Parameters.Dead, true);
        BattleManager.instance?.NotifyEnemyDead();
        BattleManager.instance?.RefreshOnBattle();
        var mission = BattleBase.instance;
        // One kill is reported under all four types, whatever the current mission is. With no
        // mission nothing is reported.
        foreach (var quest in (ReadOnlySpan<QuestType>)[QuestType.AdventureBoss, QuestType.Arena, QuestType.Adventure, QuestType.Kill])
            mission?.RefreshMissionProgress(quest, 1);
        if (target.roleType == RoleType.Enemy_Boss)
            EndBoss(mission);
        HandleCorpse(target, attacker);
        target.BecomeCorpse();
        // These rise by one for each enemy, whatever its role or killer.
        foreach (
            var counter in (ReadOnlySpan<QuestCounterType>)
                [QuestCounterType.KillEnemy_1, QuestCounterType.KillEnemy_3, QuestCounterType.KillEnemy_5, QuestCounterType.KillEnemy_7]
        )
            BattleQuestCounterManager.instance.AddCounter(counter, 1);
    }

    /// <summary>Handles a death on the player's side. In the intro the player is only badly hurt.</summary>
    /// <returns>Whether the unit really died.</returns>
    public static bool SetupPlayerDead(DetectorHandler target)
    {
        var battle = BattleManager.instance;
        // In this mode the death stands at once, with no game over, animation or counter from
        // here.
        if (BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing)
            return true;

        if (target.roleType == RoleType.Player)
        {
            // The player stays at the brink instead of dying. The game over is raised only if
            // somebody listens for it, and false tells the caller that the unit lives.
            if (MapManager.IsInStreet)
            {
                target.LockBloodAt1();
                if (battle?.onGameOver != null)
                    battle.GameOver(0);
                return false;
            }
            battle?.GameOver(BattleManager.CurrentGameMode == MultiPlayMode.InvasionBasement ? 3 : 0);
        }
        target.DeadToResetAnimator();
        // Companions are finished here; what follows belongs to the player alone.
        if (target.roleType != RoleType.Player)
            return true;
        target.animatorHandler?.Set(Parameters.Dead, true);
        target.animatorHandler?.Play(States.Dead);
        target.characterJoystickHandler?.ResetJoystick();
        // Goes up when the player does die, whatever the name suggests.
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_Dead, 1);
        SoundHandler.instance?.PlayDeadByGender(target.Owner, target.warrior?.gender ?? 0);
        return true;
    }

    /// <summary>
    /// The boss area hears of the kill only in a KillBoss mission, while the count rises in any
    /// mission.
    /// </summary>
    private static void EndBoss(BattleBase? mission)
    {
        if (mission is { questType: QuestType.KillBoss })
            BossGameAreaManager.instance?.KilledBoss();
        if (mission != null)
            BattleBase.killedBossInThisMission++;
    }

    /// <summary>
    /// Sorts the sounds, removal and kill counts by role. Roles without a case, such as Enemy_Boss,
    /// get nothing here. Only Enemy_Normal and Enemy_Zombie raise killedEnemyInThisMission, and
    /// neither Enemy_LordOfTheFloor nor Enemy_Zombie calls DeadToDestoryEnemy.
    /// </summary>
    private static void HandleCorpse(DetectorHandler target, DetectorHandler? attacker)
    {
        switch (target.roleType)
        {
            case RoleType.Enemy_Normal:
                PlayBloodSound(target, 0.3f);
                target.DeadToDestoryEnemy();
                SoundHandler.Play3DSound(target.Owner, "enemy_drop_coin_1", 1);
                SoundHandler.instance?.PlayDeadByGender(target.Owner, target.warrior?.gender ?? 0);
                BattleBase.killedEnemyInThisMission++;
                break;
            case RoleType.Enemy_Invader or RoleType.Enemy_Target:
                PlayBloodSound(target, 0.6f);
                target.DeadToDestoryEnemy();
                break;
            case RoleType.Enemy_LordOfTheFloor:
                PlayBloodSound(target, 0.6f);
                break;
            case RoleType.Enemy_Zombie:
                PlayBloodSound(target, 0.3f);
                BattleBase.killedEnemyInThisMission++;
                // A Tank counts whoever killed it, a Boomer only if the player did.
                if (target.zombieType == ZombieType.Tank)
                    BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Kill_Tank_1, 1);
                else if (target.zombieType == ZombieType.Boomer && attacker?.IsPlayer == true)
                    BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Kill_Boomer_1, 1);
                break;
            case RoleType.Enemy_MiniBoss:
                target.DeadToDestoryEnemy();
                SoundHandler.Play3DSound(target.Owner, "enemy_drop_coin_1", 1);
                break;
        }
    }

    private static void PlayBloodSound(DetectorHandler target, float volume) =>
        SoundHandler.Play3DSound(target.Owner, "Attack/Blood" + SoundHandler.RandomVariant(4), volume);
}
