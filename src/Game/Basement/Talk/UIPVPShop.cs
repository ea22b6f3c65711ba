using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The guide's talk about duels. There are no other players to fight, so she greets, says so, and says goodbye.</summary>
public static class UIPVPShop
{
    private const int Greetings = 60200,
        Goodbyes = 60300,
        LevelsPerBracket = 5,
        Brackets = 5;

    /// <summary>The lines for a duel level.</summary>
    public static int[] Lines(int pvpLevel)
    {
        var bracket = Math.Clamp(pvpLevel / LevelsPerBracket, 1, Brackets);
        return [Greetings + bracket, BasementTexts.NoRival, Goodbyes + bracket];
    }

    [AtSpot(BasementSpot.Guide)]
    private static SpotLink AtGuide() => new(BasementTexts.AskAboutRivals, StartTalk) { Icon = Icons.People, Order = 9 };

    private static void StartTalk() => Conversation.current?.Say(Lines(SaveDataManager.GetProfile().pvpTotalRecord.PvpLevel));
}
