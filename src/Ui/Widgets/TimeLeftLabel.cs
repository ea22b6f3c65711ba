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

    private void ShowTime() =>
        Text = (end() - VL_TimeUtils.Now) switch
        {
            { Days: > 0 } left => $"{prefix} <b>{GetTextUtils.ToTimeLeft(left).Trim()}</b>",
            { TotalSeconds: >= 1 } left => $"{prefix} <b>{GetTextUtils.ToTimeLeft_1H(left).Trim()}</b>",
            _ => GameLanguageManager.GetStringById(QuestTexts.Ended),
        };
}
