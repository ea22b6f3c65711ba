using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Arranges an element's children. Children with their own edge distances are left out.</summary>
public abstract class Layout
{
    /// <summary>One below the other, as wide as the column unless they have a width or <paramref name="across"/> is given.</summary>
    /// <param name="spacing">Space between the children.</param>
    /// <param name="align">Where the children go when there is space left.</param>
    /// <param name="across">Horizontal alignment of each child.</param>
    public static Layout Column(float spacing = 8, Align align = Align.Start, Align? across = null) =>
        new StackLayout(true, spacing, align, across);

    /// <summary>Side by side, as high as the row unless they have a height or <paramref name="across"/> is given.</summary>
    /// <param name="spacing">Space between the children.</param>
    /// <param name="align">Where the children go when there is space left.</param>
    /// <param name="across">Vertical alignment of each child.</param>
    public static Layout Row(float spacing = 8, Align align = Align.Start, Align? across = null) =>
        new StackLayout(false, spacing, align, across);

    /// <summary>A grid with a fixed number of columns that share the width.</summary>
    public static Layout Grid(int columns, float spacing = 8) => new GridLayout(columns, default, new(spacing));

    /// <summary>In rows of as many cells of one size as fit.</summary>
    public static Layout Grid(float width, float height, float spacing = 8, Align align = Align.Start) =>
        new GridLayout(0, new(width, height), new(spacing), align);

    internal abstract Vector2 Measure(Element parent, float available);

    internal abstract void Arrange(Element parent, Vector2 size);

    /// <summary>Whether it takes part in its parent's layout.</summary>
    protected static bool TakesPart(SceneObject child) => child is Element { IsActive: true, IsAnchored: false, IsDestroyed: false };
}
