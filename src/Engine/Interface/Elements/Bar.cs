namespace GreyBastion.Engine;

/// <summary>A progress bar.</summary>
public class Bar : Element
{
    private const float TrailDelay = 0.45f,
        TrailSpeed = 0.9f;

    private static readonly Colour trailColour = Colour.White.Fade(0.65f);

    private float trail;
    private double lostAt;

    /// <summary>An empty bar of the default height.</summary>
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
            if (trail <= field)
                lostAt = Clock.Now;
            trail = ShowsLoss && IsSeen ? MathF.Max(trail, field) : 0;
            field = value;
            if (trail > value)
                Animate();
        }
    }

    /// <summary>The colour of the filled part.</summary>
    public Colour Colour { get; set; } = Style.Accent;

    /// <summary>Whether a loss that the player sees leaves a pale trail, which catches up after a moment.</summary>
    public bool ShowsLoss { get; init; }

    /// <summary>The colour of the empty part.</summary>
    public Colour BackgroundColour { get; set; } = Colour.White.Fade(0.1f);

    /// <summary>A second value beyond the first, such as what an upgrade would bring.</summary>
    public float Preview { get; set; }

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        if (Clock.Now - lostAt > TrailDelay)
            trail = MathF.Max(Fill, trail - TrailSpeed * Clock.Delta);
        return trail > Fill;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var round = Size.Y / 2;
        painter.Fill(new(0, 0, Size.X, Size.Y), BackgroundColour, null, round);
        if (Preview > Fill)
            Part(Preview, Style.Gain.Fade(0.75f), Style.Gain.Fade(0.55f));
        if (trail > Fill)
            Part(trail, trailColour, trailColour);
        if (Fill > 0)
            Part(Fill, Colour, Colour * 0.78f);

        void Part(float part, Colour upper, Colour lower) =>
            painter.Fill(new(0, 0, MathF.Max(Size.Y, Size.X * MathF.Min(1, part)), Size.Y), upper, lower, round);
    }
}
