namespace GreyBastion.Fight;

/// <summary>The kind of fruit, which sets the look and the juice colour.</summary>
public enum FruitType
{
    None = 0,
    Tomato = 1,
    Orange = 2,
    Melon = 3,
    Banana = 4,
}
