using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A chamber of a recipe: its size in tiles, across and along the main path, and the height of its ceiling.</summary>
internal sealed record ChamberSpec(ChamberRole Role, (int Least, int Most) Across, (int Least, int Most) Along, float Height)
{
    /// <summary>Its form; null for one that the floor doesn't have yet.</summary>
    public ChamberForm? Form { get; init; } = ChamberForm.Plain;
}
