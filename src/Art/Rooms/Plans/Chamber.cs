namespace GreyBastion.Art;

/// <summary>One chamber of a plan.</summary>
/// <param name="Index">Its index in the plan's list.</param>
/// <param name="Role">What it is for.</param>
/// <param name="X">Its lowest tile.</param>
/// <param name="Z">Its lowest tile.</param>
/// <param name="Width">Tiles along x.</param>
/// <param name="Depth">Tiles along z.</param>
/// <param name="Height">Metres up to its ceiling.</param>
public sealed record Chamber(int Index, ChamberRole Role, int X, int Z, int Width, int Depth, float Height)
{
    /// <summary>Its outline.</summary>
    public ChamberShape Shape { get; init; } = ChamberShape.Rectangle;

    /// <summary>Whether the main path from entrance to exit leads through it.</summary>
    public bool IsOnMainPath { get; init; }

    /// <summary>The centre of its outline, on the floor. In a chamber with a core it lies in the rock.</summary>
    public Vector3 Centre => new((X + Width / 2f) * RoomPlan.Tile, 0, (Z + Depth / 2f) * RoomPlan.Tile);

    /// <summary>Its width and depth in metres.</summary>
    public Vector2 Size => new Vector2(Width, Depth) * RoomPlan.Tile;

    /// <summary>The rectangle that it lies in.</summary>
    public Footprint Outline => new(new(Centre.X, Centre.Z), Vector2.UnitY, Size / 2);

    /// <summary>Whether a point of the floor lies inside, at least so many metres from its outer walls.</summary>
    public bool Contains(Vector3 point, float margin = 0) =>
        MathF.Abs(point.X - Centre.X) <= Size.X / 2 - margin
        && MathF.Abs(point.Z - Centre.Z) <= Size.Y / 2 - margin
        && DistanceToCorner(point) >= margin
        && Has((int)MathF.Floor(point.X / RoomPlan.Tile), (int)MathF.Floor(point.Z / RoomPlan.Tile));

    /// <summary>Whether it has a tile of the plan.</summary>
    public bool Has(int x, int z) => x >= X && z >= Z && x < X + Width && z < Z + Depth && Shape.Has(x - X, z - Z);

    /// <summary>How far a point in a cut corner is from the walls across it: negative behind them, and no limit elsewhere.</summary>
    public float DistanceToCorner(Vector3 point)
    {
        if (Shape.CornerCut == 0)
            return float.MaxValue;
        var radius = Shape.CornerCut * RoomPlan.Tile;
        var inside = Size / 2 - new Vector2(radius) - new Vector2(MathF.Abs(point.X - Centre.X), MathF.Abs(point.Z - Centre.Z));
        if (inside.X > 0 || inside.Y > 0)
            return float.MaxValue;
        var nearest = float.MaxValue;
        for (var wall = 0; wall < Shape.CornerWalls; wall++)
            nearest = MathF.Min(nearest, Vector2.Dot(inside, Shape.CornerNormal(wall)));
        return nearest + radius * MathF.Cos(MathF.PI / 4 / Shape.CornerWalls);
    }
}
