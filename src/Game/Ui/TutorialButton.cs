namespace GreyBastion.Game;

/// <summary>What has to be pressed to go on in a lesson.</summary>
public enum TutorialButton
{
    /// <summary>The very thing that the arrow points at.</summary>
    Hole,

    /// <summary>Anything at all.</summary>
    Black,

    /// <summary>A button below the words.</summary>
    Mid,

    /// <summary>Nothing: whoever opened the lesson closes it.</summary>
    None,
}
