namespace GreyBastion.Engine;

/// <summary>A dark translucent panel with a thin border. It blocks the pointer.</summary>
public class Panel : Element
{
    /// <summary>A plain panel.</summary>
    public Panel() => IsSolid = true;

    /// <summary>Its colour at the top.</summary>
    public Colour Colour { get; set; } = Style.Glass;

    /// <summary>Its colour at the bottom, for a gradient.</summary>
    public Colour? LowerColour { get; set; }

    /// <summary>The border colour; transparent for none.</summary>
    public Colour Line { get; set; } = Style.Line;

    /// <summary>The width of its border.</summary>
    public float LineWidth { get; set; } = 1;

    /// <summary>The corner radius.</summary>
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
