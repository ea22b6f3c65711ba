namespace GreyBastion.Game;

/// <summary>Claims level packs and the ad pack, and draws premium boxes.</summary>
public static class LimitPackPurchasingHandler
{
    /// <summary>Claims what a level pack owes, or the reward of an ad.</summary>
    public static void SendClaim(int packID) => MessageManager.GetData(ActionType.LimitPackPurchasing, $"{packID}");

    /// <summary>Buys and opens premium boxes.</summary>
    public static void SendDrawPremiumSupplyBoxInShop(int count, ItemType kind) =>
        MessageManager.GetData(ActionType.DrawPremiumSupplyBoxInShop, $"{count}#{(int)kind}");

    [ReplyHandler(ActionType.LimitPackPurchasing)]
    private static void HandleLimitPackPurchase(MessageReturnContent reply)
    {
        var (profile, packID) = (SaveDataManager.GetProfile(), reply.d1.ToInt());
        var (reward, claims) = (ShopPacks.GetTargetShopInfo(packID)!.Contents, 1);
        reply.TakeTotals();
        if (LevelPack.Paying(packID) is { } pack)
        {
            claims = Math.Max(1, reply.d2.ToInt() - pack.Claims(profile));
            pack.Claims(profile) += claims;
        }
        else if (packID == FreeOffers.AdPack)
            profile.dailyWatchCount++;
        RewardDisplay.Show(Goods.Of(reward.ID, claims * reward.Value));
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
