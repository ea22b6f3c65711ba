namespace GreyBastion.Engine;

/// <summary>A sheet of dark glass with a thin light border. Touches don't go through it.</summary>
public class Panel : Element
{
    /// <summary>A plain panel.</summary>
    public Panel() => IsSolid = true;

    /// <summary>Its colour at the top.</summary>
    public Colour Colour { get; set; } = Style.Glass;

    /// <summary>Its colour at the bottom, when it is another one.</summary>
    public Colour? LowerColour { get; set; }

    /// <summary>The colour of its border; see-through for none.</summary>
    public Colour Line { get; set; } = Style.Line;

    /// <summary>The width of its border.</summary>
    public float LineWidth { get; set; } = 1;

    /// <summary>How round its corners are.</summary>
    public float Corner { get; set; } = Style.Corner;

    /// <summary>How far its shadow reaches; 0 for none.</summary>
    public float Shadow { get; set; }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        if (Shadow > 0)
            painter.Shadow(box with { Top = Shadow / 4 }, Colour.Black.Fade(0.55f), Corner, Shadow);
        if (Colour.A > 0)
            painter.Fill(box, Colour, LowerColour, Corner);
        if (Line.A > 0)
            painter.Border(box, Line, Corner, LineWidth);
    }
}
