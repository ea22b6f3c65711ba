namespace GreyBastion.Game;

/// <summary>The fruit that a unit looks like, and bleeds like.</summary>
public enum FruitType
{
    None = 0,
    Tomato = 1,
    Orange = 2,
    Melon = 3,
    Banana = 4,
}
