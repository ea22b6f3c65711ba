using System.Globalization;

namespace GreyBastion.Game;

/// <summary>Covers the screen while the game waits: for a floor, for an answer, or for the line to come back.</summary>
public sealed partial class UILoadingManager : Behaviour
{
    private const int FirstTip = 1401, Tips = 15, NobodyAnswered = 50057, OneMoment = 201617, TryingAgain = 201592, Checking = 201593, IsBack = 201591;
    private const float Fade = 0.3f, Linger = 0.7f, Run = 0.5f, Patience = 20;

    private static readonly Sole<UILoadingManager> sole = new();

    private Tween running, waiting;

    /// <summary>The one of the running game.</summary>
    public static UILoadingManager? instance => sole.Value;

    /// <summary>Whether the next floor comes without a ride in the lift; it has a tip to read instead.</summary>
    public bool isSkipLiftAnimation { get; set; }

    /// <summary>Whether the way to a floor still hides it.</summary>
    public bool IsCovering => floorGroup is { IsActive: true, BlocksTouches: true };

    /// <summary>Whether the player has to wait, and can do nothing else.</summary>
    public bool IsHolding => IsCovering || loadingMiniGroup is { IsActive: true, BlocksTouches: true };

    /// <summary>Covers the screen until a floor is ready.</summary>
    public void EnableLoadingFloor()
    {
        ResetAllLoadingBar();
        liftLoadingGroup.IsActive = !isSkipLiftAnimation;
        tipLabel.IsActive = isSkipLiftAnimation;
        tipLabel.Text = FirstTip + Chance.Shared.Range(0, Tips);
        CommonUtil.FadeInAndShow(floorGroup, Fade);
    }

    /// <summary>Shows the floor, once the bar has run to its end.</summary>
    public void DisableLoadingFloor()
    {
        isSkipLiftAnimation = false;
        Tween.Delay(floorGroup, Linger, () => CommonUtil.FadeOutAndDisable(floorGroup, Fade));
    }

    /// <summary>Tells how far a floor is, from 0 to 1, and what is being done.</summary>
    public void RefreshLoadingFloorProgress(float progress, string text = "")
    {
        running.Cancel();
        running = Tween.Value(loadingBar, loadingBar.Fill, progress, Run, part =>
        {
            loadingBar.Fill = part;
            progressLabel.Text = string.Create(CultureInfo.InvariantCulture, $"{text}... {part * 100:0.0}%");
        });
    }

    /// <summary>Empties the bar.</summary>
    public void ResetAllLoadingBar()
    {
        running.Cancel();
        (loadingBar.Fill, progressLabel.Text) = (0, "");
    }

    /// <summary>Holds the player back until a question is answered; after a while it gives up and says so.</summary>
    /// <param name="allBlack">Whether nothing shows through.</param>
    public void EnableLoadingMini(bool allBlack)
    {
        Cover(OneMoment, allBlack);
        waiting = Tween.Delay(loadingMiniGroup, Patience, () =>
        {
            DisableLoadingMini();
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(NobodyAnswered), 2);
        });
    }

    /// <summary>The answer is there.</summary>
    public void DisableLoadingMini()
    {
        waiting.Cancel();
        CommonUtil.FadeOutAndDisable(loadingMiniGroup, Fade);
    }

    /// <summary>Holds the player back while the line is down.</summary>
    /// <param name="allBlack">Whether nothing shows through.</param>
    /// <param name="isValidating">Whether the line is back, and only the player is being looked at.</param>
    public void EnableLoadingReconnection(bool allBlack, bool isValidating) => Cover(isValidating ? Checking : TryingAgain, allBlack);

    /// <summary>Ends that.</summary>
    public void DisableLoadingReconnection(bool isSuccess)
    {
        if (isSuccess)
            loadingText.Text = IsBack;
        CommonUtil.FadeOutAndDisable(loadingMiniGroup, 0.1f);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    private void Cover(int text, bool allBlack)
    {
        waiting.Cancel();
        loadingText.Text = text;
        loadingMiniGroup.Colour = Colour.Black.Fade(allBlack ? 1 : 200 / 255f);
        CommonUtil.FadeInAndShow(loadingMiniGroup, Fade);
    }
}
