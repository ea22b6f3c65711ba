namespace GreyBastion.Ui;

/// <summary>A padded panel with its children in a column, under an optional heading.</summary>
public class Section : Panel
{
    /// <summary>An empty section. In a row, give it a <c>Width</c> or let it <c>Grow</c>.</summary>
    public Section(Text heading = default)
    {
        (Padding, Layout) = (20, Layout.Column(12));
        if (!heading.IsEmpty)
            Add(new Heading(heading, 18));
    }
}
