namespace GreyBastion.Domain;

/// <summary>A row for one of the game's sheets.</summary>
/// <param name="Cells">Its cells in the order of the sheet's columns.</param>
/// <param name="From">The design cell that each of them comes from.</param>
internal sealed record GameSheetRow(object[] Cells, (DesignRow Row, int Column)[] From)
{
    public GameSheetRow(DesignRow row, Column[] columns, object[] cells)
        : this(cells, Array.ConvertAll(columns, column => (row, row.NumberOf(column)))) { }
}
