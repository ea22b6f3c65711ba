namespace GreyBastion.Art;

/// <summary>One chamber of a plan: a rectangle of tiles, perhaps with its corners cut off.</summary>
/// <param name="Index">Its index in the plan's list.</param>
/// <param name="Role">What it is for.</param>
/// <param name="X">Its lowest tile.</param>
/// <param name="Z">Its lowest tile.</param>
/// <param name="Width">Tiles along x.</param>
/// <param name="Depth">Tiles along z.</param>
/// <param name="Height">Metres up to its ceiling.</param>
public sealed record Chamber(int Index, ChamberRole Role, int X, int Z, int Width, int Depth, float Height)
{
    /// <summary>How many tiles are cut off its corners, diagonally.</summary>
    public int CornerCut { get; set; }

    /// <summary>Whether the main path from entrance to exit leads through it.</summary>
    public bool IsOnMainPath { get; init; }

    /// <summary>Its centre on the floor.</summary>
    public Vector3 Centre => new((X + Width / 2f) * RoomPlan.Tile, 0, (Z + Depth / 2f) * RoomPlan.Tile);

    /// <summary>Its width and depth in metres.</summary>
    public Vector2 Size => new Vector2(Width, Depth) * RoomPlan.Tile;

    /// <summary>Whether a point of the floor lies inside, at least so many metres from all walls.</summary>
    public bool Contains(Vector3 point, float margin = 0) =>
        MathF.Abs(point.X - Centre.X) <= Size.X / 2 - margin && MathF.Abs(point.Z - Centre.Z) <= Size.Y / 2 - margin && DistanceToDiagonal(point) >= margin;

    /// <summary>A point's distance from the diagonal corner walls; negative behind them.</summary>
    public float DistanceToDiagonal(Vector3 point) =>
        CornerCut == 0
            ? float.MaxValue
            : ((Size.X + Size.Y) / 2 - MathF.Abs(point.X - Centre.X) - MathF.Abs(point.Z - Centre.Z) - CornerCut * RoomPlan.Tile) / MathF.Sqrt(2);
}
