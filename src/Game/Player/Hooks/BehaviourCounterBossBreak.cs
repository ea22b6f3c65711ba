namespace GreyBastion.Game;

/// <summary>A boss's guard breaks: only that shows.</summary>
public sealed class BehaviourCounterBossBreak : FighterHook
{
    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Hide(animator, 1, 2);
}
