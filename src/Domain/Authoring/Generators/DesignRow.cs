namespace GreyBastion.Domain;

/// <summary>A row of a design sheet. Reading a cell that is missing or malformed throws a <see cref="SheetException"/>.</summary>
internal sealed class DesignRow(DesignSheet sheet, string[] cells, int line, int linesAfter)
{
    public int Count => cells.Length;

    /// <summary>The line's number, from 1.</summary>
    public int Line => line;

    public int LinesAfter => linesAfter;

    /// <summary>How many columns the sheet has.</summary>
    public required int SheetWidth { get; init; }

    /// <summary>A column's number, from 0.</summary>
    public int NumberOf(Column column) => sheet.NumberOf(column);

    /// <summary>Whether the sheet has a column, also if this row ends before it.</summary>
    public bool Has(Column column) => NumberOf(column) < SheetWidth;

    /// <summary>A cell as it stands, untrimmed.</summary>
    public string this[Column column] =>
        NumberOf(column) is var number && number < Count ? cells[number] : throw Error(column, "the cell is missing");

    /// <summary>A trimmed cell; empty if the row ends before it.</summary>
    public string Optional(Column column) => NumberOf(column) is var number && number < Count ? cells[number].Trim() : "";

    public int Int(Column column) => Int(column, this[column]);

    /// <summary>A part of a cell as a whole number.</summary>
    public int Int(Column column, string part) =>
        int.TryParse(part, out var number) ? number : throw Error(column, $"'{part}' is not a whole number");

    /// <summary>A whole number for the source text, as it stands.</summary>
    public string Whole(Column column) => Whole(column, this[column]);

    public string Whole(Column column, string part)
    {
        _ = Int(column, part);
        return part;
    }

    /// <summary>A number for the source text, as it stands.</summary>
    public string Decimal(Column column)
    {
        _ = Number(column);
        return this[column];
    }

    /// <summary>An entry of a list of whole numbers for the source text. An empty one stays empty, and is reported.</summary>
    public string Entry(Column column, string part)
    {
        if (!string.IsNullOrWhiteSpace(part))
            return Whole(column, part);
        Debug.LogError(Error(column, "an empty entry leaves its statement without a value").Message);
        return part;
    }

    public int IntOr(Column column, int otherwise = 0) => Optional(column).Length == 0 ? otherwise : Int(column);

    public float Number(Column column) =>
        float.TryParse(this[column], System.Globalization.NumberStyles.Float, null, out var number) && float.IsFinite(number)
            ? number
            : throw Error(column, $"'{this[column]}' is not a number");

    public int[] Ints(Column column) => [.. Split(column).Select(part => Int(column, part))];

    public T Named<T>(Column column)
        where T : struct, Enum => Named<T>(column, this[column]);

    public T Named<T>(Column column, string part)
        where T : struct, Enum =>
        Enum.IsDefined(typeof(T), part.Trim()) ? Enum.Parse<T>(part) : throw Error(column, $"'{part}' is not a {typeof(T).Name}");

    public T NamedOr<T>(Column column)
        where T : struct, Enum => Optional(column).Length == 0 ? default : Named<T>(column);

    public string[] Split(Column column, char separator = ',', int atLeast = 1) => Split(column, this[column], separator, atLeast);

    /// <summary>Splits a part of a cell further.</summary>
    public string[] Split(Column column, string part, char separator, int atLeast) =>
        part.Split(separator) is var parts && parts.Length >= atLeast
            ? parts
            : throw Error(column, $"'{part}' needs {atLeast} parts separated by '{separator}'");

    /// <summary>A list of ids in one column with their amounts in the next.</summary>
    public IEnumerable<(string Id, string Amount)> Pairs(Column column) =>
        Split(column).Zip(Split(NumberOf(column) + 1, atLeast: Split(column).Length));

    /// <summary>A part of a cell that reads "id,amount".</summary>
    public (string Id, string Amount) Pair(Column column, string part)
    {
        var parts = Split(column, part, ',', 2);
        return (parts[0], parts[1]);
    }

    /// <summary>Pairs in the notation of the game's sheets.</summary>
    public string Rewards(Column column, IEnumerable<(string Id, string Amount)> pairs) =>
        string.Join(',', pairs.Select(pair => $"{Int(column, pair.Id)}×{Int(column, pair.Amount)}"));

    /// <summary>
    /// An assignment for each field, from consecutive columns. They hold whole numbers; a field with "=" in it brings its own start of the
    /// value, which is a name.
    /// </summary>
    public IEnumerable<string> Assign(string record, Column firstColumn, params string[] fields) =>
        fields.Select(
            (field, index) =>
                field.Contains('=')
                    ? $"{record}.{field}{Name(NumberOf(firstColumn) + index)};"
                    : $"{record}.{field} = {Whole(NumberOf(firstColumn) + index)};"
        );

    /// <summary>A line that adds each entry of a cell to a list.</summary>
    public IEnumerable<string> AddEach(string list, Column column, char separator = ',') =>
        Split(column, separator).Select(entry => $"{list}.Add({Entry(column, entry)});");

    private string Name(Column column) =>
        this[column].Trim() is { Length: > 0 } name && name.All(static letter => char.IsLetterOrDigit(letter) || letter == '_')
            ? this[column]
            : throw Error(column, $"'{this[column]}' is not a name");

    public SheetException Error(Column column, string problem) =>
        sheet.Error(
            line,
            NumberOf(column),
            sheet.CountsLines && Count == 1 ? problem + ". An empty line counts as a row here, also after a final line feed" : problem
        );
}
