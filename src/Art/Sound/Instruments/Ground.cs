namespace GreyBastion.Art;

/// <summary>What a floor is made of, for whoever walks on it.</summary>
public enum Ground
{
    Stone,
    Steel,
    Wood,
    Tile,
    Snow,
    Earth,
}
