namespace GreyBastion.Domain;

/// <summary>The rules of trading event tokens.</summary>
public static class EventExchange
{
    private const int TokenMission = 100101;

    /// <summary>The token that missions drop during the event.</summary>
    public static Currency Token => Currency.Item(StaticMissionLoot.missionLootMap[TokenMission].eventDropItem);

    /// <summary>Why a player can't have a slot's goods, whatever tokens he holds; null when he can.</summary>
    public static Refusal? WhyNot(UserProfile profile, EventItemData row) =>
        CommonUtil.HighestLevelOf(profile.userWarriorMap[1]) < row.itemRequireLv ? new(ShopTexts.LevelTooLow)
        : profile.followerData.ContainsKey(row.itemId) || profile.followerStyles.Contains(row.itemId) ? new(ShopTexts.Owned)
        : IsForFollowers(row.itemId) ? null
        : Goods.WhyNoRoom([Goods.Of(row.itemId, row.itemValue)]);

    /// <summary>Whether an item is on offer.</summary>
    public static bool Sells(int itemId) => StaticEventChangeShopData.shopItem.Values.Any(page => page.Exists(row => row.itemId == itemId));

    /// <summary>Whether an id means a follower or a follower's outfit, which don't go into the bag.</summary>
    public static bool IsForFollowers(int id) =>
        StaticFollowerData.followersDataMap.ContainsKey(id) || StaticFollowerStyleData.styleData.ContainsKey(id);
}
