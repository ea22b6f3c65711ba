namespace GreyBastion.Art;

/// <summary>Describes a human body and its clothes as plain data. Equal recipes share one <see cref="Figure"/>.</summary>
public sealed record BodyRecipe
{
    /// <summary>Whether the body is female.</summary>
    public bool Female { get; init; }

    /// <summary>Proportions and face.</summary>
    public ShapeValues Shape { get; init; } = ShapeValues.Neutral;

    /// <summary>Hair style 101 to 106; 0 is bald.</summary>
    public int Hair { get; init; } = 101;

    /// <summary>Head 201 to 206: the face before any slider moves.</summary>
    public int Head { get; init; } = 201;

    /// <summary>Worn pieces by wardrobe id; 0 wears none. Chest 2 and legs 3 are the plain clothes.</summary>
    public int Helmet { get; init; }

    /// <inheritdoc cref="Helmet"/>
    public int Chest { get; init; } = 2;

    /// <inheritdoc cref="Helmet"/>
    public int Legs { get; init; } = 3;

    /// <inheritdoc cref="Helmet"/>
    public int Cloak { get; init; }

    /// <summary>Colours of the body; <see cref="LookColours"/> has those that players choose from.</summary>
    public Colour Skin { get; init; } = LookColours.Skin[1];

    /// <inheritdoc cref="Skin"/>
    public Colour HairColour { get; init; } = LookColours.Hair[50];

    /// <summary>A chosen colour; null uses the natural one for the skin and hair.</summary>
    public Colour? Eyes { get; init; }

    /// <inheritdoc cref="Eyes"/>
    public Colour? Brows { get; init; }

    /// <inheritdoc cref="Eyes"/>
    public Colour? Mouth { get; init; }

    /// <inheritdoc cref="Eyes"/>
    public Colour? Beard { get; init; }

    /// <summary>Whether it wears the colours of the tower's raiders, which no player can wear.</summary>
    public bool IsRaider { get; init; }

    /// <summary>A colour over all of its clothes.</summary>
    internal Dye? Dye { get; init; }

    /// <summary>The boss whose own clothes and parts it wears.</summary>
    internal BossDesign? Boss { get; init; }

    /// <summary>Zombie wounds and rot; null for the living.</summary>
    internal Decay? Decay { get; init; }

    /// <summary>Scale relative to a normal person.</summary>
    internal float Size { get; init; } = 1;

    /// <summary>Length of the neck; 1 is average.</summary>
    internal float Neck { get; init; } = 1;

    /// <summary>How far the upper lids hang while awake, in degrees.</summary>
    internal float Lids { get; init; }

    /// <summary>Accessories that make an enemy recognisable at a distance.</summary>
    internal Accessories Accessories { get; init; }

    /// <summary>The glow colour of the accessories.</summary>
    internal Colour GlowColour { get; init; }

    /// <summary>The recipe of a saved look: shape values under keys 1 to 46, colour table indices under 47 to 52.</summary>
    public static BodyRecipe FromLook(bool female, IReadOnlyDictionary<int, float> look)
    {
        return new()
        {
            Female = female,
            Shape = ShapeValues.From(look),
            HairColour = Pick(LookColours.Hair, 47, 46),
            Skin = Pick(LookColours.Skin, 48, 9),
            Eyes = Changed(49),
            Brows = Changed(50),
            Mouth = Changed(51),
            Beard = Changed(52),
        };

        Colour? Changed(int key) => look.GetValueOrDefault(key) < 1 ? null : Pick(LookColours.Hair, key, 0);

        Colour Pick(IReadOnlyList<Colour> table, int key, int fallback) => table[Math.Clamp((int)look.GetValueOrDefault(key, fallback), 0, table.Count - 1)];
    }
}
