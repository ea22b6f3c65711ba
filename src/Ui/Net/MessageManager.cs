using System.Text;
using System.Text.Json.Nodes;
using GreyBastion.LocalServer;

namespace GreyBastion.Ui;

/// <summary>
/// Sends requests to the game server, one at a time, and hands its replies to their handlers. Every request ends exactly once:
/// in success, or in a refusal that tells the player why.
/// </summary>
public sealed partial class MessageManager : Behaviour
{
    /// <summary>Seconds for which an unanswered request blocks the next one on a remote link.</summary>
    private const double BusyTime = 3;

    private static readonly Singleton<MessageManager> singleton = new();

    private readonly Queue<WaitingAction> pendingSendOutQueue = [];
    private readonly Dictionary<ActionType, GameAction> requestedAction = [];
    private readonly OpenRequests open = new();
    private readonly RequestRateGuard rateGuard = new();
    private bool startedAutoSend;
    private bool isDispatching;

    private MessageManager(IServerLink link) => clientSocket = link;

    /// <summary>The manager of this game. It talks to the built-in server until <see cref="Connect"/> gives it another.</summary>
    public static MessageManager inst => singleton.Value ?? Connect(new Responder());

    public IServerLink clientSocket { get; }

    /// <summary>Whether a request is still waiting for its reply, and hasn't timed out.</summary>
    public bool IsRequesting => !IsAcked && (isDispatching || open.Has(LastGameAction));

    /// <summary>Whether the reply to the current request was handled.</summary>
    public bool IsAcked { get; private set; } = true;

    /// <summary>Whether the server confirmed that the current request arrived.</summary>
    public bool IsServerReceived { get; private set; }

    /// <summary>Whether the server confirmed that a reconnect request arrived.</summary>
    public bool IsReconnectReceived { get; set; }

    /// <summary>Whether the player is logged in to a remote server.</summary>
    public bool IsLogin { get; set; }

    /// <summary>The game time at which the current request last went out.</summary>
    public double RequestAt { get; private set; }

    /// <summary>The event that carried the current request.</summary>
    public string LastActionName { get; private set; } = "";

    /// <summary>The current request.</summary>
    public GameAction? LastGameAction { get; private set; }

    /// <summary>The action code of the current request.</summary>
    public ActionType LastActionType => LastGameAction?.actionType ?? ActionType.NotDefined;

    /// <summary>The outcome of the current request.</summary>
    public ReturnStateClass returnState { get; } = new();

    /// <summary>Replaces the manager with one that talks over a link. A link that is a component lives and ends with it.</summary>
    public static MessageManager Connect(IServerLink link)
    {
        singleton.Value?.Owner.Destroy();
        var manager = singleton.Value = new MessageManager(link);
        var owner = World.Current.Add(new SceneObject("ServerLink") { SurvivesScenes = true, Components = [manager] });
        if (link is Behaviour component)
            owner.Attach(component);
        return manager;
    }

    /// <summary>Sends a request on the event that its action code calls for.</summary>
    /// <param name="autoRetry">Whether to re-send it until the server confirms it; some codes decide that themselves.</param>
    /// <param name="onEnd">Runs once, after the reply handler, with whether the request succeeded.</param>
    public static void SendAction(GameAction gameAction, bool autoRetry = true, Action<bool>? onEnd = null)
    {
        var manager = inst;
        switch (SendClass.Of(gameAction.actionType))
        {
            case null:
                manager.open.Add(gameAction, onEnd);
                manager.RefuseUnsent(gameAction, RequestTexts.Failed);
                break;
            case { IsImmediate: true } immediate:
                manager.SendSkipLegalityCheck(immediate.EventName, gameAction);
                onEnd?.Invoke(true);
                break;
            case var sendClass:
                manager.Send(sendClass.EventName, gameAction, sendClass.AutoRetry ?? autoRetry, sendClass.MustSend, onEnd);
                break;
        }
        manager.StartRoutine(manager.ActivePingCRT());
        // The built-in server has nobody else to serve.
        if (!manager.clientSocket.IsLocal)
            manager.rateGuard.ActionCountCheck();
    }

