namespace GreyBastion.Ui;

/// <summary>Warns a player who sends requests too fast. It blocks none of them.</summary>
internal sealed class RequestRateGuard
{
    private const int WarningCount = 80;
    private const int ResetCount = 120;
    private const double Window = 60;

    private int actionCount = 3;
    private double lastRefreshTime = Clock.Now;

    /// <summary>Counts a request that went out.</summary>
    public void Count() => actionCount++;

    /// <summary>Shows the warning, or starts a new window when the old one is full and over.</summary>
    public void ActionCountCheck()
    {
        var isWindowOver = Clock.Now - lastRefreshTime >= Window;
        if (isWindowOver && actionCount >= ResetCount)
            (actionCount, lastRefreshTime) = (0, Clock.Now);
        else if (!isWindowOver && actionCount >= WarningCount)
            RequestNotices.ShowForced(RequestTexts.TooManyRequests);
    }
}
