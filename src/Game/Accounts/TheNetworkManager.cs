namespace GreyBastion.Game;

/// <summary>Watches the link to a remote server: holds the game while it is down, confirms the session when it is back, or leads to the title.</summary>
public sealed class TheNetworkManager : Behaviour
{
    /// <summary>Seconds of reconnecting before the way back to the title is offered.</summary>
    private const double OverlayTime = 30;

    private static readonly Singleton<TheNetworkManager> singleton = new();

    private readonly MessageManager requests;
    private bool hasPausedBattle,
        isWaitingForLink,
        isConfirming;

    private TheNetworkManager(MessageManager requests, SocketIOComponent socket) => (this.requests, Socket) = (requests, socket);

    /// <summary>The watchdog; null on the built-in server.</summary>
    public static TheNetworkManager? inst => singleton.Value;

    /// <summary>The link to the game server.</summary>
    public SocketIOComponent Socket { get; }

    /// <summary>Sends all requests over a socket from now on.</summary>
    public static void Connect(SocketIOComponent socket)
    {
        var requests = MessageManager.Connect(socket);
        requests.Owner.Attach(singleton.Value = new TheNetworkManager(requests, socket));
    }

    /// <summary>Gives up the session and shows the title, which connects anew.</summary>
    public void CallNetWorkManagerToReturnLogin()
    {
        EndSession();
        ResumeBattle();
        StartFlow.LogOut();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!requests.IsLogin)
        {
            if (requests.loginReturnData == null && !Socket.IsReady)
                Socket.ConfirmSession();
            return;
        }
        if (!Socket.IsReady && !isWaitingForLink)
            StartRoutine(ShowDisconnectedCrt());
        if (!Socket.IsReady && !Socket.IsLostConnection && !isConfirming)
            StartRoutine(ReconnectCRT());
    }

    [ServerEventHandler(ServerEvents.IdleDisconnect)]
    private static void ShowIdleTooLong() => inst?.EndSession(LinkTexts.Idle, LinkTexts.IdleDetail);

    private IEnumerator<Wait> ShowDisconnectedCrt()
    {
        isWaitingForLink = true;
        UILoadingManager.instance?.EnableLoadingReconnection(allBlack: false, isValidating: false);
        var deadline = Clock.Now + OverlayTime;
        while (!Socket.IsReady && Clock.Now < deadline)
        {
            // A fight may begin, or a page that paused it may close, below the overlay.
            PauseBattle();
            yield return Wait.Tick;
        }
        UILoadingManager.instance?.DisableLoadingReconnection(Socket.IsReady);
        ResumeBattle();
        if (!Socket.IsReady)
        {
            var panel = new UINetworkBackToLogin(LinkTexts.Lost, LinkTexts.LostDetail).Open();
            yield return Wait.Until(() => Socket.IsReady);
            panel.Close();
        }
        isWaitingForLink = false;
    }

    private IEnumerator<Wait> ReconnectCRT()
    {
        isConfirming = true;
        yield return Wait.For(StartRoutine(requests.Reconnect(Socket, OnReconnectStatus)));
        isConfirming = false;
    }

    private void OnReconnectStatus(bool isAccepted)
    {
        if (isAccepted)
            Socket.ConfirmSession();
        else
            EndSession(LinkTexts.Lost, LinkTexts.SessionRefused);
    }

    private void EndSession(int title, int message)
    {
        EndSession();
        ResumeBattle();
        new UINetworkBackToLogin(title, message).Open();
    }

    private void EndSession()
    {
        StopRoutines();
        requests.IsLogin = false;
        Socket.StopConnecting();
        UILoadingManager.instance?.DisableLoadingReconnection(isSuccess: false);
    }

    private void PauseBattle()
    {
        if (BattleBase.instance is not { onMission: true } || BattleManager.instance is not { isPauseBattle: false } battle)
            return;
        battle.PauseBattle(withTweens: true);
        hasPausedBattle = true;
    }

    private void ResumeBattle()
    {
        if (hasPausedBattle)
            BattleManager.instance?.ResumeBattle();
        hasPausedBattle = false;
    }
}
