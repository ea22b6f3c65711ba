using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The counter at which the warrior is trained and changed: attributes, rank, potion, reset, name and appearance.</summary>
public sealed class UI_UpgradeCenterMenu : FullPage
{
    private readonly WarriorCard card = new();
    private readonly ChoiceTile attributes;
    private readonly Label points = Status(),
        rank = Status(),
        potion = Status();

    /// <summary>The page, for the player's warrior.</summary>
    public UI_UpgradeCenterMenu()
        : base(UpgradeTexts.Center)
    {
        attributes = Service(
            Icons.Increase,
            Style.Accent,
            UpgradeTexts.Attributes,
            UpgradeTexts.AttributesAbout,
            points,
            OnClickUpgrade,
            static () => FreePoints > 0
        );
        var services = ChoiceTile.InRows(
            [
                attributes,
                Service(
                    Icons.Potion,
                    Style.Error,
                    UpgradeTexts.Potion,
                    UpgradeTexts.PotionAbout,
                    potion,
                    static () => new UpgradeHpPotionPage().Open()
                ),
                Service(
                    Icons.Trophy,
                    Style.Price,
                    UpgradeTexts.RankUp,
                    UpgradeTexts.RankUpAbout,
                    rank,
                    static () => new UI_RankUpDetail().Open(),
                    static () => GameUpgradeCenter.IsRankUpReady(Profile, Warrior)
                ),
                Service(
                    Icons.Retry,
                    Style.Gain,
                    UpgradeTexts.Reset,
                    UpgradeTexts.ResetAbout,
                    new Price(GameUpgradeCenter.ResetPrice),
                    ResetAbilityButton
                ),
                Service(
                    Icons.Person,
                    Palette.Ice,
                    CustomizationTexts.EditTitle,
                    UpgradeTexts.AppearanceAbout,
                    new Price(MessageCustomizationHandler.LookPrice),
                    static () => new UICustomizationCharacterManager().Open()
                ),
                Service(
                    Icons.Book,
                    Palette.Fire,
                    CustomizationTexts.Rename,
                    UpgradeTexts.RenameAbout,
                    new Price(MessageCustomizationHandler.NamePrice),
                    static () => new UIChangeName().Open()
                ),
            ],
            3
        );
        (services.Grow, services.Width) = (null, 780);
        Content = [card, services];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    private static int FreePoints => GameUpgradeCenter.FreePoints(Profile, Warrior);

    /// <summary>Whether the warrior has yet to be trained for the first time.</summary>
    private static bool IsLesson => Profile.userIntroStep <= 1 && Warrior.allocatedLevelPoint == 0;

    /// <inheritdoc/>
    public override void Refresh()
    {
        card.Refresh();
        points.Text = $"{(Text)UpgradeTexts.FreePoints}: {FreePoints}";
        rank.Text =
            $"{(Text)UpgradeTexts.Rank} {Warrior.warriorRank} ({CommonUtil.ConvertIntToGrade(Warrior.warriorRank, isForPlayer: true)})";
        potion.Text = $"{(Text)CommonTexts.Level} {Warrior.combatItemlevel}";
    }

    [AtSpot(BasementSpot.Upgrade)]
    private static SpotLink AtKeeper() =>
        new(UpgradeTexts.Center, static () => new UI_UpgradeCenterMenu().Open()) { Icon = Icons.Increase, Badge = static () => FreePoints };

    private static Label Status() =>
        new()
        {
            IsBold = true,
            Colour = Style.Accent,
            Wraps = false,
        };

    private static ChoiceTile Service(
        Icon icon,
        Colour colour,
        Text name,
        Text about,
        Element status,
        Action open,
        Func<bool>? isMarked = null
    ) =>
        new(static () => false, open)
        {
            Padding = 22,
            Layout = Layout.Column(12, Align.Centre, Align.Centre),
            Sound = Style.SelectSound,
            Children =
            [
                new Image(icon, colour, 76),
                new Heading(name),
                new Note(about) { Align = Align.Centre, Height = 40 },
                status,
                new Badge(isMarked ?? (static () => false)) { Top = 12, Right = 12 },
            ],
        };

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        if (IsLesson && FreePoints > 0)
            TutorialArrow2DPrefab.CreateTutorialArrow(
                TutorialArrow.Left,
                attributes,
                (Text)HintTexts.SpendPoints,
                OnClickUpgrade,
                TutorialButton.Hole
            );
    }

    private void OnClickUpgrade()
    {
        var isLesson = IsLesson;
        new UIWarriorUpgrade { Upgraded = () => Congratulate(isLesson) }.Open();
    }

    private void Congratulate(bool isLesson)
    {
        Close();
        Conversation.current?.Say([UpgradeTexts.KeeperAfterUpgrade, .. isLesson ? Enumerable.Range(StoryTexts.AfterFirstLesson, 4) : []]);
    }

    private void ResetAbilityButton()
    {
        if (Warrior.allocatedLevelPoint < 1)
        {
            new Refusal(UpgradeTexts.NothingToReset).Show();
            return;
        }
        UIPayGemManager.AskToPayGem(
            GameUpgradeCenter.ResetPrice.Amount,
            UpgradeTexts.Reset,
            GameLanguageManager.Format(UpgradeTexts.ResetQuestion, ("<VALUE>", Warrior.allocatedLevelPoint)),
            () => MessageUpgradeHandler.SendRequestResetAbilityPoint(WhileOpen(OnClickUpgrade))
        );
    }
}
