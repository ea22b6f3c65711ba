namespace GreyBastion.Art;

/// <summary>What a chamber is for; it decides its size, its furniture and its light.</summary>
public enum ChamberRole
{
    /// <summary>A short way through a wall.</summary>
    Passage,

    /// <summary>A long narrow way.</summary>
    Corridor,

    /// <summary>Where the player comes in; nothing waits here.</summary>
    Entrance,

    /// <summary>Room enough for a fight, with cover.</summary>
    Hall,

    /// <summary>A wide place for waves or a boss.</summary>
    Arena,

    /// <summary>Off the way: something to find.</summary>
    Nook,

    /// <summary>The end of the way.</summary>
    Exit,
}
