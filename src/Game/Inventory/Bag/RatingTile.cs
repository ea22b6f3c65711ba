namespace GreyBastion.Game;

/// <summary>One of the warrior's totals. It counts to a new value under the change, and a click explains it.</summary>
public sealed class RatingTile : Button
{
    private readonly Rating rating;
    private readonly CountingLabel total = new()
    {
        TextSize = 20,
        IsBold = true,
        Wraps = false,
    };
    private readonly Label change = new Heading(size: 17)
    {
        Right = 10,
        Top = 6,
        Outline = 1,
        Wraps = false,
        Opacity = 0,
    };
    private int? shown;

    /// <summary>A tile that shares its row equally.</summary>
    public RatingTile(Rating rating)
    {
        this.rating = rating;
        Grow = 1;
        Height = 58;
        Padding = new(14, 0);
        Layout = Layout.Row(12, Align.Start, Align.Centre);
        Clicked = () => new QP_AbilityDesc(rating).Open();
        AddRange([
            new Image(rating.Icon, rating.Colour, 24),
            new Column(0) { Children = [new Note(rating.Name, Style.Tiny), total] },
            change,
        ]);
    }

    /// <summary>Shows the total of a stat sheet.</summary>
    public void Show(WarriorInfo sheet)
    {
        var value = Rounding.Nearest(rating.Read(sheet));
        if (shown is not { } old)
            total.Value = value;
        else if (value != old)
        {
            total.CountTo(value);
            (change.Text, change.Colour) = ($"{value - old:+#,0;-#,0}", value > old ? Style.Gain : Style.Error);
            Tween.Cancel(change);
            Tween.Value(change, 0, 1, 1.6f, Float);
        }
        shown = value;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Fill(box, Style.Glass, null, Style.Corner);
        painter.Border(box, IsHovered ? rating.Colour : Style.Line, Style.Corner);
    }

    private void Float(float part)
    {
        var left = Math.Min(1, (1 - part) / 0.3f);
        (change.Opacity, change.Offset, total.Colour) = (left, new(0, 30 * Ease.OutQuad(part)), Style.TextColour.Mix(change.Colour, left));
    }
}
