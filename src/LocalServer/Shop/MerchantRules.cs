namespace GreyBastion.LocalServer;

/// <summary>Sells the secret merchant's goods and slots, and trades event tokens.</summary>
internal static class MerchantRules
{
    [Rule(ActionType.BuySecretItem)]
    private static Reply SellSecretItem(Request request)
    {
        var (profile, order) = (request.Profile, request.Read<IntD123>());
        var slot = order.int2;
        if (!SecretStock.IsHere || order.int1 != SecretStock.currentSeed)
            return new Refusal(ShopTexts.MerchantLeft);
        if (
            slot >= SecretStock.FirstLocked(profile)
            || SecretStock.Draw(order.int1, isSolo: true).ElementAtOrDefault(slot) is not { } offer
        )
            return Refusal.Failed;
        if (SecretStock.soldOut.ContainBit(slot))
            return new Refusal(ShopTexts.SoldOut);
        if ((Goods.WhyNoRoom([offer.Contents]) ?? Payment.Take(profile, offer.Cost)) is { } refusal)
            return refusal;
        return Reply.With(
            new ForgeReturnClass
            {
                int1 = (int)profile.userGem,
                int2 = (int)profile.userCoin,
                int3 = SecretStock.soldOut.AddBit(slot),
                long1 = offer.Contents.ID,
                int4 = offer.Contents.Value,
            }
        );
    }

    [Rule(ActionType.UnlockSecretSlot)]
    private static Reply UnlockSecretSlot(Request request)
    {
        var profile = request.Profile;
        var slot = SecretStock.FirstLocked(profile);
        if (slot >= SecretStock.Slots)
            return Refusal.Failed;
        if (Payment.Take(profile, SecretStock.GetUnlockSlotCost(slot)) is { } refusal)
            return refusal;
        return Reply.With(new ForgeReturnClass { int1 = (int)profile.userGem, int2 = profile.SaveSecretShopUnlock + 1 });
    }

    [Rule(ActionType.BuyEventChangeShopItem)]
    private static Reply Exchange(Request request)
    {
        var (profile, order) = (request.Profile, request.Read<IntD123>());
        if (StaticEventChangeShopData.shopItem.GetValueOrDefault(order.int1)?.ElementAtOrDefault(order.int2) is not { itemId: > 0 } row)
            return Refusal.Failed;
        if ((EventExchange.WhyNot(profile, row) ?? Payment.Take(profile, new Cost(EventExchange.Token, row.itemCost))) is { } refusal)
            return refusal;
        var reply = new SendPVPShopClass
        {
            num2 = row.itemId,
            num3 = row.itemValue,
            num5 = row.itemCost,
        };
        if (EventExchange.IsForFollowers(row.itemId))
            reply.num1 = row.itemId;
        else
            reply.gameItem = Goods.IsGear(row.itemId)
                ? Goods.MakeGear(row.itemId, Math.Max(1, row.itemLv))
                : StaticWeaponData.instance.CloneItem(row.itemId);
        return Reply.With(reply);
    }
}
