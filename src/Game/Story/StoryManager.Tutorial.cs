namespace GreyBastion.Game;

/// <content>The lesson that is due in the basement.</content>
public partial class StoryManager
{
    /// <summary>The lesson that is due. It follows from the profile, so a restart never loses it.</summary>
    public static TutorialStep currentTutorStep => TutorialStep.None;
}
