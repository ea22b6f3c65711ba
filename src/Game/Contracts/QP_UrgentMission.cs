/*
 * Shows a single contract with its details, a row of difficulty skulls and a button that accepts
 * it. AtGuide links the page to the guide's spot and opens it with the first offer.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One contract that the guide offers directly, while the lessons are due.</summary>
public sealed class QP_UrgentMission : DialogPage
{
    private const int Skulls = 7,
        LevelsPerSkull = 10;

    /// <summary>The offer of a contract.</summary>
    public QP_UrgentMission(MapMission contract)
        : base(ContractTexts.Urgent, 600)
    {
        var detail = new ContractMissionDetail();
        detail.FillInContractMission(contract);
        // A skull lights up when ten times its index is below the contract's level: level 25
        // lights three (0, 10, 20), level 20 only two, and anything above 60 all seven.
        var skulls = Enumerable
            .Range(0, Skulls)
            .Select(index => new Image(Icons.Skull, index * LevelsPerSkull < Contracts.LevelOf(contract) ? Style.Error : Style.Faint, 22));
        Content = [detail, new Row(6, across: Align.Centre) { Children = [new Note(ContractTexts.Difficulty) { Grow = 1 }, .. skulls] }];
        Buttons = [new TextButton(ContractTexts.Accept, Icons.Tick) { IsMain = true, Clicked = () => OnClick_GoMission(contract) }];
    }

    /// <summary>
    /// IsShown requires at least one offer, which is what makes Offers[0] valid when the link opens
    /// the page.
    /// </summary>
    [AtSpot(BasementSpot.Guide)]
    private static SpotLink AtGuide() =>
        new(ContractTexts.Urgent, static () => new QP_UrgentMission(Contracts.Offers[0]).Open())
        {
            Icon = Icons.Warning,
            IsStory = true,
            IsShown = static () => SaveDataManager.GetProfile().userIntroStep == Contracts.LessonStep && Contracts.Offers.Count > 0,
        };

    [PageSample]
    private static void Sample() =>
        new QP_UrgentMission(StaticMapMissionData.GetMissionById(StaticMapMissionData.SIDEQUEST_PREFIX + 1)!).Open();

    /// <summary>
    /// The page and any running conversation are ended first, so neither is still open when the
    /// contract is accepted.
    /// </summary>
    private void OnClick_GoMission(MapMission contract)
    {
        Close();
        Conversation.current?.End();
        Contracts.Accept(contract);
    }
}
