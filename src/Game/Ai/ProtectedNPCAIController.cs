namespace GreyBastion.Game;

/// <summary>Somebody whom the player leads through a room. He walks his way whatever happens, and neither waits nor fights.</summary>
public sealed class ProtectedNPCAIController : EnemyAIController
{
    private const float Near = 1;

    private int node;

    /// <summary>The places on his way, and the way out behind them.</summary>
    public List<SceneObject> npcPaths { get; } = [];

    /// <inheritdoc cref="npcPaths"/>
    public SceneObject? exitPoint { get => field.Alive(); set; }

    private SceneObject? Goal { get => field.Alive(); set; }

    /// <summary>Sends him straight to a place, or along his way when there is none.</summary>
    public void SetMoveLocation(SceneObject? location) => (Goal, node) = (location, 0);

    /// <inheritdoc/>
    public override void ResetToIdle() { }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!onAI)
            StopMove();
    }

    /// <inheritdoc/>
    protected override void AI()
    {
        if (BattleBase.instance == null || detectorHandler.IsDead())
            return;
        if (Goal == null && node >= npcPaths.Count)
            Goal = exitPoint;
        var next = Goal ?? npcPaths.ElementAtOrDefault(node).Alive();
        if (next != null && Vector3.Distance(next.Position, Owner.Position) > Near)
            RunTo(next);
        else if (Goal == null && node + 1 < npcPaths.Count)
            node++;
        else
        {
            Halt();
            StopMove();
        }
    }
}
