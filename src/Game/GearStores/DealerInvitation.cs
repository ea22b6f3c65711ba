using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Late in the story, the dealer takes the player to the second arena.</summary>
public static class DealerInvitation
{
    [AtSpot(BasementSpot.Dealer)]
    private static SpotLink AtDealer() =>
        new(DrawTexts.AskAboutArena, static () => Conversation.current?.Say(Enumerable.Range(DrawTexts.Invitation, 3), Ask))
        {
            Icon = Icons.Skull,
            Order = -1,
            IsStory = true,
            Badge = static () => 1,
            IsShown = static () => StoryArena.Undercroft.IsOffered,
        };

    private static void Ask()
    {
        UISpeechManager.instance?.HideTalkGroup();
        new YesNoDialog(
            DrawTexts.InvitationQuestion,
            default,
            DrawTexts.FirstAnswer,
            ShopTexts.NotNow,
            PressCost.Unasked,
            Accept,
            static () => Conversation.current?.End()
        )
        {
            SecondYes = DrawTexts.SecondAnswer,
        }.Open();
    }

    private static void Accept() => Conversation.current?.Say(Enumerable.Range(DrawTexts.InvitationAccepted, 2), Leave);

    private static void Leave()
    {
        Conversation.current?.End();
        MapManager.TeleportFloor(StoryArena.Undercroft.RoomId);
    }
}
