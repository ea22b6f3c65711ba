/*
 * Shows the latest kill count, hidden until the first call and then shrinking from 1.9 times its
 * size at each new one.
 */
namespace GreyBastion.Game;

/// <summary>The number of kills, which leaps at each one.</summary>
public sealed class UIKillEffectHandler : Label
{
    private const float Leap = 0.45f;

    public UIKillEffectHandler()
    {
        (TextSize, IsBold, Outline, Colour, Wraps, IsActive) = (64, true, 3, Style.Price, false, false);
    }

    /// <summary>One more.</summary>
    public void PlayEffect(int count)
    {
        Text = $"{count}";
        IsActive = true;
        // Stops both tweens of the previous kill, which would otherwise still write scale and
        // colour.
        Tween.Cancel(this);
        Tween.Value(this, 1.9f, 1, Leap, size => Scale = size).Along(Ease.OutExpo);
        Tween.Value(this, 1, 0, Leap, light => Colour = Style.Price.Mix(Colour.White, light));
    }
}
