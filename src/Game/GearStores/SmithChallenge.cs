using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The smith's talk about a challenge, which sends a seasoned player to the fight in the clock hall.</summary>
public static class SmithChallenge
{
    private const int Contract = 900004,
        RequiredMission = 100505;

    [AtSpot(BasementSpot.Weapons)]
    private static SpotLink AtSmith() => new(DrawTexts.Challenge, OnClickChallenge) { Icon = Icons.Skull, Order = 6 };

    private static void OnClickChallenge()
    {
        if (Conversation.current is not { Speaker: { } smith } talk)
            return;
        if (CommonUtil.HasPassMission(SaveDataManager.GetProfile(), RequiredMission))
            talk.Say([DrawTexts.ChallengeAccepted], () => Ask(talk, smith));
        else
            talk.Say(Enumerable.Range(DrawTexts.ChallengeRefused, 3), smith.ShowMenu);
    }

    private static void Ask(Conversation talk, NPCController smith)
    {
        UISpeechManager.instance?.HideTalkGroup();
        UIActionMessageManager.ActionMessage(
            Contracts.IsDone(Contract) ? ContractTexts.RematchQuestion : DrawTexts.ChallengeQuestion,
            PressCost.Unasked,
            Fight,
            () => talk.Say([DrawTexts.ChallengeDeclined], smith.ShowMenu)
        );

        void Fight()
        {
            talk.End();
            BattleManager.instance!.EnterMission(StaticMapMissionData.GetMissionById(Contract)!);
        }
    }
}
