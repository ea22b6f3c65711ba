namespace GreyBastion.Art;

/// <summary>A colour that is mixed into everything a body wears.</summary>
internal sealed record Dye(Colour Colour, float Strength)
{
    /// <summary>The dirt on zombies' clothes.</summary>
    public static readonly Dye Filth = new(Decay.Filth.Albedo, Decay.Filthiness);

    /// <summary>The soot-black of raiders.</summary>
    public static readonly Dye Raider = new(Colour.Hex(0x342A24), 0.74f);

    /// <summary>The red-black of hard-mode bosses.</summary>
    public static readonly Dye Corrupted = new(Colour.Hex(0x2A1216), 0.68f);

    /// <summary>The colour of every light on a hard-mode boss.</summary>
    public static readonly Colour CorruptedGlow = Colour.Hex(0xFF2418);

    /// <summary>The dye of a body's clothes; null if they keep their own colours.</summary>
    public static Dye? Of(BodyRecipe recipe) =>
        recipe.Dye
        ?? (
            recipe.IsRaider ? Raider
            : recipe.Decay != null ? Filth
            : null
        );

    /// <summary>A colour after dyeing.</summary>
    public Colour Apply(Colour colour) => colour.Mix(Colour, Strength);

    /// <summary>The parts of an eye that are the same for all the living.</summary>
    public static readonly Colour EyeWhite = Colour.Hex(0xB2AAA1),
        EyeCorner = Colour.Hex(0xB4ABA2).Times(new(0.88f, 0.79f, 0.76f)),
        Pupil = Colour.Hex(0x060606),
        Glint = Colour.Hex(0xFFFFF2);
}
