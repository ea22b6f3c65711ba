namespace GreyBastion.Game;

/// <summary>Buys the stores' draws, on the device or from the server, and reveals the prizes.</summary>
public static class MessageWeaponStoreHandler
{
    private static readonly ReplyCallback<Action<List<GameItem>>> onDrawResultReply = new();

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Buys some draws. The callback gets the prizes once they are in the bag; a refusal is shown instead.</summary>
    public static void SendDraw(DrawOffer offer, int count, Action<List<GameItem>> drawn)
    {
        if (RequestNotices.ReportBusy())
            return;
        onDrawResultReply.Value = loot =>
        {
            CloudAnalyticsManager.DrawItem(offer.IsRune ? "Rune" : $"{offer.Type}", loot.Count, offer.IsPremium ? 1 : 0);
            drawn(loot);
        };
        if (offer.Kind == DrawKind.SpecialPool)
            MessageManager.GetData(ActionType.DrawSpecialPool, new IntD123 { int1 = count, int2 = (int)offer.Type });
        else if (offer.IsRune)
            MessageManager.GetData(
                offer.IsPremium ? ActionType.RequestDrawRunePremium : ActionType.RequestDrawRuneNormal,
                $"{count}#{(int)offer.Type}"
            );
        else
            Finish(offer.Shop, WeaponShopCenter.HandleDraw(offer, count, out var loot), loot, onDrawResultReply.Take());
    }

    /// <summary>Plays an ad that pays for one draw.</summary>
    public static void SendAdDraw(DrawOffer offer, Action<List<GameItem>> drawn) =>
        OneAdsManager.PlayAds(() => Finish(offer.Shop, WeaponShopCenter.HandleAdDraw(offer, out var loot), loot, drawn));

    private static void Finish(BuyShopType shop, Refusal? refusal, List<GameItem> loot, Action<List<GameItem>>? drawn)
    {
        if (refusal != null)
        {
            refusal.Show();
            return;
        }
        ReportPurchases(shop, loot);
        SaveDataManager.SaveUserProfile_Locally();
        drawn?.Invoke(loot);
    }

    [ReplyHandler(ActionType.DrawSpecialPool)]
    private static void HandleSpecialPoolResponse(MessageMissionEnd reply)
    {
        Profile.SpendDownTo(Currency.Gems, reply.addGem);
        reply.loot.ForEach(static piece => piece.SetBackStaticContent());
        reply.loot.ForEach(InventoryDataManager.AddCompleteItemToInventory);
        DailyTasks.AddDailyMileStone(Profile, DailyMission.BuyWeapon, reply.loot.Count);
        ReportPurchases(BuyShopType.Weapon, reply.loot);
        onDrawResultReply.Take()?.Invoke(reply.loot);
    }

    [ReplyHandler(ActionType.RequestDrawRuneNormal)]
    private static void HandleRuneStoneDrawNormalResponse(MessageMissionEnd reply)
    {
        (Profile.numberOfRuneDraw, Profile.numberOfPVPPointUse) = (Counter(reply, 0), Counter(reply, 1));
        Profile.setPvpCash(reply.addExp);
        AddRunes(reply);
    }

    [ReplyHandler(ActionType.RequestDrawRunePremium)]
    private static void HandleRuneStoneDrawPremiumResponse(MessageMissionEnd reply)
    {
        Profile.numberOfGemRuneDraw = Counter(reply, 0);
        Profile.SpendDownTo(Currency.Gems, reply.addGem);
        AddRunes(reply);
    }

    /// <summary>Tells the quests what was drawn. A quest for a rune means the dealer's.</summary>
    private static void ReportPurchases(BuyShopType shop, List<GameItem> loot)
    {
        foreach (var item in loot.Where(item => item is not GameStone || shop == BuyShopType.Accessory))
            PlayEvents.Current.RaiseQuestStepTaken(QuestType.Purchase, item);
    }

    private static int Counter(MessageMissionEnd reply, int index) =>
        int.Parse(reply.threeStarReward.Split('#')[index], System.Globalization.CultureInfo.InvariantCulture);

    private static void AddRunes(MessageMissionEnd reply)
    {
        StoryLadder.Reach(Profile, reply.latestIntroStep);
        PlayEvents.Current.RaiseQuestStepTaken(QuestType.Purchase, (int)ItemType.NormalRune);
        DailyTasks.AddDailyMileStone(Profile, DailyMission.BuyWeapon, reply.loot.Count);
        reply.loot.ForEach(static rune => InventoryDataManager.AddItemToInventory(rune.itemId, 1));
        onDrawResultReply.Take()?.Invoke([.. reply.loot.Select(static rune => DisplayItems.Of(rune.itemId)).OfType<GameItem>()]);
    }
}
