namespace GreyBastion.LocalServer;

/// <summary>Sells a reset of the battles used today in a mission or a dark-zone area.</summary>
internal static class BattleCountRule
{
    [Rule(ActionType.ResetMissionBattleTimes)]
    private static Reply Reset(Request request)
    {
        var (id, profile) = (request.Read<SendEquipEmojiData>().num, request.Profile);
        if (profile.userMissionBattleTimes.GetValueOrDefault(id) is not { battleTimes: > 0 } battles)
            return Refusal.Failed;
        if (Payment.Take(profile, Cost.Gems(MissionRules.ResetPrice(battles))) is { } refusal)
            return refusal;
        return Reply.With(
            new IntD123
            {
                int1 = id,
                int2 = battles.resetTimes + 1,
                int3 = (int)profile.userGem,
            }
        );
    }
}
