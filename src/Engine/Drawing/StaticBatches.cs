using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Static meshes grouped into grid cells. Each cell is merged into a few meshes when first drawn and whenever its contents change.
/// </summary>
internal sealed class StaticBatches
{
    private const float CellSize = 8;

    private readonly Dictionary<(int X, int Z, int Layer, bool IsStain), StaticCell> cells = [];

    private readonly List<StaticCell> ordered = [];

    /// <summary>Changes whenever a mesh is added or removed.</summary>
    public int Version { get; private set; }

    /// <summary>All cells with their current bounds.</summary>
    public IEnumerable<StaticCell> Cells
    {
        get
        {
            foreach (var cell in cells.Values)
            {
                cell.Refresh();
                yield return cell;
            }
        }
    }

    /// <summary>The cells sorted front to back, so hidden pixels are rejected early.</summary>
    public List<StaticCell> FrontToBack(in RenderView view)
    {
        var eye = view.Eye;
        ordered.Clear();
        foreach (var cell in Cells)
        {
            cell.IsCut = !cell.IsStain && view.MaySeeThrough(cell.Centre, cell.HalfSize);
            cell.Distance = Vector3.Max(Vector3.Abs(cell.Centre - eye) - cell.HalfSize, Vector3.Zero).Length();
            ordered.Add(cell);
        }
        ordered.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return ordered;
    }

    /// <summary>Merges one more mesh that a later frame will need, so that nothing stutters when the player walks on.</summary>
    public void MergeAhead(int level)
    {
        foreach (var cell in cells.Values)
            for (var lod = LodSelector.PickStatic(level, 0); lod < LodSelector.StaticLods; lod++)
                if (!cell.IsMerged(lod))
                {
                    cell.GetMerged(lod);
                    return;
                }
    }

    public void Add(MeshRenderer piece)
    {
        var key = KeyOf(piece);
        if (!cells.TryGetValue(key, out var cell))
            cells[key] = cell = new(key.Layer, key.IsStain);
        cell.Add(piece);
        Version++;
        piece.Cell = cell;
    }

    public void Remove(MeshRenderer piece)
    {
        piece.Cell?.Remove(piece);
        Version++;
        piece.Cell = null;
    }

    private static (int X, int Z, int Layer, bool IsStain) KeyOf(MeshRenderer piece)
    {
        var centre = piece.Mesh is { } mesh ? piece.Owner.ToWorld((mesh.Bounds.Low + mesh.Bounds.High) / 2) : piece.Owner.Position;
        return ((int)MathF.Floor(centre.X / CellSize), (int)MathF.Floor(centre.Z / CellSize), piece.Owner.Layer, piece.IsStain);
    }
}
