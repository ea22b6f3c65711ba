namespace GreyBastion.Game;

/// <summary>He waits for a blow to turn back: all but the very ends of the stance count.</summary>
public sealed class BehaviourCounterStance : FighterHook
{
    private const float From = 0.1f, To = 0.9f;

    /// <summary>The part of the stance from which on it counts. Enemies give fair warning.</summary>
    public float opensAt = From;

    /// <summary>Whether the window is open at a part of the stance.</summary>
    public static bool IsOpen(float part) => part is >= From and <= To;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.SetNextAttackFalse();
        FaceOpponent(unit);
        ShowCounterReady(unit);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        unit.isCounterAttack = animator.StateTime >= opensAt && IsOpen(animator.StateTime);
        Hide(animator);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.isCounterAttack = false;
        unit.counterReadyParticle?.Destroy();
    }
}
