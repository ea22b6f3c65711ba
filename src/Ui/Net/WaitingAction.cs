namespace GreyBastion.Ui;

/// <summary>A request that is ready to go out, with the event that carries it.</summary>
internal sealed record WaitingAction(string actionName, GameAction actionMsg, bool autoRetry, bool mustSend);
