namespace GreyBastion.Art;

/// <summary>When the blows of a boss's attacks come. The first four are the seconds for which each wind-up is held, in sight of the player.</summary>
internal sealed record BossRhythm(float Quick = 0.25f, float Combo = 0.35f, float Heavy = 0.65f, float Charge = 0.45f)
{
    /// <summary>A follow-up that comes at once, before the player has recovered from the last blow.</summary>
    public const float AtOnce = 0.14f;

    /// <summary>A follow-up that comes when the player believes that the attack is over.</summary>
    public const float Late = 1.05f;

    private const float Flowing = 0.48f;

    /// <summary>The seconds between the combo's strikes, from one follow-through to the end of the next wind-up.</summary>
    public float[] Pauses { get; init; } = [];

    /// <summary>Whether the heavy attack is broken off halfway, drawn back and struck late.</summary>
    public bool IsHeavyFeinted { get; init; }

    /// <summary>The pause before a strike of the combo.</summary>
    public float PauseBefore(int strike) => strike <= Pauses.Length ? Pauses[strike - 1] : Flowing;
}
