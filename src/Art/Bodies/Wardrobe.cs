/*
 * Dresses a body in one fixed outfit by handing the tailor five surfaces, each garment in turn.
 */
namespace GreyBastion.Art;

/// <summary>What people wear, by wardrobe id.</summary>
public static class Wardrobe
{
    internal static void Dress(Tailor tailor, BodyRecipe recipe)
    {
        var trousers = new Surface(Colour.Hex(0x333A47), 0.85f, 0, 0, Grain.Cloth);
        var shirt = new Surface(Colour.Hex(0x6A2A2A), 0.8f, 0, 0, Grain.Cloth);
        // This one surface serves boots, belt and gloves, so changing its colour or grain changes
        // all three together.
        var leather = new Surface(Colour.Hex(0x3A2618), 0.55f, 0, 0, Grain.Leather);
        var dark = new Surface(Colour.Hex(0x1B1A1A), 0.6f, 0, 0, Grain.Leather);
        var steel = new Surface(Colour.Hex(0x9AA0AA), 0.3f, 0.9f, 0, Grain.Steel);
        tailor.Trousers(trousers, 0.009f);
        tailor.Boots(leather, dark, 0.42f);
        tailor.Top(shirt, 0.007f, 0.55f);
        tailor.Belt(leather, steel, 0.03f);
        tailor.Gloves(leather, false);
    }
}
