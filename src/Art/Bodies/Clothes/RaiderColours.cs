namespace GreyBastion.Art;

/// <summary>Builds what marks an armed enemy from every side: a red sash, armbands, loincloth and scarf over blackened clothes.</summary>
internal static class RaiderColours
{
    private static readonly Surface red = Fabric.Cloth(0) with { Albedo = Colour.Hex(0x9A261E), Glow = 0.02f };

    public static void Build(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        var clothes = new ClothingBuilder(sculpture, skeleton, recipe with { IsRaider = false });
        var (fit, isRough) = (clothes.Fit, sculpture.MinStrokeSize > 0);
        fit.Band(clothes.Torso with { MaxRadius = 0.36f * clothes.Scale }, 0.62f, 0.085f, 0.014f, red, new(-55, 0), isRough ? 16 : 24);
        fit.Band(clothes.Torso, clothes.OnTorso(clothes.Waist), 0.05f, 0.012f, Fabric.Leather(0x5A3822), default, isRough ? 12 : 20);
        clothes.Collar(red, 0.07f * clothes.NeckWidth, 0.022f);
        foreach (var side in ClothingBuilder.Sides)
        {
            clothes.Sleeve(side, 0.7f, 0.07f, 0.008f, red);
            fit.HangingCloth(red, clothes.Waist, clothes.Waist - 0.42f * clothes.Scale, (90 - 90 * side, 30), 0.02f, 0.006f, 0.08f, (5, 4));
        }
    }
}
