using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>One row of a sheet; its cells are found by column name.</summary>
public sealed class SheetRow(string[] columns, string[] cells, int step)
{
    /// <summary>The number of the row's line, from 1.</summary>
    public int Line { get; init; }

    /// <summary>The whole number in the first column.</summary>
    public int Key => this[columns[0]];

    /// <summary>The whole number in a column; 0 for an empty cell.</summary>
    public int this[string column]
    {
        get
        {
            var cell = Text(column);
            if (cell.Length == 0)
                return 0;
            var plus = cell.IndexOf('+');
            if (plus < 0)
                return ParseInt(cell);
            var growth = cell.AsSpan(plus + 1);
            return ParseInt(cell.AsSpan(0, plus)) + step * (growth.IsEmpty ? 1 : ParseInt(growth));
        }
    }

    /// <summary>The whole number in a column, if there is such a column and the row fills it.</summary>
    public bool TryGet(string column, out int value)
    {
        var filled = columns.Contains(column) && Text(column).Length > 0;
        value = filled ? this[column] : 0;
        return filled;
    }

    /// <summary>The number in a column; 0 for an empty cell.</summary>
    public float Number(string column) => Text(column) is { Length: > 0 } cell ? float.Parse(cell, CultureInfo.InvariantCulture) : 0;

    /// <summary>The enum value named in a column; the default for an empty cell.</summary>
    public T Named<T>(string column)
        where T : struct, Enum => Text(column) is { Length: > 0 } cell ? Enum.Parse<T>(cell) : default;

    /// <summary>The raw text of a column; empty for an empty cell.</summary>
    public string Text(string column)
    {
        var index = Array.IndexOf(columns, column);
        if (index < 0)
            throw new KeyNotFoundException($"The sheet has no column {column}.");
        return index < cells.Length && cells[index] != "-" ? cells[index] : "";
    }

    /// <summary>Items with amounts, written as 7001×50,7003×1.</summary>
    public List<RewardsItemClass> Rewards(string column) => ReadRewards(Text(column));

    /// <summary>The entries of a list; none for an empty cell.</summary>
    public string[] List(string column, char separator = ',') => Text(column).Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Whole numbers, written as 80,40,20.</summary>
    public List<int> Numbers(string column) => [.. List(column).Select(entry => ParseInt(entry))];

    /// <summary>Enum values with amounts, written as Coin×500,Soul×1.</summary>
    public IEnumerable<(T Kind, int Amount)> Amounts<T>(string column)
        where T : struct, Enum =>
        List(column).Select(entry => entry.Split('×')).Select(pair => (Enum.Parse<T>(pair[0]), ParseInt(pair[1])));

    /// <summary>The text of every cell, with a series' id counted out.</summary>
    internal IEnumerable<string> Cells => columns.Select((column, index) => index == 0 && cells[0].EndsWith('+') ? $"{Key}" : Text(column));

    internal static List<RewardsItemClass> ReadRewards(string text)
    {
        var rewards = new List<RewardsItemClass>();
        foreach (var range in text.AsSpan().Split(','))
        {
            var reward = text.AsSpan()[range];
            var times = reward.IndexOf('×');
            if (times > 0)
                rewards.Add(new() { ID = ParseInt(reward[..times]), Value = ParseInt(reward[(times + 1)..]) });
        }
        return rewards;
    }

    private static int ParseInt(ReadOnlySpan<char> text) => int.Parse(text, CultureInfo.InvariantCulture);
}
