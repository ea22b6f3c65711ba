namespace GreyBastion.Ui;

/// <content>Events from the server.</content>
public sealed partial class MessageManager
{
    private const int Success = 1;

    /// <summary>The latest answer to each action code; statuses, which name none, share an entry.</summary>
    private readonly Dictionary<ActionType, string> answers = [];

    private void OnServerEvent(SocketIOEvent received)
    {
        switch (received.name)
        {
            case ServerEvents.Receipt:
                IsServerReceived = true;
                break;
            case ServerEvents.ReconnectReceipt:
                IsReconnectReceived = true;
                break;
            case ServerEvents.Reply:
                RequestReturn(received);
                break;
            case ServerEvents.Status when onReconnectStatus != null:
                EndReconnect(received);
                break;
            case ServerEvents.Status:
                OnReturnState(received);
                break;
            case ServerEvents.Push:
                clientSocket.Emit(ServerEvents.AcknowledgePush);
                break;
            case ServerEvents.IdleDisconnect:
                IsLogin = false;
                break;
        }
        HandlerTable.RunEventHandlers(received);
    }

    /// <summary>
    /// Ends the current request: closes the overlay, runs a handler, saves what it changed and acknowledges the reply.
    /// </summary>
    /// <param name="handler">Applies the reply and returns whether the request succeeded. An exception counts as a failure, and undoes what a remote server's reply changed in the profile.</param>
    public void EndRequest(Func<bool> handler) => EndRequest(LastGameAction, handler);

    /// <inheritdoc cref="EndRequest(Func{bool})"/>
    /// <param name="request">The request that was answered. If it is an earlier one, the one in flight goes on waiting.</param>
    private void EndRequest(GameAction? request, Func<bool> handler)
    {
        var inFlight = LastGameAction;
        LastGameAction = request;
        var onEnd = open.Close(request);
        if (requestedAction.GetValueOrDefault(LastActionType) == request)
            requestedAction.Remove(LastActionType);
        isDispatching = true;
        var guarded = !clientSocket.IsLocal && SaveDataManager.HasProfile ? SaveDataManager.GetProfile() : null;
        var before = new RecordSnapshot(guarded);
        try
        {
            returnState.status = handler();
            if (guarded is { userGem: < 0 } or { userCoin: < 0 } or { playerEnergy: < 0 })
                throw new InvalidDataException("It leaves a negative balance");
        }
        catch (Exception error)
        {
            returnState.status = false;
            before.Restore();
            if (clientSocket.IsLocal)
                Debug.LogException($"Reply to {LastActionType}", error);
            else
                Debug.LogError($"Reply to {LastActionType} was dropped: {error}");
            UIMessageManager.StartMessage(RequestTexts.Failed);
        }
        if (SaveDataManager.HasProfile)
            SaveDataManager.SaveUserProfile_Locally();
        try
        {
            onEnd?.Invoke(returnState.status);
        }
        finally
        {
            isDispatching = false;
            if (request == inFlight)
                ActionEnd();
            else
            {
                (LastGameAction, returnState.status) = (inFlight, false);
                clientSocket.Emit(ServerEvents.AcknowledgeReply);
            }
        }
    }

    /// <summary>
    /// Applies a reply to the request that it names, or else to the one in flight. One that comes twice, or unasked, is only
    /// acknowledged.
    /// </summary>
    private void RequestReturn(SocketIOEvent reply)
    {
        if (
            FindRequest((ActionType?)reply.Number("at") ?? LastActionType) is { } request
            && !IsRepeated(reply, request, request.actionType)
        )
            EndRequest(
                request,
                () =>
                {
                    HandlerTable.RunReplyHandler(request, reply);
                    return true;
                }
            );
        else
            clientSocket.Emit(ServerEvents.AcknowledgeReply);
    }

    /// <summary>
    /// The latest request of a code. As long as the server hasn't confirmed that one, it can only answer an earlier one.
    /// </summary>
    private GameAction? FindRequest(ActionType code)
    {
        var latest = requestedAction.GetValueOrDefault(code);
        var earlier = open.Transmitted.FirstOrDefault(waiting => waiting.actionType == code);
        return latest == LastGameAction && !IsServerReceived ? earlier ?? latest : latest;
    }

    /// <summary>
    /// Whether an answer was sent once more for an earlier request: it says the same, and the server hasn't confirmed the request in
    /// flight yet.
    /// </summary>
    private bool IsRepeated(SocketIOEvent reply, GameAction request, ActionType kind)
    {
        if (clientSocket.IsLocal)
            return false;
        var text = reply.data?.ToJsonString() ?? "";
        if (request == LastGameAction && !IsServerReceived && answers.GetValueOrDefault(kind) == text)
            return true;
        answers[kind] = text;
        return false;
    }

    /// <summary>Applies a status, which names no request, to the one in flight, or else to the oldest that it can answer.</summary>
    private void OnReturnState(SocketIOEvent reply)
    {
        var status = reply.Number("d") ?? 0;
        var request = open
            .Transmitted.Prepend(LastGameAction)
            .FirstOrDefault(waiting =>
                waiting != null
                && requestedAction.GetValueOrDefault(waiting.actionType) == waiting
                && (status != Success || clientSocket.IsLocal || !HandlerTable.NeedsReply(waiting))
            );
        if (request == null || IsRepeated(reply, request, ActionType.NotDefined))
        {
            clientSocket.Emit(ServerEvents.AcknowledgeReply);
            return;
        }
        EndRequest(
            request,
            () =>
            {
                returnState.status = status == Success;
                var isHandled = HandlerTable.RunStatusHandler(request, status);
                if (
                    (reply.Number("m") ?? StatusMessages.TextFor(request.actionType, status)) is { } textId
                    && GameLanguageManager.HasThisLine(textId)
                )
                    UIMessageManager.StartMessage(textId);
                else if (status != Success && !isHandled)
                    UIMessageManager.StartMessage(RequestTexts.Failed);
                return status == Success;
            }
        );
    }
}
