namespace GreyBastion.Domain;

/// <summary>The weapons that change how a follower looks, and who may carry them.</summary>
public static class StaticFollowerStyleData
{
    /// <summary>The style slot of the weapon.</summary>
    public const int WeaponSlot = 1;

    private const string Styles = """
        weapon        followers
        11551..11567  45001,45002,45004,45005
        11151..11168  45003
        11801         45006
        """;

    /// <summary>The styles by item id.</summary>
    public static IReadOnlyDictionary<int, FollowerStyleData> styleData { get; } =
        Sheet
            .Read(Styles)
            .ToOrdered(row => row.Key, row => new FollowerStyleData(WeaponSlot, [.. row.Text("followers").Split(',').Select(int.Parse)]));
}

/// <summary>A style: its slot, and the followers who may wear it.</summary>
public sealed record FollowerStyleData(int itemType, IReadOnlyList<int> canUseFollower);
