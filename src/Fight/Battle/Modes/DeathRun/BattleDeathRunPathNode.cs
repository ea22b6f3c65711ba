namespace GreyBastion.Fight;

/// <summary>A waypoint of a rolling boulder.</summary>
/// <param name="Position">The point of the floor below the boulder's centre.</param>
/// <param name="hitWallEffect">Whether the boulder hits a wall here and stops for a moment.</param>
public readonly record struct BattleDeathRunPathNode(Vector3 Position, bool hitWallEffect = true);
