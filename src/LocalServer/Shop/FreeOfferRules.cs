namespace GreyBastion.LocalServer;

/// <summary>Grants the daily supply and the energy for an ad.</summary>
internal static class FreeOfferRules
{
    [Rule(ActionType.GetFreeDailySupply)]
    private static Reply ClaimSupply(Request request)
    {
        var profile = request.Profile;
        if (profile.commonBits.ContainBit(FreeOffers.SupplyClaimedBit))
            return new Refusal(ShopTexts.ClaimedToday);
        return Reply.With(
            new IntD123Long1ItemList
            {
                long1 = profile.commonBits.AddBit(FreeOffers.SupplyClaimedBit),
                itemList = [.. FreeOffers.DailySupply(profile.basementReputation, isSolo: true).Select(Stack)],
            }
        );
    }

    [Rule(ActionType.AdvertRecover)]
    private static Reply GrantEnergy(Request request) => Reply.With(MessageReturnContent.Of(request.Profile, FreeOffers.EnergyGranted));

    [OnNewDay]
    private static void ResetAds(UserProfile profile)
    {
        profile.dailyWatchCount = 0;
        DayStamp.ResetAdViews(profile);
    }

    private static GameItem Stack(RewardsItemClass line)
    {
        var item = StaticWeaponData.instance.CloneItem(line.ID)!;
        item.carryNumber = line.Value;
        return item;
    }
}
