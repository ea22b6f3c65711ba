namespace GreyBastion.Fight;

/// <summary>What the camera has to show.</summary>
internal enum SightPointKind
{
    /// <summary>The player's head or body, or the subject of a cut-scene.</summary>
    Body,

    /// <summary>The player's knees, which low things may cover.</summary>
    Knees,

    /// <summary>His arms, which things in the room may cover.</summary>
    Side,

    /// <summary>
    /// What lies before him when the camera is right behind him. The back of a boiler or a stall just before him would fill half the picture,
    /// and hide enemies.
    /// </summary>
    Ahead,

    /// <summary>What he has locked on to or can talk to.</summary>
    Target,
}
