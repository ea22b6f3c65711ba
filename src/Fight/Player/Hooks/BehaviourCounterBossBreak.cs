using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A boss's guard break, which hides the upper animation layers.</summary>
public sealed class BehaviourCounterBossBreak : FighterHook<Hooks.CounterBossBreak>
{
    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => HideLayers(animator, 1, 2);
}
