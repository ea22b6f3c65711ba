namespace GreyBastion.Art;

/// <summary>The floor material, which selects the footstep sounds.</summary>
public enum FloorMaterial
{
    Stone,
    Steel,
    Wood,
    Tile,
    Snow,
    Earth,
}
