namespace GreyBastion.Art;

/// <summary>A rectangle of tiles.</summary>
public readonly record struct TileBlock(int X, int Z, int Width, int Depth);
