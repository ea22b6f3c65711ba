namespace GreyBastion.Art;

/// <summary>How a stroke changes its layer.</summary>
public enum StrokeMode : byte
{
    /// <summary>Adds to the shape.</summary>
    Add,

    /// <summary>Subtracts from the layer.</summary>
    Cut,

    /// <summary>Limits a coat to the inside of the stroke. These strokes come first in their layer.</summary>
    Keep,

    /// <summary>Changes the material inside and leaves the shape alone.</summary>
    Paint,
}

/// <summary>The settings of a stroke: material, joint, blend radius and mesh detail.</summary>
/// <param name="Surface">What it is made of.</param>
/// <param name="Joint">The joint it is skinned to.</param>
/// <param name="Blend">The blend radius, in metres.</param>
/// <param name="Detail">Each step halves the size of the triangles along its surface.</param>
/// <param name="Mode">What it does to its layer.</param>
public readonly record struct Brush(Surface Surface, int Joint = 0, float Blend = 0.02f, int Detail = 0, StrokeMode Mode = StrokeMode.Add)
{
    /// <summary>The same brush on another joint.</summary>
    public Brush On(int joint) => this with { Joint = joint };

    /// <summary>The same brush, subtracting.</summary>
    public Brush Cutting => this with { Mode = StrokeMode.Cut };
}
