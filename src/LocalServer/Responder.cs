namespace GreyBastion.LocalServer;

/// <summary>
/// The game server of a game that is played alone: it answers requests by the player's own profile, and changes nothing there;
/// the reply does that when it is taken in.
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
