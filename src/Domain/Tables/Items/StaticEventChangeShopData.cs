namespace GreyBastion.Domain;

/// <summary>One slot of the event exchange; a slot without an item stays empty.</summary>
public sealed record EventItemData(int itemId, int itemLv, int itemValue, int itemRequireLv, int itemCost);

/// <summary>What event tokens buy, page by page and slot by slot.</summary>
public static class StaticEventChangeShopData
{
    private const string Rows = """
        page  item   itemLevel  amount  fromLevel  tokens
        0     11517  20         1       15         400
        0     11517  40         1       30         600
        0     11517  50         1       40         800
        0     11517  60         1       50         1000
        0     11402  20         1       15         300
        0     11402  40         1       30         500
        0     11402  50         1       40         700
        0     11402  60         1       50         900
        1     11554  0          1       0          100
        1     11555  0          1       0          100
        1     11556  0          1       0          100
        1     11557  0          1       0          100
        1     2401   0          1       0          10
        1     2402   0          1       0          20
        1     2101   0          1       0          5
        1     2102   0          1       0          10
        2     9911   0          1       0          5
        2     9913   0          1       0          15
        2     9921   0          1       0          5
        2     9923   0          1       0          15
        2     8102   0          1       0          20
        2     8103   0          1       0          60
        2     8104   0          1       0          80
        2     8105   0          1       0          120
        3     9091   0          1       0          1
        3     9094   0          1       0          20
        3     9100   0          1       0          50
        3     9011   0          1       0          20
        3     8703   0          1       0          50
        3     8704   0          1       0          20
        3     0      0          1       0          70
        3     0      0          1       0          80
        4     0      0          1       0          10
        4     0      0          1       0          20
        4     0      0          1       0          30
        4     0      0          1       0          40
        4     0      0          1       0          50
        4     0      0          1       0          60
        4     0      0          1       0          70
        4     0      0          1       0          80
        """;

    /// <summary>The slots of each page, from page 0.</summary>
    public static IReadOnlyDictionary<int, List<EventItemData>> shopItem { get; } =
        Sheet
            .Read(Rows)
            .GroupBy(
                row => row.Key,
                row => new EventItemData(row["item"], row["itemLevel"], row["amount"], row["fromLevel"], row["tokens"])
            )
            .ToDictionary(page => page.Key, page => page.ToList());
}
