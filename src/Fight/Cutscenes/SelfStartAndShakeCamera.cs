namespace GreyBastion.Fight;

/// <summary>Starts a long camera shake each time its object is enabled.</summary>
public sealed class SelfStartAndShakeCamera : Behaviour
{
    /// <summary>The strength; 0.1 is a hit.</summary>
    public required float power { get; init; }

    /// <summary>The frequency in changes per second.</summary>
    public float rough { get; init; } = 14;

    /// <summary>Seconds until it is strongest.</summary>
    public float fadeIn { get; init; } = 0.4f;

    /// <summary>Seconds from there to its end.</summary>
    public float fadeOut { get; init; } = 3;

    /// <inheritdoc/>
    protected override void OnEnable() => World.Current.Stage.Shake(power, rough, fadeIn, fadeOut);
}
