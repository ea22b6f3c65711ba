namespace GreyBastion.Art;

/// <summary>What a piece of a room is.</summary>
public enum PieceKind
{
    Floor,
    Wall,
    Ceiling,
    Thing,
}

/// <summary>A mesh somewhere in a room.</summary>
public readonly record struct Piece(PieceKind Kind, MeshData Mesh, Vector3 At, float Heading, Weathering Wear);
