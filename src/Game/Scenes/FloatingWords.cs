namespace GreyBastion.Game;

/// <summary>Words of the pool that leap up, rise and fade. They wait, inactive, to be used again.</summary>
internal sealed class FloatingWords : Behaviour
{
    private const float Leap = 0.6f, Fading = 0.22f;

    private FloatingText text = null!;
    private Colour colour;
    private float age, seconds, size, punch, rise;

    /// <summary>Shows something.</summary>
    /// <param name="letters">The size of its letters on the canvas.</param>
    /// <param name="leap">How large it grows for a moment.</param>
    /// <param name="height">How far it rises, on the canvas.</param>
    /// <param name="time">Seconds until it is gone.</param>
    /// <param name="delay">Seconds before it begins.</param>
    /// <param name="aside">How far to the right it appears, on the canvas.</param>
    public void Show(string words, Colour tint, Vector3 position, float letters, float leap, float height, float time, float delay = 0, float aside = 0)
    {
        text ??= Get<FloatingText>()!;
        Owner.Position = position;
        (text.Text, text.Aside, colour) = (words, aside, tint);
        (age, seconds, size, punch, rise) = (-delay, time, letters, leap, height);
        Owner.IsActive = true;
        Place();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        age += Clock.Delta;
        if (age >= seconds)
            Owner.IsActive = false;
        else
            Place();
    }

    private void Place()
    {
        var part = Math.Clamp(age / seconds, 0, 1);
        text.Size = size * (1 + (punch - 1) * 0.5f * Ease.Punch(MathF.Min(1, age / Leap)));
        text.Lift = rise * Ease.OutQuad(part);
        text.Colour = colour.Fade(age < 0 ? 0 : MathF.Min(1, (seconds - age) / Fading));
    }
}
