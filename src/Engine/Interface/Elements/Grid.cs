namespace GreyBastion.Engine;

/// <summary>Its children in rows of cells.</summary>
public class Grid : Element
{
    /// <summary>A fixed number of columns that share the width.</summary>
    public Grid(int columns, float spacing = Style.Space) => Layout = Layout.Grid(columns, spacing);

    /// <summary>Cells of one size, as many a row as fit.</summary>
    public Grid(float width, float height, float spacing = Style.Space) => Layout = Layout.Grid(width, height, spacing);
}
