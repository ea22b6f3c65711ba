namespace GreyBastion.Ui;

/// <summary>What the player has to press to finish a tutorial step.</summary>
public enum TutorialButton
{
    /// <summary>The element that the arrow points at.</summary>
    Hole,

    /// <summary>Anywhere on the screen.</summary>
    Black,

    /// <summary>A button below the text.</summary>
    Mid,

    /// <summary>Nothing: the caller closes the step.</summary>
    None,
}
