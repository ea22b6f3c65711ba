namespace GreyBastion.Art;

/// <summary>Where a passage opens into a chamber.</summary>
/// <param name="Position">The centre of its threshold.</param>
/// <param name="Heading">Points from the passage into the chamber.</param>
/// <param name="Width">Metres between the walls of the passage.</param>
/// <param name="Height">Metres up to the passage's ceiling.</param>
/// <param name="Chamber">The chamber.</param>
/// <param name="Passage">The passage.</param>
public sealed record Doorway(Vector3 Position, float Heading, float Width, float Height, Chamber Chamber, Chamber Passage)
{
    /// <summary>Whether the main path leads through it.</summary>
    public bool IsOnMainPath => Chamber.IsOnMainPath && Passage.IsOnMainPath;

    /// <summary>Whether the main path leaves the chamber here.</summary>
    public bool LeadsToExit => IsOnMainPath && Chamber.Index < Passage.Index;

    /// <summary>Into the chamber.</summary>
    public Vector3 Inward => Angles.Direction(Heading);
}
