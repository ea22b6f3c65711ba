namespace GreyBastion.Ui;

/// <summary>A red mark on its parent's upper right corner: the number of things that wait there, or a dot. It hides at 0.</summary>
public sealed class Badge : Panel
{
    private const int TicksBetweenCounts = 20,
        MaxShown = 99;

    private readonly Label number = new()
    {
        TextSize = Style.Tiny,
        IsBold = true,
        Wraps = false,
        Colour = Colour.White,
    };
    private readonly Func<int>? source;

    /// <summary>A number that follows its source by itself, or is set through <see cref="Count"/>.</summary>
    public Badge(Func<int>? count = null)
    {
        source = count;
        (Right, Top) = (-5, -5);
        Height = 18;
        Corner = 9;
        Padding = new(6, 0);
        Layout = Layout.Row();
        Colour = Style.Alert;
        Line = Colour.Clear;
        BlocksTouches = false;
        IsShown = false;
        Add(number);
    }

    /// <summary>A dot that is shown while a condition holds.</summary>
    public Badge(Func<bool> isShown)
        : this(() => isShown() ? 1 : 0) => (Right, Top, Width, Height, number.IsActive) = (-3, -3, 10, 10, false);

    /// <summary>The number.</summary>
    public int Count
    {
        get;
        set
        {
            if (field == value)
                return;
            (field, IsShown, number.Text) = (value, value > 0, value > MaxShown ? $"{MaxShown}+" : $"{value}");
        }
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (source == null || !IsActiveInWorld)
            return;
        Count = source();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (Clock.Ticks % TicksBetweenCounts == 0)
            Count = source!();
        return true;
    }
}
