using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A chamber that a mission wants: its size in tiles, across the way and along it, and the height of its ceiling.</summary>
internal sealed record ChamberSpec(ChamberRole Role, (int Least, int Most) Across, (int Least, int Most) Along, float Height)
{
    /// <summary>How far its corners are cut off, in tiles.</summary>
    public int Cut { get; init; }
}
