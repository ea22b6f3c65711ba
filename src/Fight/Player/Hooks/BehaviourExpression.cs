using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Hides the weapons during an emote.</summary>
public sealed class BehaviourExpression : FighterHook<Hooks.Emoji>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => unit.bodyNode?.DisableWeapon();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.bodyNode?.EnableWeapon();
}
