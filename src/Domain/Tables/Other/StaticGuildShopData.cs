/*
 * Turns a text table into the guild shop's items, keyed by item id. Sheet yields a row a line, and
 * the other cells are looked up by column name. The store is read with Number, not with the
 * whole-number indexer, because cells such as 1.5 would make int.Parse throw.
 */
namespace GreyBastion.Domain;

/// <summary>What a guild's shop sells.</summary>
public static class StaticGuildShopData
{
    /// <summary>
    /// Rows are read from top to bottom, not sorted by level: 8704 needs level 5 but comes after
    /// 9926, which needs level 10. The row of 9915 gives level 9, a base store of 1.5 and a cost of
    /// 3000. A cell of "-" would read as 0.
    /// </summary>
    private const string Items = """
        item  level  store  cost
        9011  1      10     350
        9100  1      6      400
        7801  1      4      200
        7802  1      10     400
        9095  1      5      60
        9911  1      10     40
        9921  1      10     40
        8101  1      10     100
        9096  3      8      120
        9912  3      8      120
        9922  3      8      120
        8102  3      8      300
        9097  5      6      180
        9913  5      6      350
        9923  5      4      350
        8103  5      4      900
        9098  7      3      350
        9914  7      2      1000
        9924  7      2      1000
        8104  7      2      2500
        9099  9      3      600
        9915  9      1.5    3000
        9925  9      1.5    3000
        8105  10     1.5    8000
        9916  10     1      9000
        9926  10     1      9000
        8704  5      5      600
        8711  10     2      3000
        8712  15     1.5    5000
        8713  20     1      8000
        8500  4      3      3000
        8501  7      2.5    8000
        8502  10     2      14000
        8503  14     1.5    43000
        8504  17     1      130000
        8506  4      3      1300
        8507  7      2.5    3600
        8508  10     2      11000
        8509  14     1.5    33000
        8510  17     1      100000
        """;

    /// <summary>The shop's items by id, in display order.</summary>
    public static IReadOnlyDictionary<int, GuildShopItemClass> shopItem { get; } =
        Sheet.Read(Items).ToOrdered(row => row.Key, row => new GuildShopItemClass(row.Key, row["level"], row.Number("store"), row["cost"]));
}

/// <summary>A shop item, the guild level that unlocks it, its stock and its price.</summary>
public sealed record GuildShopItemClass(int itemId, int needGuildLv, float baseStore, int cost);
