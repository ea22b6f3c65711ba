namespace GreyBastion.Game;

/// <summary>A boss turns after his target while his clip lets him.</summary>
public sealed class BehaviourSuperIvoLookAt : FighterHook
{
    private const float PartInTick = 0.2f;

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (!unit.SuperLookAt || unit.Mind is not EnemyAIController { Destination: { } target } mind)
            return;
        mind.status = AIStatus.Attack;
        unit.Owner.Heading += Angles.Between(unit.Owner.Heading, Angles.Of(target.Position - unit.Owner.Position)) * PartInTick;
    }
}
