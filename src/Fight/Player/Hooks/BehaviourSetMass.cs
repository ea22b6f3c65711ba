using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Sets the unit's mass. In boss fights the player cannot be pushed.</summary>
public sealed class BehaviourSetMass : FighterHook<Hooks.Mass>
{
    private const float DefaultMass = 80,
        ImmovableMass = 99999;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (unit.rigidBody is { } body)
            body.Mass = !unit.IsGameEnemy() && EnemyTargetHandler.instance?.IsBossFight == true ? ImmovableMass : DefaultMass;
    }
}
