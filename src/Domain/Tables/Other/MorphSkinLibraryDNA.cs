namespace GreyBastion.Domain;

/// <summary>The skins: items that replace the whole look of a warrior.</summary>
public static class MorphSkinLibraryDNA
{
    private const int Female = 1;

    /// <summary>The skins by item id.</summary>
    public static IReadOnlyDictionary<int, SkinClass> skin { get; } =
        new Dictionary<int, SkinClass>
        {
            [168001] = new(
                Look(new() { [CharacterDNAType.Lower_Weight] = 0.2f, [CharacterDNAType.Other_Height] = 0.635f }),
                Female,
                new Dictionary<EffectType, int> { [EffectType.ApUp] = 30 }
            ),
            [168004] = new(
                Look(
                    new()
                    {
                        [CharacterDNAType.Legs_Size] = 0.55f,
                        [CharacterDNAType.Lower_Weight] = 0.55f,
                        [CharacterDNAType.Other_Height] = 0.72f,
                    }
                ),
                Female,
                new Dictionary<EffectType, int> { [EffectType.PickCoinUp] = 50 }
            ),
        };

    /// <summary>A default body with the given overrides and the skins' colours.</summary>
    private static Dictionary<CharacterDNAType, float> Look(Dictionary<CharacterDNAType, float> build)
    {
        var look = MorphDataLibrary.NeutralMorph();
        foreach (var (shape, value) in build)
            look[shape] = value;
        look[CharacterDNAType.Hair_Color] = 50;
        look[CharacterDNAType.Skin_Color] = 1;
        return look;
    }
}

/// <summary>A skin: its shape and colours, its race (0 male, else female), and what it adds to its wearer.</summary>
public sealed record SkinClass(
    IReadOnlyDictionary<CharacterDNAType, float> skinDNA,
    int skinGender,
    IReadOnlyDictionary<EffectType, int> addon
);
