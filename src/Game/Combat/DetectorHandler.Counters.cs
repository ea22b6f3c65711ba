/*
 * Handles the special hits that animation clips time by their events. The two finisher events run
 * on the victim and make it take damage from its savedAttacker, which must be set before the clip
 * gets there. StartCounterAttack runs on the one who counters: it shows the blast at once and,
 * after WaveDelay, staggers the enemies that CanWaveStagger lets through and breaks objects within
 * WaveReach.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Damage of backstabs and counter-attacks, and the counter's shock wave.</summary>
public partial class DetectorHandler
{
    private const float WaveReach = 4,
        WaveDelay = 0.3f;

    /// <summary>Freezes the body in place for a time.</summary>
    public void FreezeFor(float seconds)
    {
        if (rigidBody is not { } body)
            return;
        body.Freeze = Freeze.All;
        // Leaves the body at Freeze.Rotation, whatever was set before the call.
        Tween.Delay(Owner, seconds, () => body.Freeze = Freeze.Rotation);
    }

    /// <summary>Clip event: takes the damage of a backstab.</summary>
    [On(AnimationEvent.BackStabDamage)]
    public void BackStabDamage() => TakeFinisherDamage(SkillTreeType.Backstab);

    /// <summary>Clip event: takes the damage of a counter-attack.</summary>
    [On(AnimationEvent.CounterAttackDamage)]
    public void CounterAttackDamage() => TakeFinisherDamage(SkillTreeType.Skill_CounterAttack);

    /// <summary>Sends out the counter's shock wave, which staggers enemies and breaks objects nearby.</summary>
    [On(AnimationEvent.StartCounterAttack)]
    public void StartCounterAttack()
    {
        PSEffectManager.PSEffect("CounterAttack_AirExplosion", Owner.Position + Vector3.UnitY);
        Tween.Delay(
            Owner,
            WaveDelay,
            () =>
            {
                // Looked up after the delay, as the battle may be gone by then.
                if (BattleManager.instance is not { } battle)
                    return;
                // Judged when the wave lands, not when it starts. It holds back only the stagger;
                // objects break regardless.
                if (!IsGameProtectedObject() && !Plays(States.Skill))
                    foreach (var enemy in battle.enemys)
                        if (CanWaveStagger(enemy))
                            enemy.StaggerFrom(this);
                // Loops over a copy, so that breaking an item may change the list meanwhile.
                foreach (var item in battle.breakableItems.ToArray())
                    if (
                        item is Behaviour { IsDestroyed: false } thing
                        && !item.isBroken
                        && Vector3.Distance(thing.Owner.Position, Owner.Position) <= WaveReach
                    )
                        item.BreakItem(0);
            }
        );
    }

    private bool CanWaveStagger(DetectorHandler enemy) =>
        !enemy.IsDestroyed
        && !enemy.IsDead()
        && enemy.teamIndex != teamIndex
        && enemy.roleType != RoleType.Enemy_Boss
        && Vector3.Distance(enemy.Owner.Position, Owner.Position) <= WaveReach
        && !enemy.IsInvincibleAnimation()
        && !enemy.isRollInvincible
        && !enemy.Plays(States.CounterAttack);

    private void StaggerFrom(DetectorHandler from)
    {
        if (animatorHandler is not { } animator)
            return;
        // Turns the direction to the attacker into this body's own axes, so the reaction fits the
        // way it faces. An attacker 2 units along its own Z axis gives horizontal 0 and vertical
        // 2; the length is kept, not normalised.
        var offset = Vector3.Transform(from.Owner.Position - Owner.Position, Quaternion.Inverse(Owner.Rotation));
        // Has to come before GetHit is set, because it clears that request for human enemies and
        // players.
        DeadToResetAnimator();
        animator.Set(Parameters.Axis_HitHorizontal, -offset.X);
        animator.Set(Parameters.Axis_HitVertical, offset.Z);
        animator.Set(Parameters.GetHit, true);
        animator.Set(Parameters.GetHitType, 2);
        animator.Play(States.GetHit);
        animator.Play(States.GetHit, 3, 1);
    }

    private void TakeFinisherDamage(SkillTreeType skill)
    {
        if (savedAttacker is not { } attacker)
            return;
        var position = Owner.Position + Vector3.UnitY * 1.5f;
        // The hit carries only the skill, with no amount filled in.
        GetHit(attacker, position, new DamageInfo { skillType = skill }, mustGetHit: true);
        // The blood of a death is shown whether or not the victim survives.
        PSEffectManager.BloodEffect(attacker.currentWeaponType, position, isDead: true);
        SoundHandler.Play3DSound(Owner, "Attack/Blood" + SoundHandler.RandomVariant(4), 0.6f);
        if (attacker.IsPlayer)
            v3rdPersonCamera.instance?.ShakeCamera(0.25f);
    }
}
