/*
 * Turns a text table of packs into records once, when the class is first used, and answers lookups
 * from that list. Sheet splits the table into rows, Read makes a
 * PurchasePackByRealMoneyInformation of each, and All keeps them in the order they come. The two
 * lookups scan All and return the first match or null, while Range takes both of its end ids in.
 * Nothing here changes with a purchase: what a player has bought is in his profile, and the record
 * checks it by the kind, id, bit and goods given here.
 */
namespace GreyBastion.Domain;

/// <summary>Everything that is sold for real money.</summary>
public static class RealMoneyPacks
{
    /// <summary>The item that stands for places in the bag.</summary>
    public const int BagPlaces = 8770;

    /// <summary>
    /// Goods are item_count pairs, so 7003_960 is 960 of item 7003. Other code leans on the ids:
    /// those above 90000 are granted without the server, 8001 to 8008 are 8000 plus the offer's
    /// number, and a first pack's id seeds its weapon. A First row must end with its weapon, since
    /// MakeWeapon takes the last item and reads its count as the level: 11212_15 is level 15. A
    /// cloak or skin must stay the only item of its row, or IsOwned no longer looks for it among
    /// the player's gear. A bit marks one pack as bought, so two rows must not share one.
    /// </summary>
    private const string Rows = """
        id     product                     cents  kind       name     bit  goods
        1101   levelpack_small             999    Level      5020211  4    -
        1102   levelpack_medium            2990   Level      5020212  5    -
        1103   levelpack_large             3990   Level      5020213  6    -
        1201   specialgemoffer_small       999    Limited    5020214  -    7003_960

        3001   monthcard_small             999    GemCard    5020215  -    -
        3002   monthcard_medium            1999   GemCard    5020216  -    -
        3003   monthcard_large             2999   GemCard    5020217  -    -

        8001   specialshopcust_01          899    Special    5801     -    12022_1,14020_1,19021_1
        8002   specialshopcust_02          899    Special    5802     -    12025_1,12034_1,14027_1,19027_1
        8003   specialshopcust_03          899    Special    5803     -    12018_1,14018_1,19018_1
        8004   specialshopcust_04          899    Special    5804     -    12020_1,12025_1,14014_1,19015_1
        8005   specialshopcust_05          899    Special    5805     -    12019_1,14017_1,19017_1
        8006   specialshopcust_06          899    Special    5806     -    12039_1,14032_1,19032_1
        8007   specialshopcust_07          899    Special    5807     -    12009_1,14030_1,19009_1
        8008   specialshopcust_08          899    Special    5808     -    12031_1,14024_1,19024_1

        11001  diamond_100                 99     Plain      -        -    7003_100
        11002  diamond_300                 299    Plain      -        -    7003_315
        11003  diamond_1000                999    Plain      -        -    7003_1180
        11004  diamond_2500                2499   Plain      -        -    7003_3000
        11005  diamond_4800                4799   Plain      -        -    7003_6000
        11006  diamond_10000               9999   Plain      -        -    7003_13000

        13001  package_special_survival    999    Plain      3533     -    7003_800,7001_5000,8503_1,8509_1
        13002  package_special_warrior     1999   Plain      3534     -    7003_2000,7001_15000,8516_1,8515_1
        13003  package_special_hunter      2999   Plain      3535     -    7003_3200,7001_20000,8504_1,8510_1
        13011  package_blacksmith_premium  999    Plain      3536     -    9913_50,9923_50
        13012  package_blacksmith_golden   1999   Plain      3537     -    9914_50,9924_50
        13013  package_blacksmith_master   2999   Plain      3538     -    9915_50,9925_50
        13021  package_training_survival   999    Training   3539     -    9097_5,9096_5
        13022  package_training_warrior    1999   Training   3540     -    9097_12,9096_10
        13023  package_training_heroic     2999   Training   3541     -    9098_12,9097_10

        14001  cloak_001_nc                999    Plain      -        -    15009_1
        14002  cloak_002_nc                999    Plain      -        -    15010_1
        14003  cloak_003_nc                1999   Plain      -        -    15007_1
        14004  cloak_004_nc                1999   Plain      -        -    15008_1
        14005  cloak_005_nc                2999   Plain      -        -    15005_1
        15001  skin_storm_thief_nc         999    Plain      -        -    168001_1
        15002  skin_ruthless_warrior_nc    999    Plain      -        -    168002_1
        15004  skin_red_queen_nc           2999   Plain      -        -    168004_1

        17001  daily_gem                   999    DailyCard  3556     -    7003_500,7001_3000
        17002  daily_gold                  499    DailyCard  3557     -    7001_20000
        17003  daily_support               499    DailyCard  3558     -    9915_10,9925_10,9914_10,9924_10,9913_10,9923_10
        17004  daily_training              499    DailyCard  3559     -    9098_2,9099_2
        17005  vip_card_nrs                499    VipCard    5020218  -    -
        17006  ad_cardnc                   99     AdCard     5020219  -    -

        18001  specialoffer_001            499    Plain      7950     35   7003_500,7001_3000,9097_20
        18002  first_welcome_pack          99     First      44201    36   7003_150,8770_5,11212_15
        18003  first_greeting_pack         199    First      44202    37   7003_280,8770_5,11556_20
        18004  first_value_pack            299    First      5020220  38   7003_450,8770_5,11214_25

        90001  gem2500                     2099   Plain      -        -    7003_2500
        90002  gem6500                     5199   Plain      -        -    7003_6500
        90003  gem8000                     6299   Plain      -        -    7003_8000
        90004  adfree                      299    AdPass     5020221  -    -
        90005  starterpack                 999    Starter    5020222  -    7003_3500,9097_10,8515_1,8509_1,8503_1,7001_10000
        """;

