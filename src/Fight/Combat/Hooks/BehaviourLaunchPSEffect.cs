using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Plays an effect that follows the unit when the state starts.</summary>
public sealed class BehaviourLaunchPSEffect : FighterHook<Hooks.SkillEffect>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) =>
        PSEffectManager.PSEffect("Skill_StartEffect", unit.Owner.Position, unit.Owner);
}
