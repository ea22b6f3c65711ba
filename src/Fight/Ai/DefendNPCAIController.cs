namespace GreyBastion.Fight;

/// <summary>The AI of an NPC whom the player defends. The NPC stands still and can't be pushed.</summary>
public sealed class DefendNPCAIController : EnemyAIController
{
    /// <inheritdoc/>
    public override void ResetToIdle() { }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        base.OnStart();
        detectorHandler.rigidBody?.Freeze = Freeze.All;
    }

    /// <inheritdoc/>
    protected override void AI() { }
}
