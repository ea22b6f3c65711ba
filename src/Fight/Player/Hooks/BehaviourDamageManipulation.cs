using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Sets this state's damage multiplier and hides the upper animation layers.</summary>
public sealed class BehaviourDamageManipulation : FighterHook<Hooks.Damage>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        HideLayers(animator, 1, 2);
        unit.Stats.SetDamagePower(Values.Power, Values.IsFurtherHit);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => HideLayers(animator);
}
