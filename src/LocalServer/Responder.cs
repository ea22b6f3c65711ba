namespace GreyBastion.LocalServer;

/// <summary>
/// The built-in server for offline play. It answers requests from the player's profile and changes nothing; the reply handler applies the
/// result.
/// </summary>
public static class Responder
{
    private static readonly Dictionary<ActionType, Func<GameAction, MessageMissionEnd>> rules = new()
    {
        [ActionType.RaidMission] = RaidRule.Answer,
    };

    /// <summary>The reply to a request.</summary>
    public static MessageMissionEnd Answer(GameAction request) => rules[request.actionType](request);
}
