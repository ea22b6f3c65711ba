namespace GreyBastion.Art;

/// <summary>The heavy doors that rise before the player.</summary>
public enum ShutterKind
{
    /// <summary>Steel slats.</summary>
    Slats,

    /// <summary>Iron bars, through which the next hall is seen.</summary>
    Bars,

    /// <summary>A thick plate with hazard stripes and bolts.</summary>
    Blast,

    /// <summary>Pale panels with lit windows.</summary>
    Panels,

    /// <summary>Beams with iron straps.</summary>
    Timber,
}
