using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The marked points of a mission's room; those that the mission type doesn't need are absent. Each stands on the floor and faces the way a
/// unit placed there should face.
/// </summary>
public sealed class MissionRoom : Behaviour
{
    private static readonly Singleton<MissionRoom> singleton = new();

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

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnStart() => World.Current.WalkMap.Build(playerStartPoint.Position, Layers.Obstacles);
}
