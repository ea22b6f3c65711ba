namespace GreyBastion.Art;

/// <summary>Materials for clothes and armour.</summary>
internal static class Fabric
{
    /// <summary>How much of its colour old cloth has lost.</summary>
    private const float Faded = 0.36f;

    public static Surface Cloth(int colour) => new(Fade(Colour.Hex(colour)), 0.88f, 0, 0, Grain.Cloth);

    /// <summary>Cloth woven in checks: the shaders know it by its little metal.</summary>
    public static Surface Checked(int colour) => Cloth(colour) with { Metal = 0.25f };

    public static Surface Leather(int colour, float rough = 0.66f) => new(Fade(Colour.Hex(colour)), rough, 0, 0, Grain.Leather);

    public static Surface Steel(int colour = 0x9AA0AA, float rough = 0.34f) => new(Colour.Hex(colour) * 0.86f, rough, 0.92f, 0, Grain.Steel);

    /// <summary>Painted metal or hard plastic.</summary>
    public static Surface Paint(int colour, float rough = 0.42f) => new(Fade(Colour.Hex(colour)) * 0.85f, rough, 0.1f, 0, Grain.Steel);

    public static Surface Rubber(int colour) => new(Fade(Colour.Hex(colour)) * 0.92f, 0.5f);

    /// <summary>Waterproof cloth: it shines a little, and falls in folds as rubber doesn't.</summary>
    public static Surface Oilskin(int colour) => new(Fade(Colour.Hex(colour)) * 0.92f, 0.62f, 0, 0, Grain.Cloth);

    public static Surface Glass(int colour) => new(Colour.Hex(colour), 0.06f, 0.35f);

    public static Surface Light(Colour colour, float strength = 1) => new(colour, 0.3f, 0, strength);

    private static Colour Fade(Colour colour)
    {
        var grey = colour.R * 0.3f + colour.G * 0.59f + colour.B * 0.11f;
        // Nothing worn is pure white.
        return colour.Mix(new(grey, grey, grey), Faded) * (1 - 0.14f * grey * grey);
    }

    /// <summary>The same material, darker or brighter.</summary>
    public static Surface Tone(this Surface surface, float by) => surface with { Albedo = surface.Albedo * by };
}
