namespace GreyBastion.Art;

/// <summary>What a chamber is for; it decides its size, its furniture and its light.</summary>
public enum ChamberRole
{
    /// <summary>A short opening through a wall.</summary>
    Passage,

    /// <summary>A long narrow chamber.</summary>
    Corridor,

    /// <summary>Where the player starts; no enemies spawn here.</summary>
    Entrance,

    /// <summary>Room enough for a fight, with cover.</summary>
    Hall,

    /// <summary>A wide chamber for waves or a boss.</summary>
    Arena,

    /// <summary>A side room with loot.</summary>
    SideRoom,

    /// <summary>The end of the main path.</summary>
    Exit,
}
