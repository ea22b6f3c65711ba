namespace GreyBastion.Ui;

/// <content>Re-sending requests, and noticing a dead link.</content>
public sealed partial class MessageManager
{
    private const double ServerReceivedWaitTime = 3;
    private const double RepeatReplyInterval = 4;
    private const double RepeatReplyWindow = 15;
    private const double PingTimeout = 3;
    private const double LateReplyTime = 1;

    /// <summary>
    /// Re-sends a request until the server confirms it, then asks for the reply until that comes or time runs out. Once the player was told
    /// that it failed, only what must reach the server is sent again.
    /// </summary>
    private IEnumerator<Wait> RequestSentProcedureCRT(WaitingAction request)
    {
        while (true)
        {
            yield return WaitUpTo(ServerReceivedWaitTime, () => IsServerReceived || IsAcked || !clientSocket.IsReady);
            if (!request.mustSend && !open.Has(request.actionMsg))
                yield break;
            if (IsServerReceived || IsAcked)
                break;
            ResendAction();
            // A lost link holds that copy, and sends it once when it is back.
            if (!clientSocket.IsReady)
                yield return Wait.Until(() => clientSocket.IsReady);
        }
        while (true)
        {
            yield return WaitUpTo(RepeatReplyInterval, IsOver);
            if (IsOver())
                break;
            if (clientSocket.IsReady)
                clientSocket.Emit(ServerEvents.RepeatReply);
        }

        bool IsOver() => IsAcked || Clock.Now - RequestAt > RepeatReplyWindow;
    }

    private void ResendAction()
    {
        RequestAt = Clock.Now;
        LastGameAction!.t++;
        Debug.Log($"ResendAction name: {LastActionType}");
        Emit(LastActionName, LastGameAction);
    }

    /// <summary>Pings the server when a reply is late, and closes the link when the ping goes unanswered too.</summary>
    private IEnumerator<Wait> ActivePingCRT()
    {
        yield return WaitUpTo(PingTimeout, () => IsAcked);
        if (IsAcked || !clientSocket.IsReady)
            yield break;
        clientSocket.ActivePing();
        yield return WaitUpTo(PingTimeout, () => IsAcked);
        if (IsAcked || clientSocket.thPong || !clientSocket.IsReady)
            yield break;

        Debug.Log("Close and Re-connect - trigger by Ping");
        clientSocket.CloseAsLost();
        // Within a session they wait for the link to come back, and are sent once more.
        if (!IsLogin)
            open.FailTransmitted();
        RequestNotices.ShowForced(RequestTexts.ConnectionLost);
    }

    private IEnumerator<Wait> ShowLateReply(GameAction request)
    {
        yield return WaitUpTo(LateReplyTime, IsOver);
        // While a session's link is down, another overlay says so, without a time limit.
        yield return Wait.Until(() => IsOver() || !IsLogin || clientSocket.IsReady);
        if (!IsOver())
            RequestNotices.ShowWaiting();

        bool IsOver() => IsAcked || LastGameAction != request;
    }

    private static Wait WaitUpTo(double seconds, Func<bool> condition)
    {
        var end = Clock.Now + seconds;
        return Wait.Until(() => condition() || Clock.Now >= end);
    }
}
