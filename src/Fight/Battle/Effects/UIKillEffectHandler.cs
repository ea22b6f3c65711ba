namespace GreyBastion.Fight;

/// <summary>The kill counter, which pops at each kill.</summary>
public sealed class UIKillEffectHandler : Label
{
    private const float PopTime = 0.45f;

    public UIKillEffectHandler()
    {
        TextSize = 52;
        IsBold = true;
        Outline = 3;
        Colour = Style.Price;
        Wraps = false;
        IsActive = false;
    }

    /// <summary>Shows a new count.</summary>
    public void PlayEffect(int count)
    {
        Text = $"{count}";
        IsActive = true;
        Tween.Cancel(this);
        Tween.Value(this, 1.9f, 1, PopTime, size => Scale = size).WithEase(Ease.OutExpo);
        Tween.Value(this, 1, 0, PopTime, light => Colour = Style.Price.Mix(Colour.White, light));
    }
}
