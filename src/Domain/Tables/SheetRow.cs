using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>One row of a sheet; its cells are found by column name.</summary>
public sealed class SheetRow(string[] columns, string[] cells, int step)
{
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
