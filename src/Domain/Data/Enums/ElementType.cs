namespace GreyBastion.Domain;

/// <summary>The elements of a hit.</summary>
public enum ElementType
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Light = 3,
    GunUp = 4,
}
