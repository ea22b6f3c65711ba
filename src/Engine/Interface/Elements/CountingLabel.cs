using System.Globalization;

namespace GreyBastion.Engine;

/// <summary>A label whose number counts towards a new value instead of jumping.</summary>
public class CountingLabel : Label
{
    private const double SmallestCount = 5;

    private double from;
    private long startedAt;
    private int ticks;

    /// <summary>A number that is 0.</summary>
    public CountingLabel() => Write(0);

    /// <summary>How numbers are written, such as "{0:n0}".</summary>
    public string Format
    {
        get;
        set
        {
            field = value;
            Write(Value);
        }
    } = "{0:n0}";

    /// <summary>The duration of a count.</summary>
    public float Seconds { get; set; } = 0.8f;

    /// <summary>The target value. Setting it skips the count.</summary>
    public double Value
    {
        get;
        set
        {
            (field, ticks) = (value, 0);
            Write(value);
        }
    }

    /// <summary>Counts towards a value; a change below 5 shows at once.</summary>
    public void CountTo(double value)
    {
        var shown = Current;
        Value = value;
        if (Math.Abs(value - shown) < SmallestCount || !IsActiveInWorld)
            return;
        (from, startedAt, ticks) = (shown, Clock.Ticks, (int)(Seconds * Clock.Rate));
        Write(Current);
        Animate();
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        // A hidden label doesn't count.
        ticks = 0;
        Write(Value);
    }

    private double Current => ticks == 0 ? Value : from + (Value - from) * Math.Min(1, (Clock.Ticks - startedAt) / (double)ticks);

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        if (Clock.Ticks - startedAt >= ticks)
            ticks = 0;
        Write(ticks == 0 ? Value : Math.Truncate(Current));
        return ticks > 0;
    }

    private void Write(double value) => Text = string.Format(CultureInfo.InvariantCulture, Format, value);
}
