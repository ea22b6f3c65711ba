using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Resolves hits: evasion, damage, hit reactions and death.</summary>
public static partial class StaticGetHitHelper
{
    private const float Frozen = 0.3f;

    /// <summary>Whether the target can't be hurt now: in the basement, outside the mission, or in an invincible animation.</summary>
    public static bool InvincibleReturnChecking(DetectorHandler target, bool mustGetHit, SkillTreeType skill) =>
        !mustGetHit && (target.IsBiteAnimation() || target.IsInvincibleAnimation(skill))
        || MapManager.IsAtHome
        || BattleBase.instance is { onMission: false } && target.IsPlayer;

    /// <summary>
    /// Whether the target parried the attack. Ordinary enemies are finished off, players are repelled, and a boss staggers.
    /// </summary>
    public static bool IsCounterAttack(DetectorHandler target, DetectorHandler? attacker, Vector3 hitPosition)
    {
        if (
            attacker == null
            || !target.Action.isCounterAttack
            || target.IsInvincibleAnimation()
            || !FormulaManager.IsMeleeWeapon(attacker.currentWeaponType)
        )
            return false;
        switch (attacker.roleType)
        {
            case RoleType.Enemy_Normal or RoleType.Enemy_Invader or RoleType.Enemy_Zombie or RoleType.Enemy_Target:
                CounterEnemy(target, attacker, hitPosition);
                return true;
            case RoleType.Player or RoleType.Pvp_Player or RoleType.Pvp_OtherPlayer or RoleType.Pvp_AI:
                if (BattleManager.CurrentGameMode != MultiPlayMode.Coop_Mission)
                    CounterPlayer(target, attacker, hitPosition);
                return true;
            case RoleType.Enemy_Boss:
                CounterBoss(target, attacker, hitPosition);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Whether the hit misses, because the target is rolling or invincible.</summary>
    public static bool MissDamageReturnChecking(DetectorHandler target, Vector3 hitPosition)
    {
        if (target is { Action.isRollInvincible: true, IsPlayer: true })
        {
            BattleBase.instance?.RefreshMissionProgress(QuestType.LearnDodge, 1);
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Total_Dodge_5, 1);
        }
        if (
            !(
                target.Action.isInvincible
                || target.Action.isBuffInvincible
                || target.Action.isRollInvincible
                || target.Plays(States.Idle_Hold, States.Transformer)
            )
        )
            return false;
        PSEffectManager.DamageText(
            GameLanguageManager.GetStringById(BattleTexts.Miss),
            DamageType.Miss,
            hitPosition,
            IsPlayerSide(target),
            toCheckDist: true
        );
        if (target.Action.isRollInvincible)
            target.CardTriggers.RunCards(ConditionType.Roll);
        return true;
    }

    /// <summary>Whether a unit plays one of the quick forms of a combat skill.</summary>
    public static bool isPlayingFastAttack(DetectorHandler unit) =>
        unit.Plays(States.FastThrowItem, States.FastOnePunch, States.FastShotgun_fast, States.FastBoss_RunAndKick, States.FastMegaLauncher);

    private static bool IsPlayerSide(DetectorHandler unit) => unit.roleType is RoleType.Player or RoleType.Pvp_Player;

    /// <summary>Starts the paired counter-attack clips. The victim's clip applies the damage.</summary>
    private static void CounterEnemy(DetectorHandler target, DetectorHandler attacker, Vector3 hitPosition)
    {
        PSEffectManager.PSEffect("Hit_ReboundAttack", hitPosition);
        SoundHandler.Play3DSound(target.Owner, "Attack/CounterAttackOK", 1);
        target.Finishers.FreezeFor(Frozen);
        attacker.Finishers.FreezeFor(Frozen);
        target.DeadToResetAnimator();
        attacker.DeadToResetAnimator();
        attacker.Hold();
        attacker.animatorHandler?.Set(Parameters.OnStab, true);
        attacker.animatorHandler?.Play(States.CounterAttack_Dying);
        target.animatorHandler?.Play(States.CounterAttack);
        target.Owner.LookAt(attacker.Owner.Position);
        attacker.Owner.LookAt(target.Owner.Position);
        target.Finishers.savedLookatTarget = attacker.Owner;
        attacker.Finishers.savedAttacker = target;
        if (!target.IsPlayer)
            return;
        v3rdPersonCamera.instance?.ShakeCamera(0.2f);
        BattleBase.instance?.RefreshMissionProgress(QuestType.LearnCounterAttack, 1);
    }

    private static void CounterPlayer(DetectorHandler target, DetectorHandler attacker, Vector3 hitPosition)
    {
        PSEffectManager.PSEffect("Hit_ReboundAttack", hitPosition);
        attacker.animatorHandler?.Set(Parameters.Attack, false);
        attacker.HitBoxes.DisableWeaponDetection();
        if (!FormulaManager.IsMeleeWeapon(target.currentWeaponType))
            return;
        SoundHandler.Play3DSound(target.Owner, "Attack/CounterAttackOK", 1);
        if (target.IsGameEnemy())
        {
            target.Controller?.CounterAttack(attacker);
            return;
        }
        target.characterJoystickHandler?.CounterAttack(attacker);
        BattleBase.instance?.RefreshMissionProgress(QuestType.LearnCounterAttack, 1);
    }

    private static void CounterBoss(DetectorHandler target, DetectorHandler boss, Vector3 hitPosition)
    {
        target.animatorHandler?.Play(States.Counter_BossBreak);
        boss.animatorHandler?.Play(States.GetHit);
        target.bodyNode?.HitReaction(hitPosition, WeaponType.Punch);
        PSEffectManager.DamageText(
            GameLanguageManager.GetStringById(BattleTexts.Block),
            DamageType.Block,
            hitPosition,
            isTakenByPlayer: true,
            toCheckDist: true
        );
        SoundHandler.Play3DSound(target.Owner, "IvoSound/Block_" + SoundHandler.RandomVariant(3), 1);
        v3rdPersonCamera.instance?.ShakeCamera(0.25f);
        target.ClipEffects.PlaySparks();
        boss.ClipEffects.PlaySparks();
    }
}
