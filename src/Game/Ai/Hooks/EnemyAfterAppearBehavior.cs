namespace GreyBastion.Game;

/// <summary>An enemy has made his entrance: he becomes solid, lands, and goes for the player.</summary>
public sealed class EnemyAfterAppearBehavior : FighterHook
{
    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.collider?.IsEnabled = true;
        unit.rigidBody?.UsesGravity = true;
        if (unit.Mind is not EnemyAIController mind)
            return;
        mind.FoundedTarget(BattleManager.instance?.player);
        mind.onAI = true;
    }
}
