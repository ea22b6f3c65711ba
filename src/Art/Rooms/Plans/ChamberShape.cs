namespace GreyBastion.Art;

/// <summary>The outline of a chamber: a rectangle with its corners cut or rounded, or with blocks of rock left standing in it.</summary>
public sealed record ChamberShape
{
    /// <summary>A plain rectangle.</summary>
    public static readonly ChamberShape Rectangle = new();

    /// <summary>How many tiles are cut off its corners.</summary>
    public int CornerCut { get; init; }

    /// <summary>How many straight walls close each cut corner: 1 is a diagonal, 3 look round.</summary>
    public int CornerWalls { get; init; } = 1;

    /// <summary>The rock that is left standing, in tiles from the chamber's lowest corner.</summary>
    public IReadOnlyList<TileBlock> Rock { get; init; } = [];

    /// <summary>Whether a tile is open floor, counted from the chamber's lowest corner.</summary>
    public bool Has(int x, int z)
    {
        foreach (var block in Rock)
            if (x >= block.X && z >= block.Z && x < block.X + block.Width && z < block.Z + block.Depth)
                return false;
        return true;
    }

    /// <summary>The outward normal of a corner wall in the corner where both coordinates grow.</summary>
    internal Vector2 CornerNormal(int wall) => Turn((wall + 0.5f) / CornerWalls);

    /// <summary>The end of a corner wall, as a direction from the middle of the arc.</summary>
    internal static Vector2 Turn(float part) => new(MathF.Cos(part * MathF.PI / 2), MathF.Sin(part * MathF.PI / 2));
}
