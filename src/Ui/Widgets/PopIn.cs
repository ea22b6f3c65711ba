namespace GreyBastion.Ui;

/// <summary>Lets the element that it is attached to pop into view after a delay.</summary>
public sealed class PopIn(float delay) : Behaviour
{
    private const float Seconds = 0.25f;

    private float age;

    /// <inheritdoc/>
    protected override void OnCreate() => ((Element)Owner).Opacity = 0;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        age += Clock.Delta;
        var (element, shown) = ((Element)Owner, Ease.OutQuad(Math.Clamp((age - delay) / Seconds, 0, 1)));
        (element.Opacity, element.Scale) = (shown, 1.4f - 0.4f * shown);
        IsEnabled = shown < 1;
    }
}
