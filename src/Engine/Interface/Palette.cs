namespace GreyBastion.Engine;

/// <summary>Colours with a fixed meaning throughout the game.</summary>
public static class Palette
{
    /// <summary>Rarity 1 to 6: grey, green, blue, violet, gold, red.</summary>
    public static readonly Colour[] Rarity =
    [
        Colour.Hex(0xBCBCBC),
        Colour.Hex(0x00FF0C),
        Colour.Hex(0x3CC3FF),
        Colour.Hex(0xFF32FF),
        Colour.Hex(0xFFDA00),
        Colour.Hex(0xFF0000),
    ];

    /// <summary>Fire, ice and lightning.</summary>
    public static readonly Colour Fire = Colour.Hex(0xFF8A2B),
        Ice = Colour.Hex(0xA8E4FF),
        Lightning = Colour.Hex(0xB070FF);

    /// <summary>The interface colours for accents, prices and gains.</summary>
    public static readonly Colour Accent = Style.Accent,
        Price = Style.Price,
        Gain = Style.Gain;
}
