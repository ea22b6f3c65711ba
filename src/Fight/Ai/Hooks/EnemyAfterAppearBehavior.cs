using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Ends an enemy's entrance: enables its collider, gravity and AI, and targets the player.</summary>
public sealed class EnemyAfterAppearBehavior : FighterHook<Hooks.AfterAppear>
{
    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.collider?.IsEnabled = true;
        unit.rigidBody?.UsesGravity = true;
        if (unit.Controller is not EnemyAIController controller)
            return;
        controller.FoundedTarget(BattleManager.instance?.player);
        controller.onAI = true;
    }
}
