namespace GreyBastion.Game;

/// <summary>One card in full: what it does now and at its best, and how far it has come.</summary>
public sealed class QP_CardPopupDetail : Column
{
    private readonly QP_CardItem cardItem = QP_CardItem.Display(190);
    private readonly Label grade = new(default, Style.Small) { IsBold = true, Align = Align.Centre };
    private readonly Label ability = new() { Align = Align.Centre };
    private readonly Note best = new() { Align = Align.Centre };
    private readonly StatRow experience = new(CommonTexts.Experience);

    /// <summary>An empty panel.</summary>
    public QP_CardPopupDetail()
        : base(10) => Children = [new Row(0, Align.Centre) { Children = [cardItem] }, grade, ability, best, new Spacer(), experience];

    /// <summary>Shows a card.</summary>
    public void Show(QP_CardData card)
    {
        cardItem.FillInData(card);
        (grade.Text, grade.Colour) = (
            RarityColor.ConvertRarityToString(card.rarity),
            RarityColor.ConvertRarityToColor(card.rarity).Mix(Colour.White, 0.2f)
        );
        ability.Text = card.Desc(show: false);
        var finished = new QP_CardData
        {
            cardId = card.cardId,
            level = StaticCardData.CARD_MAXLEVEL,
            cardStar = (int)card.rarity + 1,
        };
        (best.IsActive, best.Text) = (
            !card.IsAtMaxLevel || !card.HasAllStars,
            GameLanguageManager.Format(CardTexts.AtBest, ("<VALUE>", finished.Desc(show: false)))
        );
        var need = QP_CardData.CardUpgradeExp(card.level);
        experience.Show(card.cardXP, max: need);
        (experience.IsActive, experience.Value) = (CardLevels.WhyNot(card) == null, $"{card.cardXP} / {need}");
    }
}
