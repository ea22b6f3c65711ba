namespace GreyBastion.Engine;

/// <summary>A vector icon of flat shapes in a 24 × 24 square. Each shape is a shade of the tint that the icon is drawn with.</summary>
public sealed class Icon(params Icon.Shape[] shapes)
{
    /// <summary>The side of the square that icons are drawn in.</summary>
    public const float Side = 24;

    /// <summary>An icon of one shape.</summary>
    public Icon(Outline outline)
        : this(new Shape(outline)) { }

    internal IReadOnlyList<Shape> Shapes => shapes;

    /// <summary>One shape. Shade runs from black at 0 to the full tint at 1.</summary>
    public readonly record struct Shape(Outline Outline, float Shade = 1, float Opacity = 1);
}
