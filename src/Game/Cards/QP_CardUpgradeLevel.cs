using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Shows a card now and one level higher, and sells that level.</summary>
public sealed class QP_CardUpgradeLevel : DialogPage
{
    private readonly Row cards = new(20, Align.Centre);
    private readonly PriceButton upgradeButton;
    private readonly int cardId;

    /// <summary>The dialog for a card that the player holds.</summary>
    public QP_CardUpgradeLevel(int cardId)
        : base(CardTexts.Upgrade, 620)
    {
        this.cardId = cardId;
        Content = [cards];
        Buttons =
        [
            FirstFocus = upgradeButton =
                new(CardTexts.Upgrade)
                {
                    IsMain = true,
                    HoldsOn = true,
                    Width = 260,
                    Clicked = () => MessageCardBagManager.SendUpgradeLevel(cardId, WhileOpen()),
                },
        ];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        var card = QP_CardInventory.RecordOf(cardId);
        if (CardLevels.WhyNot(card) != null)
        {
            Close();
            return;
        }
        var upgraded = card.Copy();
        upgraded.level++;
        cards.SetChildren([
            Side(card, Style.Dim),
            new Group
            {
                Width = 36,
                Height = 230,
                Children = [new Image(Icons.Right, Style.Accent, 36)],
            },
            Side(upgraded, Style.Gain),
        ]);
        upgradeButton.Cost = CardLevels.getUpgradeLevelCoinCost(card);
    }

    [PageSample]
    private static void Sample()
    {
        const int cardId = 24087;
        InventoryDataManager.AddSkillCardToInventory(cardId, 1, 0);
        new QP_CardUpgradeLevel(cardId).Open();
    }

    private static Column Side(QP_CardData card, Colour colour) =>
        new(12, across: Align.Centre)
        {
            Width = 230,
            Children =
            [
                QP_CardItem.Display(164).FillInData(card),
                new Label(card.Desc(show: false)) { Colour = colour, Align = Align.Centre },
            ],
        };
}
