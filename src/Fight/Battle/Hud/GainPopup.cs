namespace GreyBastion.Fight;

/// <summary>A "+N" popup beside a counter. Gains in quick succession are added up.</summary>
public sealed class GainPopup : Label
{
    private const float ShowTime = 1.2f,
        FadeTime = 0.4f,
        Rise = 16;

    private int sum;

    public GainPopup() => (TextSize, IsBold, Outline, Wraps, Opacity, BlocksTouches) = (20, true, 2, false, 0, false);

    /// <summary>Adds a gain.</summary>
    public void Add(int value)
    {
        sum += value;
        Text = $"+{sum:n0}";
        Tween.Cancel(this);
        Tween.Value(this, 0, 1, 0.25f, t => (Opacity, Offset, Scale) = (1, new(0, Rise * t), 1 + 0.25f * (1 - t))).WithEase(Ease.OutQuad);
        Tween.Value(this, 1, 0, FadeTime, opacity => Opacity = opacity).After(ShowTime).Then(() => sum = 0);
    }
}
