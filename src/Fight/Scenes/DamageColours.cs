namespace GreyBastion.Fight;

/// <summary>The colours of floating damage numbers.</summary>
internal static class DamageColours
{
    /// <summary>The colour of what a guard took off a blow.</summary>
    public static readonly Colour Defended = Colour.Hex(0x8FB4D9);

    private static readonly Colour red = new(1, 0, 0),
        grey = new(0.5f, 0.5f, 0.5f),
        missed = Colour.Hex(0xB9C2CC),
        poison = Colour.Hex(0x8BE04E),
        blueFire = Colour.Hex(0x5AA0FF);

    /// <summary>The colour for a type of damage. Damage to the player is red unless it is elemental.</summary>
    public static Colour DamageColor(DamageType type, bool isTakenByPlayer) =>
        type switch
        {
            DamageType.Burning or DamageType.Element_Fire => Palette.Fire,
            DamageType.Frostbite or DamageType.Element_Ice => Palette.Ice,
            DamageType.Electrified or DamageType.Element_Light => Palette.Lightning,
            DamageType.Poisoned => poison,
            DamageType.Burning_Blue => blueFire,
            DamageType.Block => grey,
            DamageType.Bleeding => red,
            _ when isTakenByPlayer => red,
            DamageType.Miss => missed,
            DamageType.Critical => Palette.Price,
            DamageType.Skill => Palette.Accent,
            DamageType.Defense => Defended,
            _ => Colour.White,
        };
}
