using System.Text.Json.Nodes;

namespace GreyBastion.LocalServer;

/// <summary>Grants bought packs, and pays what level packs and gem cards promise.</summary>
internal static class PackRules
{
    /// <summary>Adds the pack's coins and gems. The device adds all else, from the catalogue.</summary>
    [Rule(ActionType.BuyDiamond)]
    private static Reply Grant(Request request)
    {
        var (profile, warrior) = (request.Profile, request.Warrior);
        if (
            RealMoneyPacks.GetTargetItemInfo((int)JsonNode.Parse(request.Text(nameof(MessagePurchase.result)))![0]!)
            is not { IsLocal: false } pack
        )
            return new Refusal(ShopTexts.PurchaseFailed);
        if (pack.WhyNotForSale(profile) is { } refusal)
            return refusal;
        var goods = pack.GoodsFor(warrior);
        profile.userGem += goods.Where(static line => line.ID == StaticWeaponData.GEM_ITEMID).Sum(static line => line.Value);
        profile.userCoin += pack.AmountOf(StaticWeaponData.COIN_ITEMID);
        if (pack.Kind != PackKind.First)
        {
            var seedOrGiftId =
                pack.Kind == PackKind.Special ? QP_DailyOffer_Static.SeedOf(QP_DailyOffer_Static.OfferOf(pack.packID)) : profile.lastGiftId;
            return Reply.With(MessageReturnContent.Of(profile, pack.packID, warrior.lastMaxItemSlotId, seedOrGiftId));
        }
        var places =
            warrior.warriorMaxItemSlot + goods.Where(static line => line.ID == RealMoneyPacks.BagPlaces).Sum(static line => line.Value);
        var gear = MyJsonConverter.ClassToJson(new ForgeReturnClass { loot = [pack.MakeWeapon()] })!;
        return Reply.With(MessageReturnContent.Of(profile, pack.packID, places, gear.ToJsonString()));
    }

    [Rule(ActionType.LimitPackPurchasing)]
    private static Reply ClaimPack(Request request)
    {
        var (profile, packID) = (request.Profile, request.Number());
        var level = LevelPack.Paying(packID);
        var refusal =
            level != null ? level.WhyNoClaim(profile)
            : packID != FreeOffers.AdPack ? Refusal.Failed
            : profile.dailyWatchCount >= FreeOffers.AdsPerDay ? new Refusal(ShopTexts.AdLimitReached)
            : null;
        if (refusal != null)
            return refusal;
        // A level pack that is bought late also pays for the levels already passed.
        var claims = level?.Due(profile) ?? 1;
        profile.userGem += claims * ShopPacks.GetTargetShopInfo(packID)!.itemQuantity;
        return Reply.With(MessageReturnContent.Of(profile, packID, level?.Claims(profile) + claims));
    }

    [Rule(ActionType.ClaimMonthCardGift)]
    private static Reply ClaimCardGift(Request request)
    {
        var profile = request.Profile;
        if (ShopMonthCardList.GetMonthListByListID(request.Number()) is not { } card || card.WhyNoClaim(profile) != null)
            return Reply.With(MessageReturnContent.Of(profile, false));
        var day = ShopMonthCardList.NextDay(MonthCards.Running(profile, card.listID)!);
        profile.userGem += card.Gems[day];
        return Reply.With(MessageReturnContent.Of(profile, true, day == card.Gems.Count - 1));
    }

    [Rule(ActionType.PurchaseByPackID)]
    private static Reply SellPack(Request request)
    {
        var (profile, packID) = (request.Profile, request.Number());
        if (
            ShopPacks.GetTargetShopInfo(packID) is not { productPrice: > 0 } pack
            || packID is not (> 400000 and < 410000) && !PuzzlePacks.Ids.Contains(packID)
            || PuzzlePacks.IsComplete(request.Warrior, pack.itemID)
        )
            return Refusal.Failed;
        if (Payment.Take(profile, pack.Cost) is { } refusal)
            return refusal;
        if (pack.itemID == StaticWeaponData.COIN_ITEMID)
            profile.userCoin += pack.itemQuantity;
        return Reply.With(MessageReturnContent.Of(profile, packID));
    }

    [Rule(ActionType.DrawPremiumSupplyBoxInShop)]
    private static Reply DrawBoxes(Request request)
    {
        var profile = request.Profile;
        if (request.Numbers() is not [>= 1 and <= 10 and var count, var type] || PremiumBox.All.All(box => box.Kind != (ItemType)type))
            return Refusal.Failed;
        if (Payment.Take(profile, Cost.Gems(count * PremiumBox.Price.Amount), newItems: count) is { } refusal)
            return refusal;
        return Reply.With(
            new MessageReturnDrawBox
            {
                missionId = type,
                addGem = (int)profile.userGem,
                latestIntroStep = profile.userIntroStep,
                threeStarReward = $"{PremiumBox.Draws(profile, (ItemType)type) + count}#0",
                loot =
                [
                    .. Enumerable.Range(0, count).Select(_ => PremiumBox.Draw((ItemType)type, CommonUtil.HighestLevelOf(request.Warrior))),
                ],
            }
        );
    }
}
