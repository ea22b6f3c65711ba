namespace GreyBastion.Art;

/// <summary>The materials by which a wearable shows its rarity and element.</summary>
internal readonly record struct Trim(int Rarity, Elemental Element)
{
    /// <summary>Buckles, studs and edges: rust, iron, blued steel, dark steel, gold.</summary>
    public Surface Metal =>
        Rarity switch
        {
            <= 1 => Fabric.Steel(0x7A6654, 0.75f),
            2 => Fabric.Steel(0x8A8E94, 0.45f),
            3 => Fabric.Steel(0x7F93AA, 0.32f),
            4 => Fabric.Steel(0x5C5670, 0.3f),
            5 => Fabric.Steel(0xB8904C, 0.3f),
            _ => Fabric.Steel(0xB02028, 0.26f),
        };

    /// <summary>Large plates.</summary>
    public Surface Plate =>
        Rarity switch
        {
            <= 2 => Fabric.Steel(0x767A80, 0.55f),
            3 => Fabric.Steel(0x8794A4, 0.36f),
            4 => Fabric.Steel(0x6C7080, 0.32f),
            5 => Fabric.Steel(0xA4A8B0, 0.28f),
            _ => Fabric.Steel(0x2C2A32, 0.24f),
        };

    /// <summary>Its element's colour, else that of its rarity.</summary>
    public Colour Colour => Element == Elemental.None ? Palette.Rarity[Rarity - 1].Mix(Colour.White, 0.15f) : Element.Light();

    /// <summary>Sewn-on stripes, in a muted tone of its colour.</summary>
    public Surface Braid => Fabric.Cloth(0x5E5A54) with { Albedo = Colour.Mix(Colour.Hex(0x3A3836), 0.62f) * 0.7f };

    /// <summary>Glowing lines: always for elemental items, otherwise only from rarity 4.</summary>
    public Surface Light =>
        Element == Elemental.None && Rarity < 4 ? Metal : Fabric.Light(Colour * 0.9f, Element == Elemental.None ? 0.4f : 0.35f + Rarity * 0.13f);
}
