namespace GreyBastion.Engine;

/// <summary>The dirt, edge wear and puddles of room geometry, each from 0 to 1, and its tiling.</summary>
/// <param name="Dirt">Soot, rust and grime.</param>
/// <param name="Wear">Edges rubbed bright.</param>
/// <param name="Wet">Puddles.</param>
/// <param name="Joints">The side of its plates or the length of its stones in metres, 0 for none.</param>
/// <param name="IsPlanked">Whether it is tiled in planks of that width.</param>
public readonly record struct Weathering(float Dirt, float Wear, float Wet, float Joints = 0, bool IsPlanked = false)
{
    /// <summary>The usual amounts.</summary>
    public static readonly Weathering Indoors = new(0.6f, 0.5f, 0.15f);
}
