using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The bodies of the skins that change a warrior's whole appearance.</summary>
public static class SkinFigures
{
    private const int RuthlessWarrior = 168002,
        Butcher = 2400601;

    /// <summary>Skins of the skin table bring their gender and build; of the others, one has a model and the rest use the Butcher's.</summary>
    public static Figure Of(int skin) =>
        MorphSkinLibraryDNA.skin.TryGetValue(skin, out var body)
            ? Figures.Enemy(
                skin,
                body.skinGender != 0,
                ShapeValues.From(body.skinDNA.Select(static entry => KeyValuePair.Create((int)entry.Key, entry.Value)))
            )
            : Figures.Enemy(skin == RuthlessWarrior ? skin : Butcher);
}
