namespace GreyBastion.Art;

/// <summary>How a garment is cut, which chooses its pieces of the <see cref="SewingPattern"/>.</summary>
internal enum Garment : byte
{
    /// <summary>It has no pieces: skin, armour, boots.</summary>
    None,

    /// <summary>Trousers with five pockets and double seams.</summary>
    Jeans,

    /// <summary>Trousers with a crease, slanted pockets and hidden seams.</summary>
    Slacks,

    /// <summary>T-shirts and whatever else hangs from the shoulders.</summary>
    Shirt,

    /// <summary>Shirts with buttons, which pull at them.</summary>
    Buttoned,

    /// <summary>Knitted jumpers: heavy, with few round folds.</summary>
    Jumper,

    /// <summary>Jackets with a yoke, darts and breast pockets.</summary>
    Jacket,

    /// <summary>Leather jackets, sewn from many panels.</summary>
    Leather,

    /// <summary>Anything that is padded and sewn through.</summary>
    Quilt,

    /// <summary>Jackets that are sewn through crosswise.</summary>
    DiamondQuilt,

    /// <inheritdoc cref="Quilt"/>
    QuiltedTrousers,

    /// <summary>One cloth that hangs around everything.</summary>
    Cloak,
}
