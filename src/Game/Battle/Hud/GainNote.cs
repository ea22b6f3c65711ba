namespace GreyBastion.Game;

/// <summary>How much was just won, beside what it went to. What comes in quickly is added up.</summary>
public sealed class GainNote : Label
{
    private const float Time = 1.2f, Leaving = 0.4f, Rise = 16;

    private int sum;

    public GainNote() => (TextSize, IsBold, Outline, Wraps, Opacity, BlocksTouches) = (20, true, 2, false, 0, false);

    /// <summary>So much more was won.</summary>
    public void Add(int value)
    {
        sum += value;
        Text = $"+{sum:n0}";
        Tween.Cancel(this);
        Tween.Value(this, 0, 1, 0.25f, t => (Opacity, Offset, Scale) = (1, new(0, Rise * t), 1 + 0.25f * (1 - t))).Along(Ease.OutQuad);
        Tween.Value(this, 1, 0, Leaving, opacity => Opacity = opacity).After(Time).Then(() => sum = 0);
    }
}
