using System.Globalization;

namespace GreyBastion.Ui;

/// <summary>A named value, optionally with a bar and with what it would gain or lose.</summary>
public sealed class StatRow : Column
{
    private readonly Label value,
        change;
    private readonly Bar bar;

    /// <summary>A row with a name at the left and a value at the right.</summary>
    public StatRow(Text name, Text value = default)
        : base(5)
    {
        Add(
            new Row(10, across: Align.Centre)
            {
                Children =
                [
                    new Note(name) { Grow = 1 },
                    change = new Label
                    {
                        TextSize = Style.Tiny,
                        IsBold = true,
                        Wraps = false,
                        IsActive = false,
                    },
                    this.value = new Label(value, Style.Small) { IsBold = true, Wraps = false },
                ],
            }
        );
        bar = Add(new Bar { Height = 5, IsActive = false });
    }

    /// <summary>The value as a text.</summary>
    public Text Value
    {
        get => value.Text;
        set => this.value.Text = value;
    }

    public Colour ValueColour
    {
        set => this.value.Colour = value;
    }

    public Colour BarColour
    {
        set => bar.Colour = value;
    }

    /// <summary>The numeric format, such as "n0", "0.00" or "0'%'".</summary>
    public string Format { get; init; } = "n0";

    /// <summary>Shows a number.</summary>
    /// <param name="number">The value.</param>
    /// <param name="difference">What is gained or lost against something else; null for no comparison.</param>
    /// <param name="max">The value of a full bar; 0 for no bar.</param>
    public void Show(double number, double? difference = null, double max = 0)
    {
        value.Text = number.ToString(Format, CultureInfo.InvariantCulture);
        var by = difference ?? 0;
        change.IsActive = by != 0;
        change.Text = (by > 0 ? "+" : "−") + Math.Abs(by).ToString(Format, CultureInfo.InvariantCulture);
        change.Colour = by > 0 ? Style.Gain : Style.Error;
        (bar.IsActive, bar.Fill) = (max > 0, max > 0 ? (float)(number / max) : 0);
    }
}
