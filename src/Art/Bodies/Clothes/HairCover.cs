namespace GreyBastion.Art;

/// <summary>How much of the hair a hat, mask or helmet covers.</summary>
internal enum HairCover
{
    /// <summary>Nothing.</summary>
    None,

    /// <summary>It presses the hair down all around, as a strap does.</summary>
    Strap,

    /// <summary>It presses the hair down only where it lies above the brow, as a crown does.</summary>
    Band,

    /// <summary>The top; what grows or hangs below its rim is seen.</summary>
    Crown,

    /// <summary>Everything.</summary>
    All,
}
