using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The marked points of a mission's room; those that the mission type doesn't need are absent. Each stands on the floor and faces the way a
/// unit placed there should face.
/// </summary>
public sealed class MissionRoom : Behaviour
{
    private static readonly Singleton<MissionRoom> singleton = new();

    private (Vector3 At, Vector3 Inward, float Radius, float Gap)[]? backs;
    private WallRun[]? walls;

    /// <summary>The room that the player is in; null while there is none.</summary>
    public static MissionRoom? instance => singleton.Value;

    /// <summary>What it was generated from.</summary>
    public required RoomRequest Request { get; init; }

    /// <summary>Its floor plan.</summary>
    public required RoomPlan Plan { get; init; }

    /// <summary>Where the player starts.</summary>
    public required SceneObject playerStartPoint { get; init; }

    /// <summary>The end of the main path.</summary>
    public required SceneObject exitPoint { get; init; }

    /// <summary>The enemy spawn points, from the entrance on; waves use any of them.</summary>
    public required IReadOnlyList<BattleEnemySpawningPoint> spawningPoints { get; init; }

    /// <summary>The spawn point of the mission's target enemy.</summary>
    public BattleEnemySpawningPoint? targetSpawningPoint { get; init; }

    /// <summary>Where a final wave or a boss spawns.</summary>
    public required SceneObject bossSpawnPoint { get; init; }

    /// <summary>The corners of the main path, for an escorted NPC or a moving hazard.</summary>
    public IReadOnlyList<SceneObject> pathNodes { get; init; } = [];

    /// <summary>Where the defended NPC or object stands.</summary>
    public SceneObject? guardedPoint { get; init; }

    /// <summary>Where the objects to destroy stand.</summary>
    public IReadOnlyList<SceneObject> destroyPoints { get; init; } = [];

    /// <summary>
    /// Ends a step of the player before he has his back right to a wall or in a corner, and leads him away from there as he moves: the camera
    /// needs room behind him.
    /// </summary>
    /// <param name="from">Where he is.</param>
    /// <param name="step">Where he would go in this tick.</param>
    /// <param name="view">Where the camera looks.</param>
    public Vector3 KeepRoomBehind(Vector3 from, Vector3 step, Vector3 view)
    {
        const float LeadsAway = 0.4f;
        var pace = new Vector2(step.X, step.Z).Length() * LeadsAway;
        foreach (var (at, inward, radius, gap) in backs ??= [.. Backs()])
            if (
                from + step - at is var way
                && gap * Math.Clamp(2 * Vector3.Dot(view, inward), 0, 1) - Vector3.Dot(way, inward) is > 0 and var missing
                && missing < gap
                && MathF.Abs(way.X * inward.Z - way.Z * inward.X) < radius
            )
                step += inward * MathF.Min(missing, MathF.Max(0, -Vector3.Dot(step, inward)) + pace);
        return step;
    }

    /// <summary>Whether a wall that faces the camera covers a point. The backs of walls aren't drawn.</summary>
    public bool HasWallBetween(Vector3 eye, Vector3 point)
    {
        foreach (var wall in walls ??= [.. Plan.Walls()])
            if (
                Vector3.Dot(eye - wall.From, wall.Inward) is > 0 and var before
                && Vector3.Dot(point - wall.From, wall.Inward) is < 0 and var behind
                && Vector3.Dot(Vector3.Lerp(eye, point, before / (before - behind)) - wall.From, wall.Along) is > 0 and var along
                && along < wall.Length
            )
                return true;
        return false;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => (singleton.Value, World.Current.Stage.RoomLayers) = (this, Layers.Scenery);

    /// <inheritdoc/>
    protected override void OnStart() => World.Current.WalkMap.Build(playerStartPoint.Position, Layers.Obstacles);

    /// <summary>The walls and inner corners of chambers: their middle, the way out, how far they reach to both sides, and how near is too near.</summary>
    private IEnumerable<(Vector3 At, Vector3 Inward, float Radius, float Gap)> Backs()
    {
        const float Touching = 0.1f,
            Sharp = 0.5f,
            ToWall = 0.95f,
            ToCorner = 1.5f;
        var walls = Plan.Walls().Where(static wall => wall.Chamber.Role != ChamberRole.Passage).ToArray();
        foreach (var wall in walls)
        {
            yield return ((wall.From + wall.To) / 2, wall.Inward, wall.Length / 2, ToWall);
            foreach (var next in walls)
                if (Vector3.Distance(wall.To, next.From) < Touching && Vector3.Dot(next.Along, wall.Inward) > Sharp)
                    yield return (wall.To, Vector3.Normalize(wall.Inward + next.Inward), ToCorner, ToCorner);
        }
    }
}
