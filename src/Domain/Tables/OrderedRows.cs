namespace GreyBastion.Domain;

/// <summary>Builds dictionaries that keep the order of their rows.</summary>
internal static class OrderedRows
{
    public static OrderedDictionary<TKey, TRow> ToOrdered<TRow, TKey>(this IEnumerable<TRow> rows, Func<TRow, TKey> key)
        where TKey : notnull => rows.ToOrdered(key, row => row);

    public static OrderedDictionary<TKey, TValue> ToOrdered<TRow, TKey, TValue>(
        this IEnumerable<TRow> rows,
        Func<TRow, TKey> key,
        Func<TRow, TValue> value
    )
        where TKey : notnull
    {
        var ordered = new OrderedDictionary<TKey, TValue>();
        foreach (var row in rows)
            ordered.Add(key(row), value(row));
        return ordered;
    }
}
