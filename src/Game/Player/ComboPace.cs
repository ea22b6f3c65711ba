namespace GreyBastion.Game;

/// <summary>How a weapon flows from blow to blow.</summary>
/// <param name="IntoFirst">The part of what he did before in which the first blow melts in.</param>
/// <param name="Between">The same from one blow to the next.</param>
/// <param name="PauseAfterThird">Seconds of rest after a combo of three.</param>
/// <param name="PauseAfterFourth">Seconds of rest after a combo of four.</param>
/// <param name="IntoRoll">The part of a blow in which a roll melts in.</param>
public readonly record struct ComboPace(float IntoFirst, float Between, float PauseAfterThird, float PauseAfterFourth, float IntoRoll)
{
    private static readonly ComboPace light = new(0.15f, 0.1f, 0.4f, 0.4f, 0.1f), heavy = new(0.3f, 0.1f, 0.7f, 0.7f, 0.2f);

    /// <summary>The pace of a kind of weapon.</summary>
    public static ComboPace Of(WeaponType weapon) => weapon switch
    {
        WeaponType.Punch => light with { IntoFirst = 0.1f },
        WeaponType.SingleHandAxe => light with { IntoFirst = 0.25f },
        WeaponType.TwoHandSword or WeaponType.TwoHandAxe => heavy,
        WeaponType.TwoHandHammer => heavy with { IntoFirst = 0.4f },
        WeaponType.HeavyToolWeapon => heavy with { IntoFirst = 0.4f, Between = 0.2f },
        _ => light,
    };
}
