namespace GreyBastion.Game;

/// <summary>Tells why the server can't be used, and leads back to the title.</summary>
public sealed class UINetworkBackToLogin : PromptDialog
{
    /// <summary>A notice that pauses a mission and stays until it is answered or the link is back.</summary>
    public UINetworkBackToLogin(Text title, Text message)
        : base(title, message)
    {
        (PausesBattle, SurvivesScenes, Cancelled) = (true, true, ReturnToLogin);
        Buttons = [ConfirmButton(LinkTexts.BackToTitle, ReturnToLogin, PressCost.Nothing)];
    }

    /// <inheritdoc/>
    protected override void OnOpen() => IsDismissible = TheNetworkManager.inst == null;

    private static void ReturnToLogin() => TheNetworkManager.inst?.CallNetWorkManagerToReturnLogin();

    [PageSample]
    private static void Sample() => new UINetworkBackToLogin(LinkTexts.Lost, LinkTexts.LostDetail).Open();
}
