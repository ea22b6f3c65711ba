using GreyBastion.LocalServer;

namespace GreyBastion.Game;

/// <summary>Sends requests to the game server. The reply arrives on a later tick.</summary>
public static class MessageManager
{
    private static readonly Dictionary<ActionType, Action<MessageMissionEnd>> replies = new()
    {
        [ActionType.RaidMission] = MessageMissionHandler.HandleRaidResponse,
    };

    /// <summary>Sends a request.</summary>
    public static void SendAction(GameAction gameAction) =>
        Tween.Delay(null, 0, () => replies[gameAction.actionType](Responder.Answer(gameAction)));
}
