namespace GreyBastion.Game;

/// <summary>A roll: half a second after its start the next one may begin.</summary>
public sealed class BehaviourRoll : FighterHook
{
    private const float Pause = 0.5f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit._nextCanClickRollTime = Clock.Now + Pause;
        unit.isRolling = true;
        unit.isAttack = false;
        animator.Set("Roll", false);
        Hide(animator, 1, 4);
        KeepLock(animator);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        unit.isRolling = true;
        KeepLock(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.isRolling = false;
        unit.SetNextRunTrue();
    }

    private static void KeepLock(Animator animator) => animator.Set("OnLockedTarget", EnemyTargetHandler.instance?.OnLockedTargetFloat ?? 0);
}
