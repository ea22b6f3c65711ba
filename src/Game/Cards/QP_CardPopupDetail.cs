using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One card in full: what it does, how far it has come, and a preview of it with more stars and levels.</summary>
public sealed class QP_CardPopupDetail : Column
{
    private readonly QP_CardItem cardItem = QP_CardItem.Display(190);
    private readonly Label grade = new(default, Style.Small) { IsBold = true, Align = Align.Centre };
    private readonly Label ability = new() { Align = Align.Centre };
    private readonly StatRow experience = new(CommonTexts.Experience);
    private readonly Column preview;
    private QP_CardData ShowingCard = new();
    private int scannedStar,
        scannedLv;

    /// <summary>An empty panel.</summary>
    public QP_CardPopupDetail()
        : base(8)
    {
        var stars = Stepper(new Image(Icons.Star, Style.Price, 18), () => scannedStar, () => StarsLeft, step => scannedStar += step);
        var levels = Stepper(
            new Label(CommonTexts.Level, Style.Small) { Wraps = false },
            () => scannedLv,
            () => LevelsLeft,
            step => scannedLv += step
        );
        preview = new(4)
        {
            Children = [new Note(CardTexts.Preview) { Align = Align.Centre }, new Row(24, Align.Centre) { Children = [stars, levels] }],
        };
        Children = [new Row(0, Align.Centre) { Children = [cardItem] }, grade, ability, new Spacer(), preview, experience];
    }

    private int FirstStar => Math.Max(1, ShowingCard.cardStar);

    private int StarsLeft => (int)ShowingCard.rarity + 1 - FirstStar;

    private int LevelsLeft => StaticCardData.CARD_MAXLEVEL - ShowingCard.level;

    /// <summary>Shows a card as it is.</summary>
    public void Show(QP_CardData card)
    {
        (ShowingCard, scannedStar, scannedLv) = (card, 0, 0);
        (grade.Text, grade.Colour) = (
            RarityColor.ConvertRarityToString(card.rarity),
            RarityColor.ConvertRarityToColor(card.rarity).Mix(Colour.White, 0.2f)
        );
        preview.IsActive = StarsLeft + LevelsLeft > 0;
        var need = QP_CardData.CardUpgradeExp(card.level);
        experience.Show(card.cardXP, max: need);
        (experience.IsActive, experience.Value) = (CardLevels.WhyNot(card) == null, $"{card.cardXP:n0} / {need:n0}");
        RefreshMainData();
    }

    private void RefreshMainData()
    {
        var isPreview = scannedStar + scannedLv > 0;
        var card = isPreview
            ? new QP_CardData
            {
                cardId = ShowingCard.cardId,
                level = ShowingCard.level + scannedLv,
                cardStar = FirstStar + scannedStar,
            }
            : ShowingCard;
        cardItem.FillInData(card);
        (ability.Text, ability.Colour) = (card.Desc(show: false), isPreview ? Style.Gain : Style.TextColour);
    }

    private Row Stepper(Element sign, Func<int> added, Func<int> most, Action<int> change)
    {
        return new(8, across: Align.Centre)
        {
            Children =
            [
                Step(Icons.Minus, BagTexts.Less, -1, () => added() < 1 ? CardTexts.ShownAsHeld : default(Text)),
                sign,
                Step(Icons.Plus, BagTexts.More, 1, () => added() >= most() ? CardTexts.ShownAtMost : default(Text)),
            ],
        };

        TextButton Step(Icon icon, Text name, int step, Func<Text> whyNot) =>
            new(icon: icon)
            {
                Width = 36,
                Height = 30,
                Padding = 0,
                Tooltip = name,
                Repeats = true,
                DisabledReason = whyNot,
                Clicked = () =>
                {
                    change(step);
                    RefreshMainData();
                },
            };
    }
}
