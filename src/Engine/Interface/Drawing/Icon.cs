namespace GreyBastion.Engine;

/// <summary>
/// A small drawing of flat shapes, sharp at any size. It is drawn in a square of 24 × 24; each shape has a shade of the one
/// colour that the icon gets where it is shown.
/// </summary>
public sealed class Icon(params Icon.Shape[] shapes)
{
    /// <summary>The side of the square that icons are drawn in.</summary>
    public const float Side = 24;

    /// <summary>An icon of one shape.</summary>
    public Icon(Outline outline) : this(new Shape(outline)) { }

    internal IReadOnlyList<Shape> Shapes => shapes;

    /// <summary>One shape, from black at 0 to the full colour at 1, and from see-through to solid.</summary>
    public readonly record struct Shape(Outline Outline, float Shade = 1, float Solidity = 1);
}
