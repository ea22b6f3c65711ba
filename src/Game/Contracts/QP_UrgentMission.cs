using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One contract that the guide offers directly, while the lessons are due.</summary>
public sealed class QP_UrgentMission : DialogPage
{
    /// <summary>The offer of a contract.</summary>
    public QP_UrgentMission(MapMission contract)
        : base(ContractTexts.Urgent, 600)
    {
        var detail = new ContractMissionDetail();
        detail.FillInContractMission(contract);
        Content = [detail];
        Buttons = [new TextButton(ContractTexts.Accept, Icons.Tick) { IsMain = true, Clicked = () => OnClick_GoMission(contract) }];
    }

    [AtSpot(BasementSpot.Guide)]
    private static SpotLink AtGuide() =>
        new(ContractTexts.Urgent, static () => new QP_UrgentMission(Contracts.Offers[0]).Open())
        {
            Icon = Icons.Warning,
            IsShown = static () => SaveDataManager.GetProfile().userIntroStep == Contracts.LessonStep && Contracts.Offers.Count > 0,
        };

    [PageSample]
    private static void Sample() =>
        new QP_UrgentMission(StaticMapMissionData.GetMissionById(StaticMapMissionData.SIDEQUEST_PREFIX + 1)!).Open();

    private void OnClick_GoMission(MapMission contract)
    {
        Close();
        Conversation.current?.End();
        Contracts.Accept(contract);
    }
}
