namespace GreyBastion.Domain;

/// <summary>A file in Tables/Sheets that a generator rewrites from a design sheet.</summary>
/// <param name="Name">The file's name, without its ending.</param>
/// <param name="From">The design sheet.</param>
/// <param name="Rows">The cells in the file's column order, each row with the design row that it comes from.</param>
internal sealed record GameSheet(string Name, DesignSheet From, Func<List<DesignRow>, IEnumerable<(DesignRow Source, object[] Cells)>> Rows)
{
    private const string Empty = "-";

    /// <summary>How many leading cells must differ between any two rows; 0 allows repeats.</summary>
    public int KeyCells { get; init; } = 1;

    public string File => Name + ".txt";

    /// <summary>A sheet with a row for each design row; null leaves one out.</summary>
    public static GameSheet Of(string name, DesignSheet from, Func<DesignRow, object[]?> cells) =>
        new(
            name,
            from,
            rows =>
                rows.Select(row => (row, Cells: cells(row)))
                    .Where(static row => row.Cells != null)
                    .Select(static row => (row.row, row.Cells!))
        );

    /// <summary>The file's new text, or null if it holds these values already and can keep its layout.</summary>
    public string? Write(UserFiles designs, UserFiles sheets)
    {
        var old = sheets.ReadText(File) ?? Sheet.Embedded("Sheets/" + Name);
        var (rows, keys) = (new List<string[]>(), new HashSet<string>());
        foreach (var (source, values) in Rows(From.Read(designs)))
        {
            var cells = Array.ConvertAll(values, static value => $"{value}".Trim() is { Length: > 0 } text ? text : Empty);
            if (KeyCells > 0 && !keys.Add(string.Join(' ', cells.Take(KeyCells))))
                throw source.Error(0, $"{cells[0]} is there twice");
            rows.Add(cells);
        }
        if (Sheet.Read(old).Select(static row => Values(row.Cells)).SequenceEqual(rows.Select(Values)))
            return null;

        var lines = old.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var comments = lines.TakeWhile(static line => line.StartsWith('#')).ToArray();
        var columns = lines[comments.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return string.Join('\n', comments.Concat(Align([columns, .. rows]))) + "\n";
    }

    /// <summary>Writes 0 as an empty cell, which reads the same.</summary>
    public static object Blank(int number) => number == 0 ? "" : number;

    private static string Values(IEnumerable<string> cells) =>
        string.Join('\t', cells.Select(static cell => cell is Empty or "0" or "None" ? "" : cell));

    private static IEnumerable<string> Align(string[][] rows)
    {
        var widths = rows[0].Select((_, column) => rows.Max(row => row[column].Length)).ToArray();
        return rows.Select(row =>
            string.Join(
                    "  ",
                    row.Take(Array.FindLastIndex(row, static cell => cell != Empty) + 1)
                        .Select((cell, column) => cell.PadRight(widths[column]))
                )
                .TrimEnd()
        );
    }
}
