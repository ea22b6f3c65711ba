using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Turns a boss towards its target while the clip allows it.</summary>
public sealed class BehaviourSuperIvoLookAt : FighterHook<Hooks.TrackTarget>
{
    private const float TurnFractionPerTick = 0.2f;

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (!unit.IsTracking || unit.Controller is not EnemyAIController { Destination: { } target } controller)
            return;
        controller.status = AIStatus.Attack;
        unit.Owner.Heading += Angles.Between(unit.Owner.Heading, Angles.Of(target.Position - unit.Owner.Position)) * TurnFractionPerTick;
    }
}
