namespace GreyBastion.Ui;

/// <content>Signing in, and confirming the session after a lost link.</content>
public sealed partial class MessageManager
{
    private Action<bool>? onReconnectStatus;

    /// <summary>The data of the last login or registration reply.</summary>
    public LoginReturnData? loginReturnData { get; set; }

    /// <summary>Whether a login or registration waits for its reply.</summary>
    public bool IsSigningIn => LastGameAction is SignInAction && IsRequesting;

    /// <summary>Logs in with an id and a password.</summary>
    public void LoginExistUser(UserData login, Action<bool> onEnd)
    {
        SignIn(ActionType.GuestLogin, ServerEvents.Login, login, onEnd);
        CloudAnalyticsManager.GuestLoginRequest();
    }

    /// <summary>Asks for a new guest account.</summary>
    public void RegisterNewUser(Action<bool> onEnd)
    {
        SignIn(ActionType.GenerateGuestPlayer, ServerEvents.Register, new UserData(), onEnd);
        CloudAnalyticsManager.RegistryRequest();
    }

    /// <summary>Logs in with what an outside provider vouches for.</summary>
    public void SignInOutside(SignInMethod method, SignInProof proof, Action<bool> onEnd)
    {
        switch (method)
        {
            case SignInMethod.Google:
                SignIn(ActionType.GoogleSignIn, ServerEvents.GoogleSignIn, proof.Payload(method), onEnd);
                CloudAnalyticsManager.GmailLoginRequest();
                break;
            case SignInMethod.Facebook:
                Send(
                    ServerEvents.FacebookLogin,
                    new SignInAction(proof.Payload(method)) { actionType = ActionType.FacebookLogin },
                    autoRetry: false,
                    mustSend: true,
                    onEnd
                );
                CloudAnalyticsManager.FacebookLoginRequest();
                break;
            default:
                SignIn(ActionType.GameCenterLogin, ServerEvents.GameCenterLogin, new UserData { userId = proof.UserId }, onEnd);
                break;
        }
    }

    /// <summary>
    /// Announces the session on a new connection until the server answers or the link drops again. The answer is kept apart from
    /// the request that was in flight, which would otherwise end with it.
    /// </summary>
    /// <param name="onStatus">Receives whether the server took the session back.</param>
    public IEnumerator<Wait> Reconnect(SocketIOComponent socket, Action<bool> onStatus)
    {
        var data = new ReconnectData { d = loginReturnData!.keyStr, gid = $"{loginReturnData.profile.userGameID}" };
        var (sid, giveUpAt) = (socket.Sid, Clock.Now + RepeatReplyWindow);
        (IsReconnectReceived, onReconnectStatus) = (false, onStatus);
        while (!IsOver() && !IsReconnectReceived && Clock.Now < giveUpAt)
        {
            socket.Emit(ServerEvents.Reconnect, MyJsonConverter.ClassToJson(data)!.ToJsonString());
            yield return WaitUpTo(ServerReceivedWaitTime, () => IsOver() || IsReconnectReceived);
        }
        while (!IsOver() && Clock.Now < giveUpAt)
        {
            yield return WaitUpTo(RepeatReplyInterval, IsOver);
            if (!IsOver())
                socket.Emit(ServerEvents.RepeatReply);
        }
        if (!IsOver())
            socket.CloseAsLost();
        onReconnectStatus = null;

        bool IsOver() => onReconnectStatus == null || socket.IsLostConnection || socket.Sid != sid;
    }

    private void SignIn(ActionType code, string eventName, object body, Action<bool> onEnd) =>
        Send(eventName, new SignInAction(body) { actionType = code }, autoRetry: true, mustSend: false, onEnd);

    private void EndReconnect(SocketIOEvent reply)
    {
        var onStatus = onReconnectStatus!;
        onReconnectStatus = null;
        clientSocket.Emit(ServerEvents.AcknowledgeReply);
        onStatus(reply.Number("d") == Success);
    }
}
