namespace GreyBastion.Domain;

/// <summary>A file in Tables/Sheets that a generator rewrites from a design sheet.</summary>
/// <param name="Name">The file's name, without its ending.</param>
/// <param name="From">The design sheet.</param>
/// <param name="Rows">The file's rows from those of the design sheet.</param>
internal sealed record GameSheet(string Name, DesignSheet From, Func<List<DesignRow>, IEnumerable<GameSheetRow>> Rows)
{
    /// <summary>How many leading cells must differ between any two rows; 0 allows repeats.</summary>
    public int KeyCells { get; init; } = 1;

    /// <summary>How many leading cells of each row must stay, since saved games know them; 0 lets rows come and go.</summary>
    public int FixedCells { get; init; }

    public string File => Name + ".txt";

    /// <summary>A sheet with a row for each design row; null leaves one out.</summary>
    /// <param name="columns">The design column of each of the file's columns.</param>
    public static GameSheet Of(string name, DesignSheet from, Column[] columns, Func<DesignRow, object[]?> cells) =>
        new(
            name,
            from,
            rows =>
                rows.SelectMany(row => cells(row) is { } filled ? [new GameSheetRow(row, columns, filled)] : Array.Empty<GameSheetRow>())
        );

    /// <summary>Writes 0 as an empty cell, which reads the same.</summary>
    public static object Blank(int number) => number == 0 ? "" : number;

    /// <summary>The file's text in a folder, or else in the game.</summary>
    public static string Current(UserFiles sheets, string name) => sheets.ReadText(name + ".txt") ?? Sheet.TextOf(name);

    /// <summary>Converts the design sheet. Columns that it lacks keep the game's values.</summary>
    public NewSheet Convert(UserFiles designs, UserFiles sheets)
    {
        var text = new SheetText(Current(sheets, Name));
        var known = text
            .Rows.GroupBy(cells => KeyOf(cells, Math.Max(1, KeyCells)))
            .ToDictionary(static rows => rows.Key, static rows => rows.First());

        var (rows, keys) = (new List<(GameSheetRow Source, string[] Cells)>(), new HashSet<string>());
        foreach (var row in Rows(From.Read(designs)))
        {
            var cells = Array.ConvertAll(row.Cells, static value => $"{value}".Trim());
            if (KeyCells > 0 && !keys.Add(KeyOf(cells, KeyCells)))
                throw row.From[0].Row.Error(row.From[0].Column, $"{cells[0]} is there twice");
            if (KeyCells > 0 && known.GetValueOrDefault(KeyOf(cells, KeyCells)) is { } before)
            {
                foreach (var (index, (source, column)) in row.From.Index())
                    if (column >= source.SheetWidth)
                        cells[index] = before[index];
            }
            rows.Add((row, cells));
        }
        if (rows.Count == 0)
            throw From.Error(1, 0, "there are no rows");
        DemandFixedCells(text.Rows, rows);

        if (text.Columns.Length != rows[0].Cells.Length)
            throw new SheetException($"{File} has lost a column of its own. Restore it first.");
        var written = rows.ConvertAll(static row => row.Cells);
        return new(
            this,
            rows.ConvertAll(static row => row.Source),
            text.Columns,
            SheetText.AreSame(text.Rows, written) ? null : text.With(written)
        );
    }

    private static string KeyOf(string[] cells, int count) => string.Join(' ', cells.Take(count));

    /// <summary>Refuses a sheet in which a row is missing that the game or its saves know, or stands for something else.</summary>
    private void DemandFixedCells(List<string[]> old, List<(GameSheetRow Source, string[] Cells)> rows)
    {
        if (FixedCells == 0)
            return;
        var places = rows.Index().ToDictionary(static row => row.Item.Cells[0], static row => row.Index);
        var next = 0;
        foreach (var before in old)
        {
            if (!places.TryGetValue(before[0], out var place))
            {
                var (line, problem) = (rows[Math.Min(next, rows.Count - 1)].Source.From[0], $"{before[0]} is missing");
                throw line.Row.Error(line.Column, next < rows.Count ? problem + " before this line" : problem + " after this line");
            }
            next = place + 1;
            var (source, cells) = rows[place];
            for (var index = 1; index < FixedCells; index++)
                if (cells[index] != before[index])
                    throw source
                        .From[index]
                        .Row.Error(source.From[index].Column, $"{before[0]} must stay a {before[index]}, as players own it");
        }
    }
}
