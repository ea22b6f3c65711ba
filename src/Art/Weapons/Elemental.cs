namespace GreyBastion.Art;

/// <summary>The element that tints a weapon, armour or enemy.</summary>
public enum Elemental
{
    None,
    Fire,
    Ice,
    Lightning,
}

/// <summary>The colours of elements.</summary>
public static class ElementalColours
{
    /// <summary>Its colour; plain white for none.</summary>
    public static Colour Colour(this Elemental element) =>
        element switch
        {
            Elemental.Fire => Palette.Fire,
            Elemental.Ice => Palette.Ice,
            Elemental.Lightning => Palette.Lightning,
            _ => Engine.Colour.White,
        };

    /// <summary>The same, deep enough to keep its colour when it glows.</summary>
    public static Colour Light(this Elemental element) =>
        element switch
        {
            Elemental.Fire => Engine.Colour.Hex(0xFF6A14),
            Elemental.Ice => Engine.Colour.Hex(0x5CB8F0),
            Elemental.Lightning => Engine.Colour.Hex(0x8A4CFF),
            _ => Engine.Colour.White,
        };
}
