namespace GreyBastion.Domain;

/// <summary>One offer of the secret shop: its maximum quantity and its price in coins or, when above 0, in gems.</summary>
public sealed record SecretShopItemClass(int itemId, int maxValue, int ReqLv, int needCash, int needGem);

/// <summary>The secret shop's possible offers. Its seeded choice depends on the row order.</summary>
public static class StaticSecretShopData
{
    private const string Rows = """
        item  most  level  coins   gems
        8701  1     0      12000   -1
        8702  1     0      6000    -1
        8703  1     0      24000   -1
        8704  5     0      4000    7
        8711  1     0      6000    4
        8712  1     0      25000   6
        8713  1     0      60000   12
        9011  1     0      12000   6
        9095  5     0      600     5
        9096  5     10     1200    8
        9097  5     20     3500    10
        9098  5     35     8000    15
        9099  5     50     12000   20
        9100  3     0      5000    -1
        9911  5     0      100     -1
        9912  4     10     300     -1
        9913  3     20     1000    -1
        9914  2     30     3000    -1
        9915  1     40     10000   -1
        9916  0     0      30000   -1
        9921  5     10     100     -1
        9922  4     20     300     -1
        9923  3     30     1000    -1
        9924  2     40     3000    -1
        9925  1     50     10000   -1
        9926  0     60     30000   -1
        7801  1     0      12000   -1
        7802  5     0      8000    -1
        8101  5     0      3000    3
        8102  5     15     6000    5
        8103  5     25     12000   10
        8104  5     35     30000   20
        8105  5     50     50000   40
        8106  0     80     100000  60
        """;

    /// <summary>The offers by item id, in the order of the rows.</summary>
    public static IReadOnlyDictionary<int, SecretShopItemClass> shopItem { get; } =
        Sheet
            .Read(Rows)
            .ToOrdered(row => row.Key, row => new SecretShopItemClass(row.Key, row["most"], row["level"], row["coins"], row["gems"]));
}
