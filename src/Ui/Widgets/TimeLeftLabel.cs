namespace GreyBastion.Ui;

/// <summary>Counts down to a moment of the trusted clock.</summary>
public sealed class TimeLeftLabel : Label
{
    private const int TicksBetweenUpdates = 15;

    private readonly Text prefix;
    private readonly Func<DateTime> end;

    /// <summary>A countdown after a few words.</summary>
    public TimeLeftLabel(Text prefix, Func<DateTime> end, float size = Style.Body)
        : base(default, size)
    {
        this.prefix = prefix;
        this.end = end;
        Colour = Style.Dim;
        Wraps = false;
        ShowTime();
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
        if (Clock.Ticks % TicksBetweenUpdates == 0)
            ShowTime();
        return true;
    }

    private void ShowTime()
    {
        // Rounded up, so that it reaches zero only with the moment itself.
        var left = TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, (end() - VL_TimeUtils.Now).TotalSeconds)));
        Text =
            left == TimeSpan.Zero && prefix == QuestTexts.EndsIn ? QuestTexts.Ended
            : left.Days > 0 ? $"{prefix} <b>{GetTextUtils.ToTimeLeft(left).Trim()}</b>"
            : $"{prefix} <b>{GetTextUtils.ToTimeLeft_1H(left).Trim()}</b>";
    }
}
