namespace GreyBastion.Fight;

/// <summary>The outline of a chamber, as the floor plan generator varies it.</summary>
internal enum ChamberForm
{
    /// <summary>A rectangle of the recipe's size.</summary>
    Plain,

    /// <summary>Far longer than wide, along the way.</summary>
    Long,

    /// <summary>Far wider than long.</summary>
    Wide,

    /// <summary>Round a corner.</summary>
    Angled,

    /// <summary>A wide front with a narrower bay behind.</summary>
    Tee,

    /// <summary>Four arms round a crossing.</summary>
    Cross,
    Round,

    /// <summary>A way round a block of rock.</summary>
    Cored,

    /// <summary>With diagonal corners.</summary>
    Octagon,
}