    /// <summary>All packs, by rising id.</summary>
    public static IReadOnlyList<PurchasePackByRealMoneyInformation> All { get; } = [.. Sheet.Read(Rows).Select(Read)];

    /// <summary>A pack by its id; null for an unknown one.</summary>
    public static PurchasePackByRealMoneyInformation? GetTargetItemInfo(int packID) => All.FirstOrDefault(pack => pack.packID == packID);

    /// <summary>A pack by its exact product id; null for an unknown one.</summary>
    public static PurchasePackByRealMoneyInformation? getPackageByProductID(string productID) =>
        All.FirstOrDefault(pack => pack.productID == productID);

    /// <summary>The packs from one id to another.</summary>
    public static IEnumerable<PurchasePackByRealMoneyInformation> Range(int first, int last) =>
        All.Where(pack => pack.packID >= first && pack.packID <= last);

    /// <summary>
    /// Runs for each row while All is being filled. An exception here would fail the class's static
    /// initialisation, and with it all lookups, not just the one pack.
    /// </summary>
    private static PurchasePackByRealMoneyInformation Read(SheetRow row)
    {
        // Only what is handed over at once. The daily gifts of cards 17001 to 17004 are listed in
        // MonthCards, and the gems of 3001 to 3003 in ShopMonthCardList.
        var goods = Goods.Parse(row.Text("goods"));
        // A row without a name borrows the id of its first item as its text id: 11001 gets 7003,
        // and 14001 gets 15009. Such a row therefore needs goods, and their order matters.
        var name = row["name"] > 0 ? row["name"] : goods[0].ID;
        // Dividing by a float keeps the cents: 999 becomes 9.99, where whole numbers would give 9.
        // The kind is looked up by name, so renaming a member of PackKind means changing the table
        // too. A bit of 0 counts as none in IsOwned.
        return new(row.Key, row.Text("product"), row["cents"] / 100f, row.Named<PackKind>("kind"), name, row["bit"], goods);
    }
}
