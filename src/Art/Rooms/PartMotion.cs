namespace GreyBastion.Art;

/// <summary>What a moving part of a prop does, over and over.</summary>
public enum PartMotion
{
    /// <summary>Turns about its axis.</summary>
    Turn,

    /// <summary>Rises and sinks.</summary>
    Float,

    /// <summary>Jerks up and down, like a piston.</summary>
    Stroke,

    /// <summary>Sways as if it hung, and rises and sinks a little.</summary>
    Sway,

    /// <summary>Is there for a while, and then not.</summary>
    Blink,
}
