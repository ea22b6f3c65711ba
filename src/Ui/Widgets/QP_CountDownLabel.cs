namespace GreyBastion.Ui;

/// <summary>A countdown that ticks once a second by the device clock, even while the computer sleeps, and calls back at zero.</summary>
public sealed class QP_CountDownLabel : Label
{
    private Action? callback;
    private Action<float>? updateCallback;
    private int interval;
    private DateTime nextTickAt;

    /// <summary>A stopped countdown.</summary>
    public QP_CountDownLabel() => Wraps = false;

    /// <summary>The text before the time.</summary>
    public Text preFix { get; set; }

    /// <summary>The text after the time.</summary>
    public Text postFix { get; set; }

    /// <summary>Whether it runs.</summary>
    public bool triggered { get; private set; }

    /// <summary>The seconds left.</summary>
    public double currentProgress { get; private set; }

    /// <summary>Starts the countdown; its first tick comes at once.</summary>
    /// <param name="onZero">Runs each time it reaches zero.</param>
    /// <param name="restartFrom">The seconds it starts again from; 0 stops it at zero.</param>
    /// <param name="seconds">The seconds left.</param>
    /// <param name="onTick">Runs every second with the gem price of the time left.</param>
    public void InitTimer(Action? onZero, int restartFrom, double seconds, Action<float>? onTick = null)
    {
        callback = onZero;
        updateCallback = onTick;
        interval = restartFrom;
        currentProgress = seconds;
        (triggered, nextTickAt) = (true, Clock.UtcNow);
        ShowTime();
        Animate();
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        // A label that was hidden for a while catches up.
        while (triggered && Clock.UtcNow >= nextTickAt)
            CountSecond();
        return triggered;
    }

    private void CountSecond()
    {
        (currentProgress, nextTickAt) = (Math.Max(0, currentProgress - 1), nextTickAt.AddSeconds(1));
        ShowTime();
        updateCallback?.Invoke(CommonUtil.CalculateGemForTime((float)currentProgress));
        if (currentProgress > 0)
            return;
        // Before the callback, which may start a new countdown.
        (currentProgress, triggered) = (interval, interval > 0);
        callback?.Invoke();
    }

    private void ShowTime() => Text = $"{preFix} {CommonUtil.ConvertSecToTimeString(currentProgress)} {postFix}".Trim();
}
