namespace GreyBastion.Fight;

/// <summary>Repeats a shot, aiming again each time.</summary>
/// <param name="Count">The number of shots.</param>
/// <param name="Pause">Seconds between two.</param>
/// <param name="Each">The shot to repeat.</param>
public sealed record SalvoShot(int Count, float Pause, Shot Each) : Shot
{
    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        for (var i = 0; i < Count; i++)
            Tween.Delay(context.Sender.Owner, i * Pause, () => Each.Fire(context));
    }
}
