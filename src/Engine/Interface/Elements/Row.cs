namespace GreyBastion.Engine;

/// <summary>Its children side by side.</summary>
public class Row : Element
{
    /// <param name="spacing">Space between the children.</param>
    /// <param name="align">Where the children go when there is space left.</param>
    /// <param name="across">Vertical alignment of each child; when unset they are as high as the row.</param>
    public Row(float spacing = Style.Space, Align align = Align.Start, Align? across = null) => Layout = Layout.Row(spacing, align, across);
}
