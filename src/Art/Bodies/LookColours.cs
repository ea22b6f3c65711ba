namespace GreyBastion.Art;

/// <summary>The colours offered in character creation, indexed as in a saved look.</summary>
public static class LookColours
{
    // Each family from its darkest to its lightest tone.
    private static readonly (int Dark, int Light)[] families =
    [
        (0x17120F, 0xB9B4AC),
        (0x1C1A1F, 0xE9E6E0),
        (0x26140C, 0xC98A55),
        (0x20130D, 0x846750),
        (0x3A2312, 0xE8C48A),
        (0x4A1A0B, 0xF08A48),
        (0x3C0A10, 0xF06A78),
        (0x2A0F35, 0xD69AF0),
        (0x0D1C3C, 0x8AC4F4),
        (0x082C28, 0x8AE8CC),
        (0x1C2C0C, 0xC6E084),
    ];

    /// <summary>
    /// 143 colours for hair, eyes, brows, mouth and beard: 11 families of 13 tones, dark to light; the fourth and fifth hold the browns.
    /// For eyes, brows, mouth and beard the first stands for the natural colour.
    /// </summary>
    public static IReadOnlyList<Colour> Hair { get; } = [.. Enumerable.Range(0, 143).Select(HairTone)];

    /// <summary>97 skins: eight undertones from fair to deep, and one last that is ashen.</summary>
    public static IReadOnlyList<Colour> Skin { get; } = [.. Enumerable.Range(0, 97).Select(SkinTone)];

    private static Colour HairTone(int place)
    {
        var (dark, light) = families[place / 13];
        var t = place % 13 / 12f;
        return Colour.Hex(dark).Mix(Colour.Hex(light), t * t * 0.6f + t * 0.4f);
    }

    private static Colour SkinTone(int place)
    {
        if (place == 96)
            return Colour.Hex(0x9A9C98);
        var depth = place / 8 / 11f;
        var under = place % 8 / 7f;
        var fair = Colour.Hex(0xCFA18B).Mix(Colour.Hex(0xCBA587), under);
        var middle = Colour.Hex(0xA4725A).Mix(Colour.Hex(0x9A7456), under);
        var deep = Colour.Hex(0x4E382C).Mix(Colour.Hex(0x423228), under);
        return depth < 0.5f ? fair.Mix(middle, depth * 2) : middle.Mix(deep, depth * 2 - 1);
    }
}
