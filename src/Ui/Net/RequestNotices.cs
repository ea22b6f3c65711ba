namespace GreyBastion.Ui;

/// <summary>What the player sees of requests: overlays, refusals and the server's notices.</summary>
public static class RequestNotices
{
    private const float SpinnerTime = 4;

    /// <summary>Tells the player why something was refused.</summary>
    public static void Show(this Refusal refusal) => UIMessageManager.StartMessage(refusal.TextId);

    /// <summary>Whether a request is still waiting for its reply, which the player is told.</summary>
    public static bool ReportBusy()
    {
        if (MessageManager.inst.IsRequesting)
            UIMessageManager.StartMessage(RequestTexts.Busy);
        return MessageManager.inst.IsRequesting;
    }

    public static void ShowForced(int textId, Action? onClose = null) => UIActionMessageManager.ActionForceMessage(textId, onClose);

    /// <summary>Tells that a reply is late. A page waits for it, while the hub and a fight go on beside a small spinner.</summary>
    internal static void ShowWaiting()
    {
        if (PageStack.Top is null or ScenePage)
            QP_LoadingLite.ShowLoading(SpinnerTime, showAfter: 0);
        else
            UILoadingManager.instance?.EnableLoadingMini(allBlack: false);
    }

    internal static void CloseOverlays()
    {
        UILoadingManager.instance?.DisableLoadingMini();
        QP_LoadingLite.StopLoading();
    }

    [ServerEventHandler(ServerEvents.AccountMaintenance)]
    private static void OnAccountMaintenance() => ShowForced(RequestTexts.AccountMaintenance, GameEnd.QuitForced);

    [ServerEventHandler(ServerEvents.Maintenance)]
    private static void OnMaintenanceAcknowledge() => ShowForced(RequestTexts.ServerMaintenance, GameEnd.QuitForced);

    [ServerEventHandler(ServerEvents.DuplicateLogin)]
    private static void OnDuplicateLogin() => ShowForced(RequestTexts.DuplicateLogin, GameEnd.QuitForced);

    [ServerEventHandler(ServerEvents.AdminMessage)]
    private static void OnAdminMessage(CommonClassD1 message)
    {
        if (message.d1 != null)
            UIMessageManager.StartMessage(message.d1.ToString());
    }
}
