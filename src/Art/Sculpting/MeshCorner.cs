namespace GreyBastion.Art;

/// <summary>A point of a net with one material; a point on a seam has one corner per material and piece of cloth.</summary>
/// <param name="Point">The point's index in the net.</param>
/// <param name="Material">Layer and material packed into one number.</param>
/// <param name="Place">Where it lies on the sewing pattern.</param>
internal readonly record struct MeshCorner(int Point, int Material, PatternPlace Place = default)
{
    private const int SurfaceBits = 12;

    /// <summary>Whether it is the point's corner for a material and a place.</summary>
    public bool IsSame(int material, PatternPlace place) => Material == material && Place.X == place.X && Place.Y == place.Y;

    public int Layer => Material >> SurfaceBits;

    public int Surface => Material & (1 << SurfaceBits) - 1;

    /// <summary>Packs the layer and material of a hit.</summary>
    public static int MaterialOf(DistanceField.Hit hit) => hit.Layer << SurfaceBits | hit.Surface;
}
