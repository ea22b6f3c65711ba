namespace GreyBastion.Ui;

/// <summary>A label that follows a text by itself, such as a countdown against the calendar.</summary>
public sealed class LiveLabel : Label
{
    private const int TicksBetweenReads = 10;

    private readonly Func<Text> read;

    /// <summary>A quiet, centred label.</summary>
    public LiveLabel(Func<Text> read, float size = Style.Body)
        : base(read(), size) => (this.read, Colour, Align) = (read, Style.Dim, Align.Centre);

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (Clock.Ticks % TicksBetweenReads == 0 && SaveDataManager.HasProfile)
            Text = read();
        return true;
    }
}
