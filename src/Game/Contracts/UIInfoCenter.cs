/*
 * Lists the open contracts as tiles beside a detail box and a button for hearing more. The tiles,
 * the box and the button all work from currentSelectMission: a tile sets it, Refresh shows it and
 * the button offers it. The list is built once in the constructor, and AtKeeper makes a new page
 * for each opening, so that is when changed offers show up.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The info centre: the open contracts, and the details of the selected one.</summary>
[Template("Prefabs/Map/400001_Prefab/InfoCenter")]
public sealed class UIInfoCenter : DialogPage
{
    private const float ListHeight = 452,
        BarHeight = 70;
    private const int MaxQuests = 3;

    private readonly ContractMissionDetail missionDetailBox = new() { Grow = 1 };
    private readonly TextButton ask = new(ContractTexts.HearMore, Icons.Person)
    {
        IsMain = true,
        Height = 48,
        DisabledReason = WhyRefused,
    };
    /// <summary>
    /// Stays null only when there are no offers; otherwise the constructor picks the first.
    /// </summary>
    private MapMission? currentSelectMission;

    /// <summary>The page, with the first contract selected.</summary>
    public UIInfoCenter()
        : base(ContractTexts.Contracts, Contracts.Offers.Count > 0 ? 980 : 480)
    {
        var offers = Contracts.Offers;
        // Returns before a selection is made or the button gets its click handler, so the empty
        // page has neither.
        if (offers.Count == 0)
        {
            Content = [new Group { Height = 140, Children = [new EmptyText(ContractTexts.AllDone, Icons.Tick)] }];
            return;
        }
        currentSelectMission = offers[0];
        ChoiceTile[] bars = [.. offers.Select(MissionBar)];
        Content =
        [
            new Row(24)
            {
                Height = ListHeight,
                Children =
                [
                    new Column(10) { Width = 330, Children = bars },
                    new Column(14) { Grow = 1, Children = [missionDetailBox, ask] },
                ],
            },
        ];
        ask.Clicked = OnClickAskAbout;
        // With a single contract there is nothing to choose between, so focus starts on the button
        // instead of the tile.
        FirstFocus = bars.Length > 1 ? bars[0] : ask;
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        // The constructor leaves the detail box unfilled, so this is what fills it. The check
        // covers the page without offers.
        if (currentSelectMission != null)
            missionDetailBox.FillInContractMission(currentSelectMission);
    }

    [AtSpot(BasementSpot.Info)]
    private static SpotLink AtKeeper() =>
        new(ContractTexts.Contracts, static () => new UIInfoCenter().Open())
        {
            Icon = Icons.Book,
            IsShown = static () => !BasementProgress.IsAway(SaveDataManager.GetProfile(), NPCType.InfoShop),
            Badge = static () => Contracts.Offers.Count,
        };

    /// <summary>
    /// Up to three entries in the progress map give the default text, and four or more give the
    /// refusal.
    /// </summary>
    private static Text WhyRefused() =>
        SaveDataManager.GetProfile().userQuestProgressMap.Count > MaxQuests ? ContractTexts.TooManyQuests : default(Text);

    /// <summary>
    /// Selection is a function, not a stored flag, so choosing another contract needs no update to
    /// the old tile.
    /// </summary>
    private ChoiceTile MissionBar(MapMission contract) =>
        new(() => contract == currentSelectMission, () => OnClickMissionBar(contract))
        {
            Grow = 0,
            Height = BarHeight,
            Padding = new(14, 6),
            Layout = Layout.Row(14, Align.Start, Align.Centre),
            Children =
            [
                new Image(Contracts.IconOf(contract), Style.TextColour, 30),
                new Column(2, across: Align.Start)
                {
                    Children = [new Heading(contract.missionId, Style.Body) { Wraps = false }, ContractMissionDetail.Level(contract)],
                },
            ],
        };

    private void OnClickMissionBar(MapMission contract)
    {
        // Must be set before Refresh, which reads it to fill the detail box.
        currentSelectMission = contract;
        Refresh();
        LeadTo(ask);
    }

    private void OnClickAskAbout()
    {
        // Closes the page only if a conversation is running, and does so before the offer is made.
        // The selection can't be null here, since this handler is attached only after the first
        // contract was selected.
        if (Conversation.current != null)
            Close();
        Contracts.Offer(currentSelectMission!);
    }
}
