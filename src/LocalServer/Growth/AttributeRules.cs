namespace GreyBastion.LocalServer;

/// <summary>Sells the reset of all attribute points.</summary>
internal static class AttributeRules
{
    [Rule(ActionType.RequestResetAllAbilitiesPoint)]
    private static Reply Reset(Request request)
    {
        var profile = request.Profile;
        if (request.Warrior.allocatedLevelPoint < 1)
            return new Refusal(UpgradeTexts.NothingToReset);
        if (Payment.Take(profile, GameUpgradeCenter.ResetPrice) is { } refusal)
            return refusal;
        return Reply.With(
            new IntD12345
            {
                int1 = (int)profile.userGem,
                int2 = profile.userIntroStep,
                int3 = (int)profile.userSoul,
                int4 = 0,
            }
        );
    }
}
