namespace GreyBastion.Domain;

/// <summary>
/// The text of a game sheet. Other rows can be written into its layout: a line whose values stay is left as it is, and blank lines and
/// comments stay above their row.
/// </summary>
internal sealed class SheetText
{
    private const string Empty = "-";
    private const int Gap = 2;

    private readonly List<Line> lines = [];

    /// <summary>The distances between the starts of the columns.</summary>
    private readonly int[] widths = [];

    public SheetText(string text)
    {
        var rows = Sheet.Read(text).ToLookup(static row => row.Line, static row => row.Cells.ToArray());
        var above = new List<string>();
        foreach (var (index, line) in text.Split('\n').Index())
        {
            if (line.StartsWith('#') || string.IsNullOrWhiteSpace(line))
            {
                above.Add(line.Trim());
                continue;
            }
            var columns = lines.Count > 0 ? Columns.Length : int.MaxValue;
            var cells = line.Split(' ', columns, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (lines.Count == 0)
                widths = WidthsOf(line);
            lines.Add(new([.. above], cells, [.. rows[index + 1]], line.TrimEnd()));
            above.Clear();
        }
        Rows = [.. lines.SelectMany(static line => line.Rows)];
    }

    public string[] Columns => lines[0].Cells;

    /// <summary>The cells of every row.</summary>
    public List<string[]> Rows { get; }

    /// <summary>The text with these rows in place of its own.</summary>
    public string With(List<string[]> rows)
    {
        var (written, left) = (lines[..1], lines[1..]);
        for (var next = 0; next < rows.Count; )
        {
            var old = left.Find(line => line.Rows[0][0] == rows[next][0]);
            var isSame = old != null && AreSame(old.Rows, rows.Skip(next).Take(old.Rows.Length));
            written.Add(isSame ? old! : new(old?.Above ?? [], Filled(rows[next]), []));
            next += isSame ? old!.Rows.Length : 1;
            if (old != null)
                left.Remove(old);
        }

        int[] wideEnough =
        [
            .. widths.Select((width, column) => written.Max(line => line.WidthOf(column)) is var cell && cell < width ? width : cell + Gap),
        ];
        var fits = wideEnough.SequenceEqual(widths);
        var all = written.SelectMany(line => line.Above.Append(fits && line.Text != null ? line.Text : line.Align(wideEnough)));
        return string.Concat(all.Select(static line => line + '\n'));
    }

    private static int[] WidthsOf(string header)
    {
        var starts = Enumerable.Range(0, header.Length).Where(at => header[at] != ' ' && (at == 0 || header[at - 1] == ' ')).ToArray();
        return [.. starts.Zip(starts.Skip(1), static (start, next) => next - start)];
    }

    /// <summary>Whether rows hold the same values; there are several ways to write that a cell is empty.</summary>
    public static bool AreSame(IEnumerable<string[]> some, IEnumerable<string[]> others) =>
        some.Select(Values).SequenceEqual(others.Select(Values));

    private static string Values(string[] cells) =>
        string.Join('\t', cells.Select(static cell => cell is Empty or "0" or "None" ? "" : cell));

    private static string[] Filled(string[] row) =>
        [.. row.Take(Array.FindLastIndex(row, static cell => cell.Length > 0) + 1).Select(static cell => cell.Length > 0 ? cell : Empty)];

    /// <param name="Above">The blank lines and comments above it.</param>
    /// <param name="Cells">Its cells as they are written.</param>
    /// <param name="Rows">The rows that it stands for: none for the column names, several for a series.</param>
    /// <param name="Text">The line as it was read; null for a new one.</param>
    private sealed record Line(string[] Above, string[] Cells, string[][] Rows, string? Text = null)
    {
        public int WidthOf(int column) => column < Cells.Length ? Cells[column].Length : 0;

        public string Align(int[] widths) =>
            string.Concat(Cells.Select((cell, column) => column < widths.Length ? cell.PadRight(widths[column]) : cell)).TrimEnd();
    }
}
