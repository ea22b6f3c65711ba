/*
 * Lets the player kill a target from behind. TryBackstab walks the battle's enemies and hands the
 * first that passes the vulnerability, chance and position tests to BackstabKill, which freezes
 * both fighters and starts the paired clips. CanBackstab asks about one target without any chance,
 * but adds tests of weapon and animation; EnemyTargetHandler reads it for its hint.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The backstab.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float BACKSTAB_DISTANCE = 1.05f,
        BACKSTAB_ENEMY_ANGLE = 90,
        FreezeTime = 0.3f;

    /// <summary>Backstabs a target; the paired clips do the rest.</summary>
    public void BackstabKill(DetectorHandler? target)
    {
        if (target == null)
            return;
        fighter.Finishers.savedLookatTarget = target.Owner;
        fighter.Finishers.FreezeFor(FreezeTime);
        fighter.DeadToResetAnimator();
        animator.Play(States.Stab_Kill);
        // For any other target only the player's half of the scene plays here.
        if (target.IsGameEnemy())
        {
            BattleBase.instance?.RefreshMissionProgress(QuestType.LearnBackStab, 1);
            target.Finishers.FreezeFor(FreezeTime);
            target.DeadToResetAnimator();
            target.Hold();
            target.animatorHandler?.Set(Parameters.OnStab, true);
            target.animatorHandler?.Play(States.Backstab_Dying);
            // The order matters: he first turns to the target, then the target copies his heading,
            // so both face the same way and the blade meets the back.
            Owner.LookAt(target.Owner.Position);
            target.Owner.Heading = Owner.Heading;
            target.Finishers.savedAttacker = fighter;
            fighter.EnergyShield.CloseShield();
        }
        UIImageTextEffect.StartEffect(ImageTextEffectType.Backstab);
        PSEffectManager.PSEffect("Backstab_Success", Owner.Position);
    }

    /// <summary>Whether the player could backstab a target now: it is vulnerable, and its back is in reach of a melee weapon.</summary>
    public bool CanBackstab(DetectorHandler target) =>
        FormulaManager.IsMeleeWeapon(Weapon.weaponType)
        && !fighter.Action.isAttack
        && IsVulnerable(target)
        && !target.IsAttackAnimation()
        && !target.Plays(States.Skill)
        && IsBehind(target);

    /// <summary>
    /// The angle is needed because distance alone would also accept a player standing 0.5 in front,
    /// who is just 1.0 from the back point.
    /// </summary>
    private bool IsBehind(DetectorHandler target) =>
        BackDistance(target) <= BACKSTAB_DISTANCE
        && Angles.Between(-target.Owner.Forward, Owner.Position - target.Owner.Position) <= BACKSTAB_ENEMY_ANGLE;

    /// <summary>
    /// Measures to a point 0.5 behind the target's centre: straight behind it, 1.5 away gives 1.0
    /// and is in reach, 1.6 gives 1.1 and is not.
    /// </summary>
    private float BackDistance(DetectorHandler target) =>
        Vector3.Distance(target.Owner.Position - target.Owner.Forward * 0.5f, Owner.Position);

    private static bool IsVulnerable(DetectorHandler target) =>
        !target.IsDestroyed
        && target.Owner.IsActiveInWorld
        && !target.IsDead()
        && target.canBackstab
        && !target.IsInvincibleAnimation()
        && !target.Action.isInvincible
        && !target.Action.isBuffInvincible
        && !target.Action.isRollInvincible
        && (target.IsGameEnemy() ? !target.IsHeld : !target.isDefending);

    /// <summary>A backstab triggers on two presses in ten against enemies, and always in the tutorial or against other players.</summary>
    private bool TryBackstab()
    {
        var isLesson = BattleManager.questType == QuestType.LearnBackStab;
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
        {
            if (!IsVulnerable(enemy))
                continue;
            // The draw comes before IsBehind, so a vulnerable enemy out of reach uses up a number
            // too; swapping them would shift later draws from the shared generator.
            if ((isLesson || !enemy.IsGameEnemy() || SeededRandom.Shared.Range(0, 10) <= 1) && IsBehind(enemy))
            {
                BackstabKill(enemy);
                ResetAttackCombo();
                return true;
            }
            // Only distance earns the hint; a player close by but on the wrong side gets none.
            if (isLesson && BackDistance(enemy) > BACKSTAB_DISTANCE)
                InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(BattleTexts.BackstabHint), Colour.White);
        }
        return false;
    }
}
