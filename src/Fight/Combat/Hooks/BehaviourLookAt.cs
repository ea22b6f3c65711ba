using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Turns a unit to the victim of its finisher.</summary>
public sealed class BehaviourLookAt : FighterHook<Hooks.LookAtVictim>
{
    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (animator.StateTime < 0.5f)
            Face(unit, unit.Finishers.savedLookatTarget);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.Finishers.savedLookatTarget = null;
}
