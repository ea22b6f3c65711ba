using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The AI of an escorted NPC, who follows a path without waiting or fighting, and only stops when hit.</summary>
public sealed class ProtectedNPCAIController : EnemyAIController
{
    private const float Near = 1,
        StaggerTime = 0.6f;

    private int node;
    private double staggersUntil;

    /// <summary>The waypoints, and the exit after them.</summary>
    public List<SceneObject> npcPaths { get; } = [];

    /// <inheritdoc cref="npcPaths"/>
    public SceneObject? exitPoint
    {
        get => field.Alive();
        set;
    }

    private SceneObject? Goal
    {
        get => field.Alive();
        set;
    }

    /// <inheritdoc/>
    protected override float RunGait => 0;

    /// <summary>Sends the NPC to a location, or along the path if it is null.</summary>
    public void SetMoveLocation(SceneObject? location) => (Goal, node) = (location, 0);

    /// <inheritdoc/>
    public override void ResetToIdle() { }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        base.OnFrame();
        // In the cut-scene at the end it is an actor.
        if (!onAI || Cutscene.IsPlaying && BattleBase.instance is { onMission: true })
            StopMove();
    }

    /// <inheritdoc/>
    protected override void AI()
    {
        if (BattleBase.instance == null || detectorHandler.IsDead())
            return;
        if (BattleBase.IsLost)
        {
            StopMove();
            return;
        }
        if (animatorHandler.IsPlaying(States.Injured_Hurt, layer: 1))
            staggersUntil = Clock.Unpaused + StaggerTime;
        if (Clock.Unpaused < staggersUntil)
        {
            StopMove();
            return;
        }
        if (Goal == null && node >= npcPaths.Count)
            Goal = exitPoint;
        var next = Goal ?? npcPaths.ElementAtOrDefault(node).Alive();
        if (next != null && Vector3.Distance(next.Position, Owner.Position) > Near)
            RunTo(next);
        else if (Goal == null && node + 1 < npcPaths.Count)
            node++;
        else
        {
            Stop();
            StopMove();
        }
    }
}
