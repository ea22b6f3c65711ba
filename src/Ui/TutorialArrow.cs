namespace GreyBastion.Ui;

/// <summary>The direction of a tutorial arrow; the text is placed at its tail.</summary>
public enum TutorialArrow
{
    Up,
    Down,
    Left,
    Right,
}
