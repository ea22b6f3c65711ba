namespace GreyBastion.Fight;

/// <summary>A pooled text in the world that pops, rises and fades.</summary>
internal sealed class WorldPopupText : Behaviour
{
    private const float PopTime = 0.6f,
        FadeTime = 0.22f;

    private FloatingText text = null!;
    private Colour colour;
    private float age,
        seconds,
        size,
        punch,
        rise;

    /// <summary>Shows a text.</summary>
    /// <param name="fontSize">Its font size on the canvas.</param>
    /// <param name="popScale">How large it grows for a moment.</param>
    /// <param name="height">How far it rises, on the canvas.</param>
    /// <param name="time">Seconds until it is gone.</param>
    /// <param name="delay">Seconds before it begins.</param>
    /// <param name="offsetX">How far to the right it appears, on the canvas.</param>
    public void Show(
        string words,
        Colour tint,
        Vector3 position,
        float fontSize,
        float popScale,
        float height,
        float time,
        float delay = 0,
        float offsetX = 0
    )
    {
        text ??= Get<FloatingText>()!;
        Owner.Position = position;
        (text.Text, text.OffsetRight, colour) = (words, offsetX, tint);
        age = -delay;
        seconds = time;
        size = fontSize;
        punch = popScale;
        rise = height;
        Owner.IsActive = true;
        Animate();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        age += Clock.Delta;
        if (age >= seconds)
            Owner.IsActive = false;
        else
            Animate();
    }

    private void Animate()
    {
        var progress = Math.Clamp(age / seconds, 0, 1);
        text.Size = size * (1 + (punch - 1) * 0.5f * Ease.Punch(MathF.Min(1, age / PopTime)));
        text.OffsetUp = rise * Ease.OutQuad(progress);
        text.Colour = colour.Fade(age < 0 ? 0 : MathF.Min(1, (seconds - age) / FadeTime));
    }
}
