namespace GreyBastion.Art;

/// <summary>What a suit of armour is made of, and how it is cut.</summary>
/// <param name="Plate">Its large plates.</param>
/// <param name="Rim">Rolled edges, rivets and buckles.</param>
/// <param name="Cloth">The padded clothes under it.</param>
internal sealed record Harness(Surface Plate, Surface Rim, Surface Cloth)
{
    private static readonly Surface brass = Fabric.Steel(0xB8904C, 0.32f);

    /// <summary>Plastic plates of the riot police.</summary>
    public static readonly Harness Riot = new(Fabric.Paint(0x34373D, 0.5f), Fabric.Paint(0x5E6269, 0.55f), Fabric.Cloth(0x5C584A))
    {
        Strap = Fabric.Leather(0x232326, 0.6f),
        IsModern = true,
    };

    /// <summary>The tower guard's bright steel.</summary>
    public static readonly Harness Bastion = new(Fabric.Steel(0xA6A49E, 0.4f), brass, Fabric.Cloth(0x353A44))
    {
        IsFull = true,
        HasStrips = true,
        Tabard = Fabric.Cloth(0x3A4658),
    };

    /// <summary>Rubber plates with copper edges, against lightning.</summary>
    public static readonly Harness Insulated = new(Fabric.Rubber(0x464250), Fabric.Steel(0xA87050, 0.4f), Fabric.Cloth(0x2E2C34))
    {
        Strap = Fabric.Leather(0x2A2422, 0.6f),
        Light = Fabric.Light(Elemental.Lightning.Light() * 0.9f, 0.7f),
        IsModern = true,
    };

    /// <summary>White lacquer over blue wool.</summary>
    public static readonly Harness Frostguard = new(Fabric.Paint(0xC4CCD2, 0.38f), Fabric.Steel(0x76879A, 0.36f), Fabric.Cloth(0x36424E))
    {
        Light = Fabric.Light(Elemental.Ice.Light() * 0.9f, 0.6f),
    };

    /// <summary>Pale steel for the highest floors' cold.</summary>
    public static readonly Harness WinterWarden = new(Fabric.Steel(0xA2A8AC, 0.38f), Fabric.Steel(0xC8CCCE, 0.3f), Fabric.Cloth(0x2C3640))
    {
        Light = Fabric.Light(Elemental.Ice.Light() * 0.9f, 0.8f),
        IsFull = true,
        Tabard = Fabric.Cloth(0x4C6478),
        Fur = 0xE0E2E0,
    };

    /// <summary>Steel that is red from the fire, with blackened edges, over rust-brown cloth.</summary>
    public static readonly Harness Ember = new(Fabric.Steel(0x6C4A40, 0.44f), Fabric.Steel(0x3E3836, 0.4f), Fabric.Cloth(0x4E2C22))
    {
        Strap = Fabric.Leather(0x4A2C1C, 0.6f),
        Light = Fabric.Light(Elemental.Fire.Light() * 0.9f, 0.8f),
        IsFull = true,
        HasStrips = true,
    };

    /// <summary>Blued steel with silver edges, over blue cloth.</summary>
    public static readonly Harness Storm = new(Fabric.Steel(0x5C667A, 0.36f), Fabric.Steel(0xC0C4CC, 0.3f), Fabric.Cloth(0x2E3A50))
    {
        Light = Fabric.Light(Elemental.Lightning.Light() * 0.9f, 0.8f),
        IsFull = true,
        HasStrips = true,
        Tabard = Fabric.Cloth(0x3C3450),
    };

    /// <summary>Gilded plates over crimson.</summary>
    public static readonly Harness King = new(Fabric.Steel(0x8E7854, 0.4f), Fabric.Steel(0xC0A878, 0.3f), Fabric.Cloth(0x4A1620))
    {
        IsFull = true,
        HasStrips = true,
        Tabard = Fabric.Cloth(0x6A2228),
        Fur = 0xD8D0C0,
    };

    /// <summary>Black steel without any mark.</summary>
    public static readonly Harness Faceless = new(Fabric.Steel(0x3A3A3E, 0.4f), Fabric.Steel(0x767A86, 0.34f), Fabric.Cloth(0x1C1C22))
    {
        Strap = Fabric.Leather(0x1E1C1C, 0.6f),
        IsFull = true,
    };

    /// <summary>Matt black plates with brass edges over a grey suit, carried by rails.</summary>
    public static readonly Harness Exosuit = new(Fabric.Paint(0x1E1D1C, 0.5f), Fabric.Steel(0xA88A44, 0.4f), Fabric.Cloth(0x56544A))
    {
        Strap = Fabric.Leather(0x1E1C1C, 0.6f),
        Light = Fabric.Light(Colour.Hex(0xF0B040), 0.8f),
        IsModern = true,
        IsFull = true,
        HasRails = true,
    };

    /// <summary>The same after years on a dead body.</summary>
    public Harness Rusty => this with { Rim = Fabric.Steel(0x7A6654, 0.75f), Light = null };

    /// <summary>Belts, straps and gloves.</summary>
    public Surface Strap { get; init; } = Fabric.Leather(0x3A2A20, 0.62f);

    /// <summary>Narrow glowing lines; none without it.</summary>
    public Surface? Light { get; init; }

    /// <summary>Whether plates cover the upper arms, the elbows and the thighs as well.</summary>
    public bool IsFull { get; init; }

    /// <summary>Whether it is moulded from hard plastic: broad flat plates without a ridge.</summary>
    public bool IsModern { get; init; }

    /// <summary>Whether rails along the legs carry the weight.</summary>
    public bool HasRails { get; init; }

    /// <summary>Whether leather strips hang from the belt.</summary>
    public bool HasStrips { get; init; }

    /// <summary>A long cloth before and behind the legs; none without it.</summary>
    public Surface? Tabard { get; init; }

    /// <summary>The colour of a fur collar; none without it.</summary>
    public int? Fur { get; init; }
}
