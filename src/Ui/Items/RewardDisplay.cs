namespace GreyBastion.Ui;

/// <summary>Shows rewards before and after they are claimed.</summary>
public static class RewardDisplay
{
    /// <summary>The items of gifts; a gift that is drawn at random appears as a box.</summary>
    public static List<GameItem> ItemsOf(params IEnumerable<GiftID> gifts) => DisplayItems.Of(gifts.SelectMany(Contents));

    /// <summary>Announces rewards at the edge of the screen.</summary>
    public static void Announce(params IEnumerable<RewardsItemClass> rewards)
    {
        foreach (var reward in rewards)
            UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, reward.ID, reward.Value);
        SoundHandler.instance?.PlaySuccessGain();
    }

    /// <summary>Grants a reward and shows it in the loot box.</summary>
    public static void GrantAndShow(params RewardsItemClass[] rewards)
    {
        Rewards.Grant(rewards);
        UIItemInfoBox.ShowMultipleLoot(rewards);
    }

    /// <summary>Grants items and shows them in the loot box.</summary>
    public static void GrantAndShow(List<GameItem> items)
    {
        Rewards.Grant(items);
        if (items.Count > 0)
            UIItemInfoBox.ShowMultipleLootWithItem(items);
    }

    /// <summary>"Day 3" for the day with index 2.</summary>
    public static string DayName(int index) => GameLanguageManager.Format(QuestTexts.DayNumber, ("<VALUE>", index + 1));

    private static IEnumerable<RewardsItemClass> Contents(GiftID gift) =>
        GiftStaticData.GetGiftById(gift) switch
        {
            null => [],
            { more: [var only] } when only == gift => [Rewards.Of(BoxOf(gift), 1)],
            var pack => pack
                .more.SelectMany(Contents)
                .Prepend(Rewards.Of(pack.itemId, pack.quantity))
                .Where(static reward => reward.ID > 0),
        };

    private static int BoxOf(GiftID gift) =>
        gift switch
        {
            GiftID.Rarity1To3Weapon => 8500,
            GiftID.Rarity3To5Weapon => 8502,
            GiftID.Rarity4Weapon => 8503,
            GiftID.Rarity5Weapon => 8504,
            GiftID.Rarity3To5Armor => 8508,
            GiftID.Rarity4Armor => 8509,
            GiftID.Rarity5Armor => 8510,
            _ => 8506,
        };
}
