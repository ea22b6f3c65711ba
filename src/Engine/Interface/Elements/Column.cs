namespace GreyBastion.Engine;

/// <summary>Its children one below the other.</summary>
public class Column : Element
{
    /// <param name="spacing">Room between them.</param>
    /// <param name="align">Where they lie when there is room left.</param>
    /// <param name="across">Where each lies from left to right; unset, they are as wide as the column.</param>
    public Column(float spacing = Style.Space, Align align = Align.Start, Align? across = null) => Layout = Layout.Column(spacing, align, across);
}
