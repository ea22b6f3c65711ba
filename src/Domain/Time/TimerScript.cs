namespace GreyBastion.Domain;

/// <summary>A countdown on a page: tells the time left once a second, and the end once.</summary>
public sealed class TimerScript : Behaviour
{
    private Action? finished;
    private Action<TimeSpan>? ticked;
    private DateTime end;
    private float sinceTick;
    private bool isCounting;

    /// <summary>Sets the one that hears of the end.</summary>
    public void SubscribeFinish(Action listener) => finished = listener;

    /// <summary>Sets the one that hears the time left.</summary>
    public void SubscribeUpdateTimeSpan(Action<TimeSpan> listener) => ticked = listener;

    /// <summary>Counts down to a trusted moment, also when it counted before.</summary>
    public void StartCountDown(DateTime moment) => (end, sinceTick, isCounting) = (moment, 0, true);

    /// <summary>Stops without a word.</summary>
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
