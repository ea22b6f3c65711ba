namespace GreyBastion.Game;

/// <summary>A press that a lesson asks for.</summary>
/// <param name="Target">Finds the button; null when it isn't there.</param>
/// <param name="Arrow">Where the arrow points.</param>
/// <param name="Text">The text id of what is said.</param>
internal sealed record LessonStep(Func<Button?> Target, TutorialArrow Arrow, int Text)
{
    /// <summary>Runs once the player sees it.</summary>
    public Action? Shown { get; init; }
}
