using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Puts a bought pack into the profile and shows it.</summary>
public static class RealMoneyPurchaseHandler
{
    private const int AdCardDays = 999_999;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Grants one of the packs that need no server.</summary>
    public static void treatPurchase(PurchasePackByRealMoneyInformation pack)
    {
        Goods.Give(Profile, pack.items);
        Complete(pack, DisplayItems.Of(pack.items));
    }

    /// <summary>Coins and gems come as the reply's totals, and all else from the catalogue.</summary>
    [ReplyHandler(ActionType.BuyDiamond)]
    private static void HandleRealMoneyPurchase(MessageReturnContent reply)
    {
        var pack = RealMoneyPacks.GetTargetItemInfo(reply.d1.ToInt()) ?? throw new FormatException($"There is no pack {reply.d1}");
        var shown = DisplayItems.Of(pack.GoodsFor(StaticHelper.GetCurrentWarrior()));
        if (pack.Kind is PackKind.First or PackKind.Special)
        {
            var gear = pack.Kind == PackKind.First ? SpecialPackageHandling(reply) : SpecialShopCustomHandler(pack, reply);
            gear.ForEach(InventoryDataManager.AddCompleteItemToInventory);
            shown = [.. shown.Where(static item => !Goods.IsGear(item.itemId)), .. gear];
        }
        else
        {
            Goods.Give(Profile, pack.items.Where(static line => !Goods.IsCurrency(line.ID)));
        }
        if (pack.Kind == PackKind.DailyCard)
            Profile.lastGiftId = Math.Max(Profile.lastGiftId, reply.d3.ToInt());
        reply.TakeTotals();
        Complete(pack, shown);
    }

    private static List<GameItem> SpecialPackageHandling(MessageReturnContent reply)
    {
        var weapon = MyJsonConverter.Read<ForgeReturnClass>(JsonNode.Parse($"{reply.d3}")).loot[0];
        weapon.SetBackStaticContent();
        StaticHelper.GetCurrentWarrior().warriorMaxItemSlot = reply.d2.ToInt();
        return [weapon];
    }

    private static List<GameItem> SpecialShopCustomHandler(PurchasePackByRealMoneyInformation pack, MessageReturnContent reply)
    {
        var offer = QP_DailyOffer_Static.OfferOf(pack.packID);
        CorvinUIScript.finishBuying(offer);
        return QP_DailyOffer_Static.ItemOffer(offer, reply.d3.ToInt());
    }

    private static void Complete(PurchasePackByRealMoneyInformation pack, List<GameItem> shown)
    {
        CorvinOverLay.CloseLoading();
        Activate(pack, Profile);
        if (pack.BoughtBit > 0)
            Profile.commonBits = Profile.commonBits.AddBit(pack.BoughtBit);
        if (Profile.GetOverallCounter(CounterType.Purchased_RealMoney) == 0)
            Profile.AddCounter(CounterType.Purchased_RealMoney, 1);
        AttributionAgent.SubmitPurchaseSucceed(pack.prices, pack.StoreId);
        ControlUnlockButtonManager.instance?.CheckWhichCanOpen();
        if (shown.Count > 0)
            ShopNotices.ShowGained(shown);
        else if (pack.Kind == PackKind.AdPass)
            UIMessageManager.StartMessage(ShopTexts.AdsRemoved);
        else
            UIActionMessageManager.ActionForceMessage(GameLanguageManager.Format(ShopTexts.ThankYou, ("<Product>", (Text)pack.Name)), null);
    }

    private static void Activate(PurchasePackByRealMoneyInformation pack, UserProfile profile)
    {
        switch (pack.Kind)
        {
            case PackKind.Training:
                StoredDate.Write(CorvinPrefName.Of(pack.packID), VL_TimeUtils.Now);
                break;
            case PackKind.DailyCard or PackKind.GemCard or PackKind.VipCard:
                MonthCards.Start(profile, pack.packID);
                break;
            case PackKind.AdCard:
                var from = Math.Max(profile.SkippedAdTime, Clock.UtcNow.Ticks);
                profile.SkippedAdTime = Math.Min(DateTime.MaxValue.Ticks, from + AdCardDays * TimeSpan.TicksPerDay);
                break;
            case PackKind.AdPass:
                profile.adPassPurchased = 1;
                OneAdsManager.HideBanner();
                break;
            case PackKind.Limited:
                profile.specialOfferSmallPurchaseCount++;
                break;
            case PackKind.Starter:
                profile.starterPackState = StarterPackState.Bought;
                break;
        }
    }
}
