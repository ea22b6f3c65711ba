namespace GreyBastion.LocalServer;

/// <summary>Sells bag places.</summary>
internal static class BagRules
{
    [Rule(ActionType.RequestAddBagMaxLimit)]
    private static Reply Expand(Request request) =>
        (BagExpansion.WhyNot(request.Warrior) ?? Payment.Take(request.Profile, BagExpansion.Price)) is { } refusal
            ? refusal
            : Reply.With(
                new GameActionMultData
                {
                    actionType = request.Code,
                    data = $"{request.Warrior.warriorMaxItemSlot + BagExpansion.Places}",
                    data2 = $"{(long)request.Profile.userGem}",
                }
            );
}
