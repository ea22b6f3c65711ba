namespace GreyBastion.Art;

/// <summary>Builds what marks an armed enemy from every side: a red sash, cuffs, loincloth and scarf over blackened clothes.</summary>
internal static class RaiderColours
{
    private static readonly Surface red = Fabric.Cloth(0) with { Albedo = Colour.Hex(0x9A261E), Glow = 0.02f };

    public static void Build(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe, bool hasSkirt)
    {
        var clothes = new ClothingBuilder(sculpture, skeleton, recipe with { IsRaider = false });
        var (fit, isRough) = (clothes.Fit, sculpture.MinStrokeSize > 0);
        fit.Band(clothes.Torso with { MaxRadius = 0.36f * clothes.Scale }, 0.62f, 0.1f, 0.023f, red, new(-55, 0), isRough ? 20 : 36, !isRough);
        // A scarf, wound around twice.
        clothes.Collar(red, 0.068f * clothes.NeckWidth, 0.025f);
        clothes.Collar(red.Tone(0.86f), 0.084f * clothes.NeckWidth, 0.022f);
        foreach (var side in ClothingBuilder.Sides)
        {
            fit.Band(fit.Limb(ClothingBuilder.On(side, Humanoid.RightForeArm), side, 0.1f), 0.7f, 0.1f, 0.012f, red, new(6, 0), isRough ? 10 : 16, !isRough);
            // Over a coat, it hangs from farther out.
            fit.HangingCloth(
                red,
                clothes.Waist - 0.014f * clothes.Scale,
                clothes.Waist - 0.42f * clothes.Scale,
                (90 - 90 * side, 32),
                hasSkirt ? 0.075f : 0.02f,
                hasSkirt ? 0.006f : 0.01f,
                0.012f,
                isRough ? (7, 4) : (13, 6),
                0.3f,
                0.02f
            );
        }
        clothes.HasSkirt = hasSkirt;
        clothes.Belt(Fabric.Leather(0x5A3822), Fabric.Steel(), 0, 0.046f, 0.016f);
    }
}
