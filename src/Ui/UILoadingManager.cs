using System.Globalization;

namespace GreyBastion.Ui;

/// <summary>The loading overlays: for a floor, for a server reply, and for reconnecting.</summary>
public sealed partial class UILoadingManager : Behaviour
{
    private const float Fade = 0.3f,
        Linger = 0.7f,
        ProgressTime = 0.5f,
        Timeout = 20;

    private static readonly Singleton<UILoadingManager> singleton = new();

    private Tween progressTween,
        timeoutTween;

    /// <summary>The instance of the running game.</summary>
    public static UILoadingManager? instance => singleton.Value;

    /// <summary>Whether the next floor's loading screen shows a tip instead of the escalator.</summary>
    public bool isSkipLiftAnimation { get; set; }

    /// <summary>Whether the floor loading screen is shown.</summary>
    public bool IsCovering => floorGroup is { IsActive: true, BlocksTouches: true };

    /// <summary>Whether any loading overlay blocks the input.</summary>
    public bool IsBlocking => IsCovering || loadingMiniGroup is { IsActive: true, BlocksTouches: true };

    /// <summary>Covers the screen until a floor is ready.</summary>
    /// <param name="goesDown">Whether the escalator runs down.</param>
    public void EnableLoadingFloor(bool goesDown = false)
    {
        ResetAllLoadingBar();
        liftLoadingGroup.IsActive = !isSkipLiftAnimation;
        tipLabel.IsActive = isSkipLiftAnimation;
        tipLabel.Text = LoadingTexts.RandomTip();
        Fades.FadeInAndShow(floorGroup, Fade);
        if (!isSkipLiftAnimation)
            startLift(goesDown);
    }

    /// <summary>Shows the floor, once the bar has run to its end.</summary>
    public void DisableLoadingFloor()
    {
        isSkipLiftAnimation = false;
        Tween.Delay(floorGroup, Linger, () => Fades.FadeOutAndDisable(floorGroup, Fade));
    }

    /// <summary>Shows the loading progress, from 0 to 1, and the current step.</summary>
    public void RefreshLoadingFloorProgress(float progress, string text)
    {
        progressTween.Cancel();
        progressTween = Tween.Value(
            loadingBar,
            loadingBar.Fill,
            progress,
            ProgressTime,
            part =>
            {
                loadingBar.Fill = part;
                progressLabel.Text = string.Create(CultureInfo.InvariantCulture, $"{text}... {part * 100:0.0}%");
            }
        );
    }

    /// <summary>Empties the bar.</summary>
    public void ResetAllLoadingBar()
    {
        progressTween.Cancel();
        (loadingBar.Fill, progressLabel.Text) = (0, "");
    }

    /// <summary>Blocks the input until a reply arrives; shows a message on timeout.</summary>
    /// <param name="allBlack">Whether the overlay is opaque.</param>
    public void EnableLoadingMini(bool allBlack)
    {
        Cover(AccountTexts.PleaseWait, allBlack);
        timeoutTween = Tween.Delay(
            loadingMiniGroup,
            Timeout,
            () =>
            {
                DisableLoadingMini();
                UIMessageManager.StartMessage(GameLanguageManager.GetStringById(AccountTexts.RequestTimedOut));
            }
        );
    }

    /// <summary>Hides the overlay after the reply arrived.</summary>
    public void DisableLoadingMini()
    {
        timeoutTween.Cancel();
        Fades.FadeOutAndDisable(loadingMiniGroup, Fade);
    }

    /// <summary>Blocks the input while reconnecting.</summary>
    /// <param name="allBlack">Whether the overlay is opaque.</param>
    /// <param name="isValidating">Whether the connection is back and the login is being validated.</param>
    public void EnableLoadingReconnection(bool allBlack, bool isValidating) =>
        Cover(isValidating ? AccountTexts.VerifyingAccount : AccountTexts.Reconnecting, allBlack);

    /// <summary>Hides the reconnection overlay.</summary>
    public void DisableLoadingReconnection(bool isSuccess)
    {
        if (isSuccess)
            loadingText.Text = AccountTexts.Reconnected;
        Fades.FadeOutAndDisable(loadingMiniGroup, 0.1f);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    private void Cover(int text, bool allBlack)
    {
        timeoutTween.Cancel();
        loadingText.Text = text;
        loadingMiniGroup.Colour = Colour.Black.Fade(allBlack ? 1 : 200 / 255f);
        Fades.FadeInAndShow(loadingMiniGroup, Fade);
    }
}
