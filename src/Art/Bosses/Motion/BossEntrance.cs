namespace GreyBastion.Art;

/// <summary>How a boss arrives before it strikes its signature pose.</summary>
internal enum BossEntrance
{
    /// <summary>Drops from above into a crouch.</summary>
    Drop,

    /// <summary>Stands slumped, twitches, and straightens.</summary>
    Wake,

    /// <summary>Gets up from one knee.</summary>
    Rise,

    /// <summary>Stands with its back to the player and turns round.</summary>
    Turn,

    /// <summary>Walks up.</summary>
    March,
}
