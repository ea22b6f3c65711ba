using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A fighter's part in backstabs and counter-attacks: the other one, the damage, and the counter's shock wave.</summary>
public sealed class Finishers : FighterPart
{
    private const float WaveReach = 4,
        WaveDelay = 0.3f,
        BackstabPause = 12;

    /// <summary>The attacker of the running finisher.</summary>
    public DetectorHandler? savedAttacker
    {
        get => field.Alive();
        set;
    }

    /// <summary>The victim that the fighter faces during a finisher.</summary>
    public SceneObject? savedLookatTarget
    {
        get => field.Alive();
        set;
    }

    /// <summary>When the next backstab can hit the fighter, who could otherwise be stabbed again before turning round.</summary>
    public double NextBackstabTime { get; private set; }

    /// <summary>The share of a counter's damage that the fighter deals.</summary>
    public float CounterShare { get; set; } = 1;

    /// <summary>The effect shown in the counter stance.</summary>
    public SceneObject? counterReadyParticle
    {
        get => field.Alive();
        set;
    }

    /// <summary>Freezes the body in place for a time.</summary>
    public void FreezeFor(float seconds)
    {
        if (fighter.rigidBody is not { } body)
            return;
        body.Freeze = Freeze.All;
        Tween.Delay(Owner, seconds, () => body.Freeze = Freeze.Rotation);
    }

    /// <summary>Clip event: takes the damage of a backstab.</summary>
    [On(AnimationEvent.BackStabDamage)]
    public void BackStabDamage()
    {
        NextBackstabTime = Clock.Unpaused + BackstabPause;
        TakeFinisherDamage(SkillTreeType.Backstab);
    }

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
                if (BattleManager.instance is not { } battle)
                    return;
                if (!fighter.IsGameProtectedObject() && !fighter.Plays(States.Skill))
                    foreach (var enemy in battle.enemys)
                        if (CanWaveStagger(enemy))
                            enemy.Finishers.StaggerFrom(fighter);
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
        && enemy.teamIndex != fighter.teamIndex
        && enemy.roleType != RoleType.Enemy_Boss
        && Vector3.Distance(enemy.Owner.Position, Owner.Position) <= WaveReach
        && !enemy.IsInvincibleAnimation()
        && !enemy.Action.isRollInvincible
        && !enemy.Plays(States.CounterAttack);

    internal void StaggerFrom(DetectorHandler from)
    {
        if (fighter.animatorHandler is not { } animator)
            return;
        var offset = Vector3.Transform(from.Owner.Position - Owner.Position, Quaternion.Inverse(Owner.Rotation));
        fighter.DeadToResetAnimator();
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
        fighter.GetHit(attacker, position, new DamageInfo { skillType = skill }, mustGetHit: true);
        PSEffectManager.BloodEffect(attacker.currentWeaponType, position, isDead: true);
        SoundHandler.Play3DSound(Owner, "Attack/Blood" + SoundHandler.RandomVariant(4), 0.6f);
        if (attacker.IsPlayer)
            v3rdPersonCamera.instance?.ShakeCamera(0.25f);
    }
}
