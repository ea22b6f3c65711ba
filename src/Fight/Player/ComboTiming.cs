namespace GreyBastion.Fight;

/// <summary>A weapon's combo timing.</summary>
/// <param name="IntoFirst">The cross-fade into the first attack, as a fraction of the previous clip.</param>
/// <param name="Between">The cross-fade from one attack to the next.</param>
/// <param name="PauseAfterThird">Seconds of rest after a combo of three.</param>
/// <param name="PauseAfterFourth">Seconds of rest after a combo of four.</param>
/// <param name="IntoRoll">The cross-fade from an attack into a roll.</param>
public readonly record struct ComboTiming(float IntoFirst, float Between, float PauseAfterThird, float PauseAfterFourth, float IntoRoll)
{
    private static readonly ComboTiming light = new(0.15f, 0.1f, 0.4f, 0.4f, 0.1f),
        heavy = new(0.3f, 0.1f, 0.7f, 0.7f, 0.2f);

    /// <summary>The timing of a weapon type.</summary>
    public static ComboTiming Of(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Punch => light with { IntoFirst = 0.1f },
            WeaponType.SingleHandAxe => light with { IntoFirst = 0.25f },
            WeaponType.TwoHandSword or WeaponType.TwoHandAxe => heavy,
            WeaponType.TwoHandHammer => heavy with { IntoFirst = 0.4f },
            WeaponType.HeavyToolWeapon => heavy with { IntoFirst = 0.4f, Between = 0.2f },
            _ => light,
        };
}
