namespace GreyBastion.Ui;

/// <content>Events from the server.</content>
public sealed partial class MessageManager
{
    private const int Success = 1;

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
    public void EndRequest(Func<bool> handler)
    {
        var onEnd = open.Close(LastGameAction);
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
            RequestNotices.Toast(RequestTexts.Failed);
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
            ActionEnd();
        }
    }

    /// <summary>A reply that comes twice, or unasked, is acknowledged but not applied.</summary>
    private bool DropIfRepeated()
    {
        if (requestedAction.ContainsKey(LastActionType))
            return false;
        clientSocket.Emit(ServerEvents.AcknowledgeReply);
        return true;
    }

    private void RequestReturn(SocketIOEvent reply)
    {
        // A late reply belongs to an earlier request, whose record its handler may need.
        if ((ActionType?)reply.Number("at") is { } code && requestedAction.TryGetValue(code, out var earlier))
            LastGameAction = earlier;
        if (DropIfRepeated())
            return;
        EndRequest(() =>
        {
            HandlerTable.RunReplyHandler(LastGameAction, reply);
            return true;
        });
    }

    private void OnReturnState(SocketIOEvent reply)
    {
        if (DropIfRepeated())
            return;
        var status = reply.Number("d") ?? 0;
        EndRequest(() =>
        {
            returnState.status = status == Success;
            var isHandled = HandlerTable.RunStatusHandler(LastGameAction, status);
            if (
                (reply.Number("m") ?? StatusMessages.TextFor(LastActionType, status)) is { } textId
                && GameLanguageManager.HasThisLine(textId)
            )
                RequestNotices.Toast(textId);
            else if (status != Success && !isHandled)
                RequestNotices.Toast(RequestTexts.Failed);
            return status == Success;
        });
    }
}
