namespace GreyBastion.Domain;

/// <summary>A page countdown: reports the remaining time once a second, and the end once.</summary>
public sealed class TimerScript : Behaviour
{
    private Action? finished;
    private Action<TimeSpan>? ticked;
    private DateTime end;
    private float sinceTick;
    private bool isCounting;

    /// <summary>Sets the callback for the end.</summary>
    public void SubscribeFinish(Action listener) => finished = listener;

    /// <summary>Sets the callback for the remaining time.</summary>
    public void SubscribeUpdateTimeSpan(Action<TimeSpan> listener) => ticked = listener;

    /// <summary>Starts or restarts the countdown to a time on the trusted clock.</summary>
    public void StartCountDown(DateTime moment) => (end, sinceTick, isCounting) = (moment, 0, true);

    /// <summary>Stops without running the end callback.</summary>
    public void StopCountDown() => isCounting = false;

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (!isCounting || (sinceTick += Clock.Delta) < 1)
            return;
        sinceTick = 0;
        var left = end - VL_TimeUtils.Now;
        if (left > TimeSpan.Zero)
        {
            ticked?.Invoke(left);
            return;
        }
        isCounting = false;
        finished?.Invoke();
    }
}
