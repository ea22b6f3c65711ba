namespace GreyBastion.Domain;

/// <summary>The followers who can join the player.</summary>
public static class StaticFollowerData
{
    private const string Followers = """
        follower  gems  melee  attack  attackGrowth  effect  effectGrowth  style  does
        45001     800   -      20      1.1           -       -             11553  GettingItem
        45002     800   -      20      1.25          7       1.1           11553  ThrowTankTurrent
        45003     800   1      35      1.25          -       -             11151  GettingItem
        45004     800   -      20      1.2           30      1.1           11553  ThrowIceBomb
        45005     800   -      20      1.2           7       1.1           11553  ThrowMolotov
        45006     3000  -      50      1.3           -       -             11801
        """;

    /// <summary>The followers by id, in the order in which they are offered.</summary>
    public static IReadOnlyDictionary<int, FollowerData> followersDataMap { get; } =
        Sheet.Read(Followers).ToOrdered(row => row.Key, Follower);

    /// <summary>The follower of an id, if there is one.</summary>
    public static FollowerData? GetFollowerData(int followerId) => followersDataMap.GetValueOrDefault(followerId);

    private static FollowerData Follower(SheetRow row) =>
        new()
        {
            unlockValue = row["gems"],
            AttackType = row["melee"],
            careerType = 13,
            baseAttack = row["attack"],
            baseValue = row["effect"],
            upgradeAttackScaler = row.Number("attackGrowth"),
            upgradeEffectScaler = row.Number("effectGrowth"),
            defaultWeapon = row["style"],
            followerStatuses = row.Text("does").Length > 0 ? [row.Named<FollowerStatus>("does")] : [],
        };
}
