namespace GreyBastion.Game;

/// <summary>The first visit to the trainer, which opens the lift, whatever the player does there.</summary>
public static class UpgradeLesson
{
    [AtSpot(BasementSpot.Upgrade)]
    private static SpotLink AtTrainer() =>
        new(UpgradeTexts.Center, Begin)
        {
            Interrupts = true,
            IsStory = true,
            IsShown = static () => IntroBlocker.IsClosed,
            Badge = static () => 1,
        };

    private static void Begin()
    {
        MessageIntroHandler.SendUpdateStoryRequest(1);
        Conversation.current?.Say([StoryTexts.MeetTrainer, StoryTexts.MeetTrainer + 1], Train);
    }

    private static void Train()
    {
        Conversation.current?.Speaker?.ShowMenu();
        new UI_UpgradeCenterMenu().Open();
    }
}
