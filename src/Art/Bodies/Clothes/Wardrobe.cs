namespace GreyBastion.Art;

/// <summary>What people wear, by wardrobe id.</summary>
public static class Wardrobe
{
    /// <summary>Whether shoes hide the feet.</summary>
    internal static bool CoversFeet(BodyRecipe recipe) => recipe.Legs != 0;

    internal static void Dress(Tailor tailor, BodyRecipe recipe)
    {
        tailor.BootTop = 0.42f;
        tailor.Trousers(Fabric.Cloth(0x333A47), 0.009f);
        Footwear.Boots(tailor, Fabric.Leather(0x3A2618), Fabric.Rubber(0x1B1A1A), 0.42f);
        tailor.Top(Fabric.Cloth(0x6A2A2A), 0.007f, 0.55f, hem: Fabric.Cloth(0x4A1C1C));
        tailor.Belt(Fabric.Leather(0x3A2618), Fabric.Steel());
        tailor.Gloves(Fabric.Leather(0x2A1E16), false);
    }
}
