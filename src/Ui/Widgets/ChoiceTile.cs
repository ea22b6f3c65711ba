namespace GreyBastion.Ui;

/// <summary>One of several choices, with its children in a centred column. The chosen one is lit.</summary>
public sealed class ChoiceTile : Button, ISelectable
{
    private readonly Func<bool> isChosen;

    /// <summary>An empty tile.</summary>
    public ChoiceTile(Func<bool> isChosen, Action choose)
    {
        (this.isChosen, Clicked, Sound) = (isChosen, choose, Style.TabSound);
        (Grow, Padding, Layout) = (1, 6, Layout.Column(4, Align.Centre));
    }

    /// <inheritdoc/>
    public bool IsSelected => isChosen();

    /// <inheritdoc/>
    protected override bool IsChosen => IsSelected;

    /// <summary>Tiles of one width, in rows that share the height.</summary>
    public static Column InRows(IEnumerable<ChoiceTile> tiles, int columns)
    {
        return new() { Grow = 1, Children = [.. tiles.Chunk(columns).Select(ToRow)] };

        Row ToRow(ChoiceTile[] row) =>
            new() { Grow = 1, Children = [.. row, .. Enumerable.Range(row.Length, columns - row.Length).Select(static _ => new Spacer())] };
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (box, isOn) = (new Box(0, 0, Size.X, Size.Y), IsSelected);
        var colour = isOn ? Style.Raised.Mix(Style.Accent, 0.22f) : Style.Raised * (IsHovered ? 1.3f : 1);
        painter.Fill(box, colour, Colour.Hex(0x0D141E), Style.SmallCorner);
        painter.Border(box, isOn ? Style.Accent : Style.Line, Style.SmallCorner, isOn ? 2 : 1);
    }
}
