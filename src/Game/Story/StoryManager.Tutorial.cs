namespace GreyBastion.Game;

/// <content>The lesson that is due in the basement.</content>
public partial class StoryManager
{
    /// <summary>The lesson that is due. It follows from the profile, so a restart never loses it.</summary>
    public static TutorialStep currentTutorStep =>
        StoryLadder.TaskOf(SaveDataManager.GetProfile()) switch
        {
            { Step: 0 } => NPCController.HasMet(BasementSpot.Guide) ? TutorialStep.UpgradeWarrior : TutorialStep.MeetGuide,
            { Step: 1, Person: null } => TutorialStep.TakeLift,
            { Step: 1 } => TutorialStep.MeetSmith,
            _ => TutorialStep.None,
        };
}
