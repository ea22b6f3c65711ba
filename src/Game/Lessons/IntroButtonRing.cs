namespace GreyBastion.Game;

/// <summary>A pulsing ring round a new button. It goes once the button is pressed, or after a while.</summary>
public sealed class IntroButtonRing : Element
{
    private const float FadeTime = 0.5f,
        ShownTime = 12,
        RippleTime = 1.1f,
        RippleWidth = 12;

    private readonly double startedAt = Clock.Now;
    private double endsAt = Clock.Now + ShownTime;

    private IntroButtonRing() => (Left, Top, Right, Bottom, BlocksTouches) = (-3, -3, -3, -3, false);

    /// <summary>Fades a ring in.</summary>
    public static IntroButtonRing Show(Button button) => button.Add(new IntroButtonRing());

    /// <summary>Fades it out.</summary>
    public void Fade() => endsAt = Math.Min(endsAt, Clock.Now + FadeTime);

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        if (Container is Button { IsDown: true })
            Fade();
        Opacity = (float)Math.Clamp(Math.Min(Clock.Now - startedAt, endsAt - Clock.Now) / FadeTime, 0, 1);
        if (Clock.Now >= endsAt)
            Destroy();
        return !IsDestroyed;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var ripple = (float)((Clock.Now - startedAt) % RippleTime / RippleTime);
        painter.Border(new(0, 0, Size.X, Size.Y), Style.Price, Style.Corner, 2);
        var grown = RippleWidth * ripple;
        painter.Border(new(-grown, -grown, Size.X + 2 * grown, Size.Y + 2 * grown), Style.Price.Fade(1 - ripple), Style.Corner + grown, 2);
    }
}
