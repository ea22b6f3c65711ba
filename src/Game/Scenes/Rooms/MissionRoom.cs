using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// What a mission finds in its room. Whoever runs the mission takes its places from here; those that its kind has no use for are absent.
/// All of them are objects that stand on the floor and look where somebody who stands there should look.
/// </summary>
public sealed class MissionRoom : Behaviour
{
    private static readonly Sole<MissionRoom> sole = new();

    /// <summary>The room that the player is in; null while there is none.</summary>
    public static MissionRoom? instance => sole.Value;

    /// <summary>What it was made from.</summary>
    public required RoomOrder Order { get; init; }

    /// <summary>Its ground plan.</summary>
    public required RoomPlan Plan { get; init; }

    /// <summary>Where the player comes in.</summary>
    public required SceneObject playerStartPoint { get; init; }

    /// <summary>Where the way ends.</summary>
    public required SceneObject exitPoint { get; init; }

    /// <summary>One for each enemy that waits in the room, from the entrance on; waves come in at any of them.</summary>
    public required IReadOnlyList<BattleEnemySpawningPoint> spawningPoints { get; init; }

    /// <summary>The one of them whose enemy is the mission's target.</summary>
    public BattleEnemySpawningPoint? targetSpawningPoint { get; init; }

    /// <summary>Where a last wave, or its boss, steps in.</summary>
    public required SceneObject bossSpawnPoint { get; init; }

    /// <summary>The corners of the way from entrance to exit: for somebody who is led through, or something that rolls along.</summary>
    public IReadOnlyList<SceneObject> pathNodes { get; init; } = [];

    /// <summary>Where somebody, or something, has to be defended.</summary>
    public SceneObject? guardedPoint { get; init; }

    /// <summary>Where things stand that the mission wants destroyed.</summary>
    public IReadOnlyList<SceneObject> destroyPoints { get; init; } = [];

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    /// <inheritdoc/>
    protected override void OnStart() => World.Current.WalkMap.Explore(playerStartPoint.Position, Layers.Ways);
}
