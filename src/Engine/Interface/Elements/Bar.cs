namespace GreyBastion.Engine;

/// <summary>Shows how much of something there is. What was just lost stays pale for a moment and then follows.</summary>
public class Bar : Element
{
    private const float Wait = 0.45f, Speed = 0.9f;

    private float late = -1;
    private double lostAt;

    /// <summary>An empty bar of the usual height.</summary>
    public Bar() => Height = 8;

    /// <summary>From 0 to 1.</summary>
    public float Fill
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == field)
                return;
            if (late < 0 || late <= field)
                (late, lostAt) = (field, Clock.Now);
            late = MathF.Max(late, value);
            field = value;
            Animate();
        }
    }

    /// <summary>The colour of what is there.</summary>
    public Colour Colour { get; set; } = Style.Accent;

    /// <summary>The colour of what was just lost.</summary>
    public Colour LostColour { get; set; } = Colour.White.Fade(0.65f);

    /// <summary>The colour of what is missing.</summary>
    public Colour GroundColour { get; set; } = Colour.White.Fade(0.1f);

    /// <summary>A second value beyond the first, such as what an upgrade would bring.</summary>
    public float Preview { get; set; }

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        if (Clock.Now - lostAt > Wait)
            late = MathF.Max(Fill, late - Speed * Clock.Delta);
        return late > Fill;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var round = Size.Y / 2;
        painter.Fill(new(0, 0, Size.X, Size.Y), GroundColour, null, round);
        if (Preview > Fill)
            Part(Preview, Style.Gain.Fade(0.75f), Style.Gain.Fade(0.55f));
        if (late > Fill)
            Part(late, LostColour, LostColour);
        if (Fill > 0)
            Part(Fill, Colour, Colour * 0.78f);

        void Part(float part, Colour upper, Colour lower) => painter.Fill(new(0, 0, MathF.Max(Size.Y, Size.X * MathF.Min(1, part)), Size.Y), upper, lower, round);
    }
}
