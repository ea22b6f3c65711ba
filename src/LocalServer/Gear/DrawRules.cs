namespace GreyBastion.LocalServer;

/// <summary>The dealer's rune draws and the smith's special pool.</summary>
internal static class DrawRules
{
    [Rule(ActionType.RequestDrawRuneNormal)]
    private static Reply NormalRunes(Request request) => DrawRunes(request, DrawKind.NormalRune);

    [Rule(ActionType.RequestDrawRunePremium)]
    private static Reply PremiumRunes(Request request) => DrawRunes(request, DrawKind.PremiumRune);

    [Rule(ActionType.DrawSpecialPool)]
    private static Reply SpecialPool(Request request)
    {
        var (profile, offer) = (request.Profile, new DrawOffer(BuyShopType.Weapon, DrawKind.SpecialPool));
        var count = offer.CountFor(profile, request.Read<IntD123>().int1);
        if ((count < 1 ? Refusal.Failed : Payment.Take(profile, offer.PriceOf(profile, count), newItems: count)) is { } refusal)
            return refusal;
        return Reply.With(
            new MessageMissionEnd
            {
                addGem = (int)profile.userGem,
                loot = StaticWeaponData.DrawSpecialPool(DrawOffer.SpecialPool, count, request.Warrior, offer.RateUpScale),
            }
        );
    }

    private static Reply DrawRunes(Request request, DrawKind kind)
    {
        var (profile, offer) = (request.Profile, new DrawOffer(BuyShopType.Accessory, kind));
        var count = offer.CountFor(profile, request.Numbers()[0]);
        var price = offer.PriceOf(profile, count);
        if ((count < 1 ? Refusal.Failed : Payment.Take(profile, price)) is { } refusal)
            return refusal;
        return Reply.With(
            new MessageMissionEnd
            {
                addExp = profile.getUserPvpPoint(),
                addGem = (int)profile.userGem,
                latestIntroStep = offer.IntroStepAfter(profile) ?? profile.userIntroStep,
                threeStarReward = offer.IsPremium
                    ? $"{profile.numberOfGemRuneDraw + count}#{price.Amount}"
                    : $"{profile.numberOfRuneDraw + count}#{profile.numberOfPVPPointUse + price.Amount}",
                loot = [.. Enumerable.Range(0, count).Select(_ => StaticRuneData.DrawStone(offer.IsPremium, isSRank: false))],
            }
        );
    }
}
