namespace GreyBastion.Engine;

/// <summary>Its children one below the other.</summary>
public class Column : Element
{
    /// <param name="spacing">Space between the children.</param>
    /// <param name="align">Where the children go when there is space left.</param>
    /// <param name="across">Horizontal alignment of each child; when unset they are as wide as the column.</param>
    public Column(float spacing = Style.Space, Align align = Align.Start, Align? across = null) =>
        Layout = Layout.Column(spacing, align, across);
}
