namespace GreyBastion.Fight;

/// <summary>Directions to move or look in.</summary>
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

    /// <summary>Whichever side has a candidate.</summary>
    Must,
}
