namespace GreyBastion.Game;

/// <summary>Wade's delivery has come: he gives the player a first card.</summary>
public static class BasementWadeIntro
{
    private const int Step = 9,
        Lines = 3;

    /// <summary>Speaks of the cards, then opens the draw.</summary>
    public static void HandleWadeSpeech()
    {
        NPCController.Meet(BasementSpot.Items);
        Conversation.current?.Say(
            Enumerable.Range(StoryTexts.FirstCard, Lines),
            static () => Conversation.current?.Show(new UIDrawGearCardHandler()),
            leadsOn: true
        );
    }

    [AtSpot(BasementSpot.Items)]
    private static SpotLink AtKeeper() =>
        new(CardTexts.DrawCards, HandleWadeSpeech)
        {
            Interrupts = true,
            IsStory = true,
            IsShown = static () =>
                SaveDataManager.GetProfile() is { freeGetCardTime: 0, userIntroStep: >= Step } profile && CardDraws.IsOpen(profile),
        };
}
