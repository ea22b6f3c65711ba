namespace GreyBastion.Game;

/// <summary>Chooses the card team for the next mission. Only a confirmed choice changes anything.</summary>
[Template("Prefabs/UIShare/QP_SelectCardTeam")]
public sealed class QP_SelectCardTeam : DialogPage
{
    private readonly QP_CardPad[] cards =
    [
        .. Enumerable
            .Range(1, CardTeam.Size)
            .Select(static slot => new QP_CardPad(slot, 124) { IsFocusable = false, BlocksTouches = false }),
    ];
    private readonly CardTeamTabs subButtons;
    private int selectedTeam;

    public QP_SelectCardTeam()
        : base(CardTexts.ChooseTeam, 730)
    {
        Content =
        [
            new Row(0, Align.Centre) { Children = [subButtons = new(SwitchButton)] },
            new Row(12, Align.Centre) { Children = [.. cards] },
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Confirm)
            {
                IsMain = true,
                Width = 220,
                Clicked = ConfirmButton,
            },
        ];
    }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <inheritdoc/>
    public override void Refresh()
    {
        subButtons.Show(Warrior, selectedTeam);
        foreach (var card in cards)
            card.Show(Warrior, selectedTeam);
    }

    /// <inheritdoc/>
    protected override void OnOpen() => selectedTeam = CardSlots.CurrentTeam(Warrior);

    private void SwitchButton(int team)
    {
        selectedTeam = team;
        Refresh();
    }

    private void ConfirmButton()
    {
        if (selectedTeam != CardSlots.CurrentTeam(Warrior))
        {
            CardSlots.setCardSlotValue(Warrior, CardSlotType.CurrentCardTeam, selectedTeam);
            MessageCardBagManager.SendChangeCurrentTeam(selectedTeam);
            Loadout.RefreshFromChange();
        }
        Close();
    }
}
