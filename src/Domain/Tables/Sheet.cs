using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>
/// Reads a table that is written as text: a line of column names, then a line a row. "-" is an empty cell, and so is
/// every cell left off at the end; the last column takes the rest of its line, blanks included. A first cell such as
/// 30001..30014 stands for one row each; in such a series 5+ counts up by one a row and 5+20 by twenty. "#" begins a comment line.
/// </summary>
public static class Sheet
{
    /// <summary>Texts that stand in for files of Tables/Sheets, by name. Only a trial sets them, before the first table is built.</summary>
    public static IReadOnlyDictionary<string, string> Replaced { get; set; } = new Dictionary<string, string>();

    /// <summary>The names of all files in Tables/Sheets.</summary>
    public static IEnumerable<string> Names =>
        typeof(Sheet)
            .Assembly.GetManifestResourceNames()
            .Where(static path => path.StartsWith("Sheets/", StringComparison.Ordinal))
            .Select(static path => path["Sheets/".Length..]);

    /// <summary>The rows of a file in Tables/Sheets.</summary>
    public static IEnumerable<SheetRow> Load(string name) => Read(TextOf(name));

    /// <summary>The text of a file in Tables/Sheets.</summary>
    public static string TextOf(string name) => Replaced.GetValueOrDefault(name) ?? Embedded("Sheets/" + name);

    /// <summary>A text file that is built into the game.</summary>
    internal static string Embedded(string path)
    {
        using var reader = new StreamReader(
            typeof(Sheet).Assembly.GetManifestResourceStream(path) ?? throw new FileNotFoundException(path)
        );
        return reader.ReadToEnd();
    }

    /// <summary>The rows of <paramref name="text"/>, in their order.</summary>
    public static IEnumerable<SheetRow> Read(string text)
    {
        string[]? columns = null;
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var cells = line.Split(
                ' ',
                columns?.Length ?? int.MaxValue,
                StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries
            );
            if (cells.Length == 0 || line.StartsWith('#'))
                continue;
            if (columns == null)
            {
                columns = cells;
                continue;
            }

            var count = 1;
            if (cells[0].Split("..") is [var first, var last])
            {
                count = int.Parse(last, CultureInfo.InvariantCulture) - int.Parse(first, CultureInfo.InvariantCulture) + 1;
                cells[0] = first + "+";
            }
            for (var step = 0; step < count; step++)
                yield return new SheetRow(columns, cells, step) { Line = index + 1 };
        }
    }
}
