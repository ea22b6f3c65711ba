namespace GreyBastion.Art;

/// <summary>Where a passage opens into a chamber.</summary>
/// <param name="At">The middle of its threshold.</param>
/// <param name="Heading">Looks from the passage into the chamber.</param>
/// <param name="Width">Metres between the walls of the passage.</param>
/// <param name="Height">Metres up to the passage's ceiling.</param>
/// <param name="Chamber">The chamber.</param>
/// <param name="Passage">The passage.</param>
public sealed record Doorway(Vector3 At, float Heading, float Width, float Height, Chamber Chamber, Chamber Passage)
{
    /// <summary>Whether the way from entrance to exit leads through it.</summary>
    public bool IsOnWay => Chamber.IsOnWay && Passage.IsOnWay;

    /// <summary>Whether one leaves the chamber here on the way to the exit.</summary>
    public bool LeadsOn => IsOnWay && Chamber.Index < Passage.Index;

    /// <summary>Into the chamber.</summary>
    public Vector3 Inward => Angles.Direction(Heading);
}
