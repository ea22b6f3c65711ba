namespace GreyBastion.Game;

/// <summary>Where the arrow of a lesson points; its words stand at the other end.</summary>
public enum TutorialArrow
{
    Up,
    Down,
    Left,
    Right,
}
