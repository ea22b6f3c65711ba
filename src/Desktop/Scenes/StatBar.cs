using System.Globalization;

namespace GreyBastion.Desktop;

/// <summary>An item stat with its bar, and its difference to the equipped item.</summary>
internal sealed class StatBar : Column
{
    private readonly string format;
    private readonly Label value,
        change;
    private readonly Bar bar;

    public StatBar(string title, Colour colour, string format = "{0:n0}")
        : base(5)
    {
        this.format = format;
        Add(
            new Row(0)
            {
                Children =
                [
                    new Label(title, Style.Small) { Colour = Style.Dim, Grow = 1 },
                    value = new Label
                    {
                        TextSize = Style.Small,
                        IsBold = true,
                        Align = Align.End,
                    },
                    change = new Label
                    {
                        TextSize = Style.Tiny,
                        IsBold = true,
                        Width = 46,
                        Align = Align.End,
                    },
                ],
            }
        );
        bar = Add(new Bar { Colour = colour, Height = 5 });
    }

    public void Show(float now, float worn, float max)
    {
        value.Text = string.Format(CultureInfo.InvariantCulture, format, now);
        var by = now - worn;
        change.Text =
            by == 0 ? "" : (by > 0 ? "+" : "−") + string.Format(CultureInfo.InvariantCulture, format.Replace(" %", ""), MathF.Abs(by));
        change.Colour = by > 0 ? Style.Gain : Style.Error;
        bar.Fill = now / max;
    }
}
