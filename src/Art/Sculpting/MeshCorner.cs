namespace GreyBastion.Art;

/// <summary>A point of a net with one material; a point on a seam has one corner per material.</summary>
/// <param name="Point">The point's index in the net.</param>
/// <param name="Material">Layer and material packed into one number.</param>
internal readonly record struct MeshCorner(int Point, int Material)
{
    private const int SurfaceBits = 12;

    public int Layer => Material >> SurfaceBits;

    public int Surface => Material & (1 << SurfaceBits) - 1;

    /// <summary>Packs the layer and material of a hit.</summary>
    public static int MaterialOf(DistanceField.Hit hit) => hit.Layer << SurfaceBits | hit.Surface;
}
