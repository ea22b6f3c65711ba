namespace GreyBastion.Game;

/// <summary>What the player does at a place of the street.</summary>
public enum IntroTarget
{
    /// <summary>Goes there; a fight begins.</summary>
    Walk,

    /// <summary>Breaks a crate.</summary>
    Break,

    /// <summary>Opens a chest.</summary>
    Open,

    /// <summary>Climbs over what blocks the way.</summary>
    Climb,
}