    /// <summary>Sends an action code with one piece of data: a text, a number or a record.</summary>
    /// <inheritdoc cref="SendAction"/>
    public static void GetData(ActionType code, object? data = null, Action<bool>? onEnd = null) =>
        SendAction(
            new GameActionWithData { actionType = code, data = MyJsonConverter.ClassToJson(data) ?? JsonValue.Create("") },
            true,
            onEnd
        );

    /// <summary>Sends a request on a given event. While the link is busy it waits or is refused.</summary>
    /// <param name="mustSend">Whether it waits even for a remote link. Requests to the built-in server, and those sent by a handler, always do.</param>
    /// <inheritdoc cref="SendAction"/>
    public void Send(string actionName, GameAction gameAction, bool autoRetry, bool mustSend, Action<bool>? onEnd = null)
    {
        open.Add(gameAction, onEnd);
        var request = new WaitingAction(actionName, gameAction, autoRetry, mustSend);
        if (IsLegalRequest())
            Transmit(request);
        else if (mustSend || isDispatching || clientSocket.IsLocal)
            Enqueue(request);
        else
            RefuseUnsent(gameAction, RequestTexts.Busy);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => clientSocket.Received += OnServerEvent;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // A request waits out a lost link, and no later one may take its place meanwhile.
        if (IsLogin && !clientSocket.IsReady)
        {
            open.Postpone(Clock.Delta);
            RequestAt = Clock.Now;
        }
        open.FailOverdue();
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        clientSocket.Received -= OnServerEvent;
        if (!World.Current.IsQuitting)
            open.FailAll();
    }

    private bool IsLegalRequest() => !isDispatching && (IsAcked || (!clientSocket.IsLocal && Clock.Now - RequestAt > BusyTime));

    private void SendSkipLegalityCheck(string actionName, GameAction gameAction)
    {
        gameAction.t = 1;
        Emit(actionName, gameAction);
    }

    private void Transmit(WaitingAction request)
    {
        rateGuard.Count();
        ActionStartInit(request.actionName, request.actionMsg);
        open.StartTimeout(request.actionMsg);
        Emit(request.actionName, request.actionMsg);
        if (request.autoRetry)
            StartRoutine(RequestSentProcedureCRT(request));
        if (!clientSocket.IsLocal)
            StartRoutine(ShowLateReply(request.actionMsg));
    }

    private void ActionStartInit(string actionName, GameAction gameAction)
    {
        IsServerReceived = IsAcked = returnState.status = false;
        RequestAt = Clock.Now;
        LastActionName = actionName;
        LastGameAction = requestedAction[gameAction.actionType] = gameAction;
        gameAction.t = 1;
    }

    private void ActionEnd()
    {
        IsAcked = true;
        clientSocket.Emit(ServerEvents.AcknowledgeReply);
        if (clientSocket.IsLocal && pendingSendOutQueue.TryDequeue(out var next))
            Transmit(next);
    }

    private void Enqueue(WaitingAction request)
    {
        pendingSendOutQueue.Enqueue(request);
        if (clientSocket.IsLocal || startedAutoSend)
            return;
        startedAutoSend = true;
        StartRoutine(AutoSendPending());
    }

    private IEnumerator<Wait> AutoSendPending()
    {
        while (pendingSendOutQueue.Count > 0)
        {
            yield return Wait.Seconds(1);
            if (IsLegalRequest())
                Transmit(pendingSendOutQueue.Dequeue());
        }
        startedAutoSend = false;
    }

    /// <summary>The refusal is posted because many pages open their overlay after they send.</summary>
    private void RefuseUnsent(GameAction gameAction, int textId)
    {
        Debug.Log($"{gameAction.actionType} was not sent");
        World.Current.Post(() => open.Fail(gameAction, textId));
    }

    private void Emit(string actionName, GameAction gameAction) =>
        clientSocket.MyEmit(
            actionName,
            Encoding.UTF8.GetString(MyJsonConverter.ToUtf8((gameAction as SignInAction)?.Body ?? gameAction).Span)
        );
}
