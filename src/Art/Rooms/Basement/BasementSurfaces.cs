namespace GreyBastion.Art;

/// <summary>The materials that the basement's stalls and fixtures share.</summary>
internal static class BasementSurfaces
{
    public static readonly Surface Wood = new(Colour.Hex(0x7A5434), 0.75f),
        DarkWood = new(Colour.Hex(0x3C2C20), 0.8f),
        Steel = new(Colour.Hex(0x565C60), 0.45f, 0.7f),
        Iron = new(Colour.Hex(0x24272C), 0.55f, 0.5f),
        Brass = new(Colour.Hex(0xC89A42), 0.35f, 0.9f),
        Canvas = new(Colour.Hex(0xC8B890), 0.9f),
        Hazard = new(Colour.Hex(0xC8962A), 0.7f);
}
