namespace GreyBastion.Art;

/// <summary>A point of a net as the triangles of one material have it; a point on a seam is one corner for each.</summary>
/// <param name="Point">Its number in the net.</param>
/// <param name="Stuff">Layer and material in one number.</param>
internal readonly record struct Corner(int Point, int Stuff)
{
    private const int SurfaceBits = 12;

    public int Layer => Stuff >> SurfaceBits;

    public int Surface => Stuff & (1 << SurfaceBits) - 1;

    /// <summary>Layer and material of what was touched, in one number.</summary>
    public static int StuffOf(Field.Touch touch) => touch.Layer << SurfaceBits | touch.Surface;
}
