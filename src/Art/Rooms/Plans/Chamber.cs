namespace GreyBastion.Art;

/// <summary>One chamber of a plan: a rectangle of tiles, perhaps with its corners cut off.</summary>
/// <param name="Index">Its place in the plan's list.</param>
/// <param name="Role">What it is for.</param>
/// <param name="X">Its lowest tile.</param>
/// <param name="Z">Its lowest tile.</param>
/// <param name="Width">Tiles along x.</param>
/// <param name="Depth">Tiles along z.</param>
/// <param name="Height">Metres up to its ceiling.</param>
public sealed record Chamber(int Index, ChamberRole Role, int X, int Z, int Width, int Depth, float Height)
{
    /// <summary>How many tiles its corners are cut off by, on the slant.</summary>
    public int Cut { get; set; }

    /// <summary>Whether the way from entrance to exit leads through it.</summary>
    public bool IsOnWay { get; init; }

    /// <summary>Its middle on the floor.</summary>
    public Vector3 Middle => new((X + Width / 2f) * RoomPlan.Tile, 0, (Z + Depth / 2f) * RoomPlan.Tile);

    /// <summary>Its width and depth in metres.</summary>
    public Vector2 Size => new Vector2(Width, Depth) * RoomPlan.Tile;

    /// <summary>Whether a point of the floor lies inside, at least so many metres from all walls.</summary>
    public bool Has(Vector3 point, float margin = 0) =>
        MathF.Abs(point.X - Middle.X) <= Size.X / 2 - margin && MathF.Abs(point.Z - Middle.Z) <= Size.Y / 2 - margin && FromSlant(point) >= margin;

    /// <summary>How far a point is from the walls that cut off the corners; below 0 behind them.</summary>
    public float FromSlant(Vector3 point) => Cut == 0 ? float.MaxValue :
        ((Size.X + Size.Y) / 2 - MathF.Abs(point.X - Middle.X) - MathF.Abs(point.Z - Middle.Z) - Cut * RoomPlan.Tile) / MathF.Sqrt(2);
}
