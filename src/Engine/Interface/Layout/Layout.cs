using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How the children of an element lie. Those with distances of their own take no part.</summary>
public abstract class Layout
{
    /// <summary>One below the other, as wide as the column unless they have a width or <paramref name="across"/> is given.</summary>
    /// <param name="spacing">Room between them.</param>
    /// <param name="align">Where they lie when there is room left.</param>
    /// <param name="across">Where each lies from left to right.</param>
    public static Layout Column(float spacing = 8, Align align = Align.Start, Align? across = null) => new Line(true, spacing, align, across);

    /// <summary>Side by side, as high as the row unless they have a height or <paramref name="across"/> is given.</summary>
    /// <param name="spacing">Room between them.</param>
    /// <param name="align">Where they lie when there is room left.</param>
    /// <param name="across">Where each lies from top to bottom.</param>
    public static Layout Row(float spacing = 8, Align align = Align.Start, Align? across = null) => new Line(false, spacing, align, across);

    /// <summary>In rows of so many; they share the width.</summary>
    public static Layout Grid(int columns, float spacing = 8) => new Cells(columns, default, new(spacing));

    /// <summary>In rows of as many cells of one size as fit.</summary>
    public static Layout Grid(float width, float height, float spacing = 8, Align align = Align.Start) => new Cells(0, new(width, height), new(spacing), align);

    internal abstract Vector2 Measure(Element parent, float room);

    internal abstract void Arrange(Element parent, Vector2 size);

    /// <summary>Whether it takes part in its parent's layout.</summary>
    protected static bool TakesPart(SceneObject child) => child is Element { IsActive: true, IsFree: false, IsDestroyed: false };
}
