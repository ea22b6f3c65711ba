/*
 * Turns the item ids of a recipe into clothing on one tailor, and tells which ids exist. Dress
 * puts on legs, chest, cloak and boss parts in that order, then dyes the layers. Legs and chest
 * replace an unknown id with a plain piece, while an unknown cloak is left out.
 */
namespace GreyBastion.Art;

/// <summary>Dresses a body, by item id.</summary>
public static class Wardrobe
{
    private const int PlainTop = 2,
        PlainLegs = 3;

    /// <summary>Whether there is a piece of that id.</summary>
    public static bool Has(int id) => Headgear.Has(id) || Tops.Has(id) || Legwear.Has(id) || Cloaks.Has(id);

    /// <summary>Whether shoes hide the feet.</summary>
    internal static bool CoversFeet(BodyRecipe recipe) => recipe.Legs != 0;

    internal static void Dress(ClothingBuilder tailor, BodyRecipe recipe)
    {
        // Id 0 means nothing is worn: simple trousers stand in here, and below only women get a
        // band of cloth around the chest.
        if (recipe.Legs == 0)
            tailor.Trousers(Fabric.Cloth(0x3A3E46), 0.004f, 0.3f, 0.002f);
        else
            Legwear.Build(tailor, Legwear.Has(recipe.Legs) ? recipe.Legs : PlainLegs);
        if (recipe.Chest != 0)
            Tops.Build(tailor, Tops.Has(recipe.Chest) ? recipe.Chest : PlainTop);
        else if (recipe.Female)
            tailor.Coat(
                Fabric.Cloth(0x3A3E46),
                0.004f,
                0,
                Humanoid.Spine1,
                keep => tailor.Sculpture.Box(keep, tailor.From(Humanoid.Spine1, 0, 0.02f, 0), new Vector3(0.34f, 0.11f, 0.5f) * tailor.Scale, 0.004f)
            );
        tailor.Finish();
        if (Cloaks.Has(recipe.Cloak))
            Cloaks.Build(tailor, recipe.Cloak);
        recipe.Boss?.Dress(tailor);
        if (tailor.Fit.Dye is not { } dye)
            return;
        // Comes last, so that cloak and boss layers are dyed too. Layer 0 keeps its colour, as do
        // coats with hair grain.
        for (var layer = 1; layer < tailor.Sculpture.Layers.Count; layer++)
            if (tailor.Sculpture.Layers[layer] is var garment && !(garment.IsCoat && tailor.Sculpture.Surfaces[garment.Surface].Grain == Grain.Hair))
                tailor.Sculpture.Tint(dye.Colour, default, tailor.Rest(Humanoid.Neck), tailor.Scale, dye.Strength, -1, 8, layer);
    }
}
