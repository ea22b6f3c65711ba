namespace GreyBastion.Domain;

/// <summary>A tab-separated sheet that designers edit. It starts as an export of the game's table, or else as a sample.</summary>
/// <param name="Name">The file's name, without its ending.</param>
/// <param name="Columns">The column names, separated by blanks, which an export has in a comment line; empty for none.</param>
/// <param name="Export">The rows of the game's table; null if the game has none.</param>
internal sealed record DesignSheet(string Name, string Columns = "", Func<IEnumerable<IEnumerable<object>>>? Export = null)
{
    private const string Folder = "Tool_Setting/";

    private readonly string[] names = Columns.Split(' ');

    public RowRule Rule { get; init; }

    /// <summary>Added to every error about this sheet.</summary>
    public string Hint { get; init; } = "";

    public bool CountsLines => Rule == RowRule.EveryLine;

    public string Path => $"{Folder}{Name}.txt";

    /// <summary>A column's number, from 0.</summary>
    public int NumberOf(Column column) =>
        column.Name is not { } name ? column.Number
        : Array.IndexOf(names, name) is >= 0 and var number ? number
        : throw new ArgumentException($"{Name} has no column '{name}'");

    /// <summary>The text that a designer starts from. It has no final line feed, which some sheets would count as a row.</summary>
    public string FirstText()
    {
        if (Export == null)
            return Sheet.Embedded(Folder + Name);
        var rows = Export().Select(static row => string.Join('\t', row));
        return string.Join('\n', Columns.Length == 0 || CountsLines ? rows : rows.Prepend("#" + Columns.Replace(' ', '\t')));
    }

    public List<DesignRow> Read(UserFiles files)
    {
        var lines = (files.ReadText(Path) ?? throw new SheetException($"{Path} is missing. Export the sheets first."))
            .TrimStart('\uFEFF')
            .ReplaceLineEndings("\n")
            .Split('\n');
        // Some spreadsheets save blank columns at the end. A column counts if any line has something in it, such as its name.
        var width = lines.Max(static line => line.TrimEnd().Split('\t').Length);
        var rows = new List<DesignRow>();
        foreach (var (index, text) in lines.Index())
        {
            var line = Rule == RowRule.TrimmedRow ? text.Trim() : text;
            if (CountsLines || !string.IsNullOrWhiteSpace(line) && !line.StartsWith('#'))
                rows.Add(new(this, line.Split('\t'), index + 1, lines.Length - index - 1) { SheetWidth = width });
        }
        return rows.Count > 0 ? rows : throw Error(1, 0, "there are no rows");
    }

    /// <summary>Says what is wrong at a place of this sheet, with its line counted from 1.</summary>
    public SheetException Error(int line, int column, string problem) => new($"{Name}, line {line}, column {column}: {problem}.{Hint}");
}
