/*
 * Keeps isRolling set and the lock parameter current while a roll plays, and allows running again
 * when it ends.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A roll; the next one may start half a second later.</summary>
public sealed class BehaviourRoll : FighterHook<Hooks.Roll>
{
    private const float Cooldown = 0.5f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        // Counted from the start of the roll, not its end: entered at 10.0, the next may start at
        // 10.5.
        unit._nextCanClickRollTime = Clock.Now + Cooldown;
        unit.isRolling = true;
        unit.isAttack = false;
        animator.Set(Parameters.Roll, false);
        HideLayers(animator, 1, 4);
        KeepLock(animator);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        // BehaviourIdle.Enter clears this flag, so it is set anew each tick in case that happens
        // during the roll.
        unit.isRolling = true;
        KeepLock(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.isRolling = false;
        unit.SetNextRunTrue();
    }

    private static void KeepLock(Animator animator) =>
        animator.Set(Parameters.OnLockedTarget, EnemyTargetHandler.instance?.OnLockedTargetFloat ?? 0);
}
