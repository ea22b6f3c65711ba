namespace GreyBastion.Art;

/// <summary>What tints weapons, armour and enemies.</summary>
public enum Element { None, Fire, Ice, Lightning }

/// <summary>How elements look.</summary>
public static class ElementColours
{
    /// <summary>Its colour; plain white for none.</summary>
    public static Colour Colour(this Element element) => element switch
    {
        Element.Fire => Palette.Fire,
        Element.Ice => Palette.Ice,
        Element.Lightning => Palette.Lightning,
        _ => Engine.Colour.White,
    };

    /// <summary>The same, deep enough to keep its colour when it glows.</summary>
    public static Colour Light(this Element element) => element switch
    {
        Element.Fire => Engine.Colour.Hex(0xFF6A14),
        Element.Ice => Engine.Colour.Hex(0x5CB8F0),
        Element.Lightning => Engine.Colour.Hex(0x8A4CFF),
        _ => Engine.Colour.White,
    };
}
