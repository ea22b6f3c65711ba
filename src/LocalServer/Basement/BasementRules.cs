namespace GreyBastion.LocalServer;

/// <summary>Upgrades the basement's shops and runs its invasions. Offline there are no friends to visit it.</summary>
internal static class BasementRules
{
    [Rule(ActionType.UpgradeBasementShop)]
    private static Reply Upgrade(Request request)
    {
        var (shop, profile) = ((BasementShopEnum)request.Read<IntD123>().int1, request.Profile);
        if (!Enum.IsDefined(shop))
            return Refusal.Failed;
        if ((BaseUpgrades.WhyNot(profile, shop) ?? Payment.Take(profile, BaseUpgrades.Price(profile, shop))) is { } refusal)
            return refusal;
        return Reply.With(
            new IntD123
            {
                int1 = (int)profile.userCoin,
                int2 = BaseUpgrades.LevelOf(profile, shop) + 1,
                int3 = (int)shop,
            }
        );
    }

    [Rule(ActionType.InvasionBasementStart)]
    private static Reply StartInvasion(Request request) => Invasions.WhyNot(request.Profile) ?? Reply.Ok;

    /// <summary>An invasion that went on past midnight counts too, though the day's mark is gone by then.</summary>
    [Rule(ActionType.InvasionBasementEnd)]
    private static Reply EndInvasion(Request request)
    {
        var (survivors, profile) = (request.Read<IntD123>().int1, request.Profile);
        if (survivors is < 0 or > Invasions.Stores || profile.defencedInv == Invasions.Reported)
            return Refusal.Failed;
        return Reply.With(
            new Int12List
            {
                int1 = Invasions.NextLevel(profile.invasionLevel, isWin: survivors > 0),
                int2 = profile.basementReputation + survivors * Invasions.getRewardReputationByLevel(profile.invasionLevel),
                intList = Invasions.Rewards(profile.invasionLevel, survivors),
            }
        );
    }

    [Rule(ActionType.GetBasementFriendsInfo)]
    private static Reply Friends(Request _) => Reply.With(new BasementFriendsReply());

    [Rule(ActionType.GetSinglePlayerWithName)]
    private static Reply FindPlayer(Request _) => Reply.With(new StandardPlayerJson());

    [OnNewDay]
    private static void AllowInvasion(UserProfile profile) => profile.defencedInv = 0;
}
