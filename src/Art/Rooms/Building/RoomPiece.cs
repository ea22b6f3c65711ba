namespace GreyBastion.Art;

/// <summary>What a piece of a room is.</summary>
public enum PieceKind
{
    Floor,
    Wall,
    Pipes,

    /// <summary>A pillar or a doorway's frame, which stands out from the wall.</summary>
    Pillar,
    Ceiling,
    Prop,
}

/// <summary>A mesh placed in a room.</summary>
public readonly record struct RoomPiece(PieceKind Kind, MeshData Mesh, Vector3 Position, float Heading, Weathering Wear);
