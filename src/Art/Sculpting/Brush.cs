namespace GreyBastion.Art;

/// <summary>What a stroke does to its layer.</summary>
public enum StrokeUse : byte
{
    /// <summary>Adds to the shape.</summary>
    Add,

    /// <summary>Takes away from what the layer has so far.</summary>
    Cut,

    /// <summary>Keeps of a coat only what lies inside. All such strokes come first in their layer.</summary>
    Keep,

    /// <summary>Changes the material inside and leaves the shape alone.</summary>
    Paint,
}

/// <summary>How strokes are made: their material, the joint that carries them, how far they melt into what is there, and how fine the mesh is around them.</summary>
/// <param name="Surface">What it is made of.</param>
/// <param name="Joint">The joint that it hangs on.</param>
/// <param name="Melt">Over how many metres it blends into the layer.</param>
/// <param name="Detail">Each step halves the size of the triangles around it.</param>
/// <param name="Use">What it does to its layer.</param>
public readonly record struct Brush(Surface Surface, int Joint = 0, float Melt = 0.02f, int Detail = 0, StrokeUse Use = StrokeUse.Add)
{
    /// <summary>The same brush on another joint.</summary>
    public Brush On(int joint) => this with { Joint = joint };

    /// <summary>The same brush that takes away.</summary>
    public Brush Cutting => this with { Use = StrokeUse.Cut };
}
