namespace GreyBastion.Game;

/// <summary>Somebody whom the player defends. He stands his ground, and nothing moves him.</summary>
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
