namespace GreyBastion.Domain;

/// <summary>An offer of the main store that is paid with gems or coins.</summary>
/// <param name="Id">The offer's id; its hundreds tell its kind.</param>
/// <param name="Cost">The price.</param>
/// <param name="Contents">What it gives.</param>
/// <param name="Name">The text id of its name.</param>
public sealed record GemShopItem(int Id, Cost Cost, IReadOnlyList<RewardsItemClass> Contents, int Name)
{
    /// <summary>The cloak that every player gets once, and the bit of <see cref="UserProfile.commonBits"/> that marks it as taken.</summary>
    public const int FreeCloak = 1101,
        FreeCloakBit = 33;

    private const string Rows = """
        id    gems   coins  name  goods
        1001  100    -      -     7001_10000
        1002  300    -      -     7001_30000
        1003  1000   -      -     7001_100000
        1004  2500   -      -     7001_250000
        1005  4800   -      -     7001_480000
        1006  10000  -      -     7001_1000000

        1101  -      -      -     15017_1
        1102  -      10000  -     15018_1
        1103  100    -      -     15011_1
        1104  100    -      -     15012_1
        1105  100    -      -     15013_1
        1106  150    -      -     15009_1
        1107  150    -      -     15010_1
        1108  200    -      -     15007_1
        1109  200    -      -     15008_1
        1110  200    -      -     15005_1
        1111  200    -      -     15002_1

        1201  800    -      -     168001_1
        1202  1500   -      -     168002_1
        1204  1500   -      -     168004_1

        1301  150    -      3550  29004_1,29034_1,29027_1,29003_1,29009_1
        1302  200    -      3551  29037_1,29029_1,29028_1,29030_1,29025_1
        1303  250    -      3552  29019_1,29010_1,29001_1,29021_1,29005_1
        1304  300    -      3553  29024_1,29023_1,29033_1,29020_1,29002_1

        1401  100    -      5020201  9913_20,9923_20
        1402  200    -      5020202  9914_20,9924_20
        1403  300    -      5020203  9915_20,9925_20
        1501  80     -      5020204  9096_10,9097_10
        1502  250    -      5020205  9097_10,9098_10
        """;

    /// <summary>The kinds of offer, by the hundreds of their ids.</summary>
    public enum Kind
    {
        Coins = 10,
        Cloak,
        Skin,
        Emotes,
        Stones,
        Books,
    }

    /// <summary>All offers, in the order of the shelves.</summary>
    public static IReadOnlyList<GemShopItem> All { get; } = [.. Sheet.Read(Rows).Select(Read)];

    /// <summary>What it sells.</summary>
    public Kind Type => (Kind)(Id / 100);

    /// <summary>Whether the player has taken the free cloak.</summary>
    public static bool HasFreeCloak(UserProfile profile) => profile.commonBits.ContainBit(FreeCloakBit);

    /// <summary>Whether the player has it already and would get nothing new.</summary>
    public bool IsOwned(UserProfile profile) =>
        Type switch
        {
            Kind.Cloak when Id == FreeCloak => HasFreeCloak(profile),
            Kind.Cloak or Kind.Skin => profile.userWarriorMap[1].warriorGearSlot.Values.Any(gear => gear.itemId == Contents[0].ID),
            Kind.Emotes => Contents.All(line => profile.userPVPEmoji.GetValueOrDefault((EmojiType)(line.ID - Goods.FirstEmote)) > 0),
            _ => false,
        };

    /// <summary>Charges the price and hands the goods over; otherwise says why not and changes nothing.</summary>
    public Refusal? Sell(UserProfile profile)
    {
        if (IsOwned(profile))
            return new(Id == FreeCloak ? ShopTexts.FreeCloakTaken : ShopTexts.Owned);
        if ((Goods.WhyNoRoom(Contents) ?? Payment.Take(profile, Cost)) is { } refusal)
            return refusal;
        Goods.Give(profile, Contents);
        if (Id == FreeCloak)
            profile.commonBits = profile.commonBits.AddBit(FreeCloakBit);
        return null;
    }

    private static GemShopItem Read(SheetRow row)
    {
        var goods = Goods.Parse(row.Text("goods"));
        return new(
            row.Key,
            row["coins"] > 0 ? Cost.Coins(row["coins"]) : Cost.Gems(row["gems"]),
            goods,
            row["name"] > 0 ? row["name"] : goods[0].ID
        );
    }
}
