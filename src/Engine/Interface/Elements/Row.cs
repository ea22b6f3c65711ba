namespace GreyBastion.Engine;

/// <summary>Its children side by side.</summary>
public class Row : Element
{
    /// <param name="spacing">Room between them.</param>
    /// <param name="align">Where they lie when there is room left.</param>
    /// <param name="across">Where each lies from top to bottom; unset, they are as high as the row.</param>
    public Row(float spacing = Style.Space, Align align = Align.Start, Align? across = null) => Layout = Layout.Row(spacing, align, across);
}
