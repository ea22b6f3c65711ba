using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A roll; the next one may start half a second later.</summary>
public sealed class BehaviourRoll : FighterHook<Hooks.Roll>
{
    private const float Cooldown = 0.5f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.Action.StartRoll(Cooldown);
        animator.Set(Parameters.Roll, false);
        HideLayers(animator, 1, 4);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => unit.Action.KeepRolling();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.Action.EndRoll();
}
