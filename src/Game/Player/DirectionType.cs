namespace GreyBastion.Game;

/// <summary>Ways to go or to look.</summary>
public enum DirectionType
{
    None = -1,
    East,
    South,
    West,
    North,
    Up,
    Down,
    Left,
    Right,

    /// <summary>Wherever there is something.</summary>
    Must,
}
