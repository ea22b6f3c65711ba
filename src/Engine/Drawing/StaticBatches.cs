using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// All pieces that never move, by the part of the room they are in. Each part is melted into few meshes when it is first drawn
/// and whenever pieces come or go.
/// </summary>
internal sealed class StaticBatches
{
    private const float Width = 8;

    private readonly Dictionary<(int X, int Z, int Layer), StaticCell> cells = [];

    private readonly List<StaticCell> ordered = [];

    public Dictionary<(int X, int Z, int Layer), StaticCell>.ValueCollection Cells => cells.Values;

    /// <summary>The cells from near to far, so that what lies behind a wall costs next to nothing.</summary>
    public List<StaticCell> FromNear(Vector3 eye, int level)
    {
        ordered.Clear();
        foreach (var cell in cells.Values)
        {
            // Only a melted cell knows where it is.
            cell.Melt(level);
            cell.Distance = Vector3.Max(Vector3.Abs(cell.Middle - eye) - cell.Reach, Vector3.Zero).LengthSquared();
            ordered.Add(cell);
        }
        ordered.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return ordered;
    }

    public void Add(MeshRenderer piece)
    {
        var key = KeyOf(piece);
        if (!cells.TryGetValue(key, out var cell))
            cells[key] = cell = new(key.Layer);
        cell.Add(piece);
        piece.Cell = cell;
    }

    public void Remove(MeshRenderer piece)
    {
        piece.Cell?.Remove(piece);
        piece.Cell = null;
    }

    private static (int X, int Z, int Layer) KeyOf(MeshRenderer piece)
    {
        var middle = piece.Mesh is { } mesh ? piece.Owner.ToWorld((mesh.Bounds.Low + mesh.Bounds.High) / 2) : piece.Owner.Position;
        return ((int)MathF.Floor(middle.X / Width), (int)MathF.Floor(middle.Z / Width), piece.Owner.Layer);
    }
}
