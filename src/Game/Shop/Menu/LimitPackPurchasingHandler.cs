namespace GreyBastion.Game;

/// <summary>Claims level packs and the ad pack, and draws premium boxes.</summary>
public static class LimitPackPurchasingHandler
{
    /// <summary>Claims a level pack's next reward, or the reward of an ad.</summary>
    public static void SendClaim(int packID) => MessageManager.GetData(ActionType.LimitPackPurchasing, $"{packID}");

    /// <summary>Buys and opens premium boxes.</summary>
    public static void SendDrawPremiumSupplyBoxInShop(int count, ItemType kind) =>
        MessageManager.GetData(ActionType.DrawPremiumSupplyBoxInShop, $"{count}#{(int)kind}");

    [ReplyHandler(ActionType.LimitPackPurchasing)]
    private static void HandleLimitPackPurchase(MessageReturnContent reply)
    {
        var (profile, packID) = (SaveDataManager.GetProfile(), reply.d1.ToInt());
        reply.TakeTotals();
        if (LevelPack.Paying(packID) is { } pack)
            pack.Claims(profile) = Math.Max(pack.Claims(profile) + 1, reply.d2.ToInt());
        else if (packID == FreeOffers.AdPack)
            profile.dailyWatchCount++;
        RewardDisplay.Show(ShopPacks.GetTargetShopInfo(packID)!.Contents);
    }

    [ReplyHandler(ActionType.DrawPremiumSupplyBoxInShop)]
    private static void HandleFreeSupplyBoxDrawInShop(MessageReturnDrawBox reply)
    {
        var profile = SaveDataManager.GetProfile();
        StoryLadder.Reach(profile, reply.latestIntroStep);
        PremiumBox.Draws(profile, (ItemType)reply.missionId) = CommonFunctions.ParseIntString2Value(reply.threeStarReward.Split('#')[0]);
        ShopReplies.TakeTotals(reply.addGem);
        ShopReplies.Receive(reply.loot);
    }
}
