namespace GreyBastion.Game;

/// <summary>The same shot again and again. Each looks anew where the target is by then.</summary>
/// <param name="Count">How many.</param>
/// <param name="Pause">Seconds between two.</param>
/// <param name="Each">What is fired each time.</param>
public sealed record Salvo(int Count, float Pause, Shot Each) : Shot
{
    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        for (var i = 0; i < Count; i++)
            Tween.Delay(null, i * Pause, () => Each.Fire(launch));
    }
}
