/*
 * Adds a quest's coins, gems and souls to the profile, saves it, and queues a celebration in
 * Headlines. When its turn comes, StartQuestResult resets age and fills the group; Step then sets
 * sizes and opacities from age, and DrawOver adds sparks on the same clock. All results share one
 * group, so they rely on Headlines to show them in turn.
 */
namespace GreyBastion.Game;

/// <summary>Pays finished quests at once, and celebrates them one after the other.</summary>
public sealed class UIQuestResultHandler : NoticeLayer
{
    /// <summary>
    /// Covers the last fade in Step, which starts at 8.2 seconds and takes 0.5.
    /// </summary>
    private const float LineWidth = 620,
        Length = 8.7f;

    private static readonly Singleton<UIQuestResultHandler> singleton = new();

    private readonly Heading title = new(QuestTexts.QuestComplete, 44)
    {
        Colour = Style.Price,
        Outline = 2,
        Wraps = false,
    };
    private readonly Label questName = new(default, Style.Heading) { Outline = 1.5f, Wraps = false };
    private readonly Panel line = new()
    {
        Height = 3,
        Colour = Style.Price,
        Line = Colour.Clear,
    };
    private readonly Row rewards = new(36, Align.Centre);
    private readonly LightRays light = new(Style.Price, 340) { Top = -130 };
    private readonly Column group;
    private float age;

    private UIQuestResultHandler() =>
        group = Add(
            new Column(12, across: Align.Centre)
            {
                Width = LineWidth,
                IsActive = false,
                Children = [light, title, line, questName, rewards],
            }
        );

    /// <summary>The layer, created on first use.</summary>
    public static UIQuestResultHandler instance => singleton.Value ??= World.Current.Add(new UIQuestResultHandler());

    /// <summary>Grants a quest's rewards and queues its result.</summary>
    public void AddQuestResult(GameQuest quest)
    {
        var profile = SaveDataManager.GetProfile();
        profile.userCoin += Total(ItemType.Coin);
        profile.userGem += Total(ItemType.GameGem);
        profile.userSoul += Total(ItemType.Soul);
        // Saved before the celebration is queued, so the payment does not depend on when or
        // whether it is shown.
        SaveDataManager.SaveUserProfile_Locally();
        Headlines.Say(
            new(() => StartQuestResult(quest), () => Fades.FadeOutAndDisable(group, Headlines.Pause), Length)
            {
                When = static () => !UIBasementNoticeLabel.IsRemarking,
            }
        );

        // Adds up the rewards of one type and gives 0 when there are none. Types other than the
        // three asked for above are not paid here.
        int Total(ItemType type) =>
            quest.questRewardMap.Values.Where(reward => reward.itemType == type).Sum(static reward => reward.itemPurchaseCost);
    }

    /// <summary>The whole sequence is a function of its age.</summary>
    protected override bool Step()
    {
        age += Clock.Delta;
        // Stays at 1 until 8.2 seconds and falls to 0 by 8.7, taking the title, line and name out
        // together.
        var stays = 1 - Eased(8.2f, 0.5f);
        (title.Scale, title.Opacity) = (2 - Eased(0, 0.5f), Eased(0, 0.5f) * stays);
        (line.Width, line.Opacity) = (LineWidth * Eased(0.5f, 1), stays);
        // Two flashes: up from 1.5 to 2.5 seconds and down by 3.5, then up within 0.2 seconds at
        // 5.5 and gone by 6.2. The second goes with the burst of the rewards.
        light.Opacity = Ease.InOutQuart(Part(1.5f, 1) - Part(2.5f, 1)) + Part(5.5f, 0.2f) - Part(5.7f, 0.5f);
        questName.Opacity = Eased(1.5f, 0.5f) * stays;
        rewards.Opacity = Eased(2, 0.5f) - Eased(5.7f, 0.5f);
        foreach (var box in rewards.Children.OfType<QuestRewardBox>())
            box.ShowPart(Part(2.5f, 1));
        return group.IsActive;
    }

    /// <summary>A soft shade keeps the words readable over a bright scene.</summary>
    protected override void Draw(Painter painter)
    {
        if (group.IsActive)
            painter.Shadow(
                new((Size.X - LineWidth) / 2, ScreenPlaces.Headline - 10, LineWidth, 190),
                Colour.Black.Fade(0.8f * title.Opacity),
                60,
                70
            );
    }

    /// <summary>A light runs along the line and back, and the rewards burst as they go.</summary>
    protected override void DrawOver(Painter painter)
    {
        if (!group.IsActive)
            return;
        var (onLine, onRewards) = (line.Bounds.Centre, rewards.Bounds.Centre);
        // Part 0 gives the left end at -310, part 0.5 the right end at 310, and part 1 the left
        // end again. Sparks are skipped while the age passed in is before their birth.
        SparkLine.Draw(painter, age - 0.5f, 2, part => onLine + new Vector2(LineWidth * (0.5f - MathF.Abs(2 * part - 1)), 0));
        SparkLine.Draw(painter, age - 5.5f, 0.2f, part => onRewards + new Vector2(240 * (part - 0.5f), 0));
    }

    private void StartQuestResult(GameQuest quest)
    {
        // The previous result may still be fading out on this same group; left running, that fade
        // could hide the new one.
        Tween.Cancel(group);
        age = 0;
        questName.Text = quest.questId;
        group.IsActive = true;
        group.Opacity = 1;
        group.Top = ScreenPlaces.Headline;
        Animate();
        rewards.SetChildren(QuestRewardBox.Of(quest.questRewardMap.Values));
        BattleManager.instance?.player?.bodyNode?.PlaySuccessEffect();
        SoundHandler.instance?.PlaySuccessGain();
    }

    /// <summary>
    /// Gives 0 before the start and 1 after the end, so terms can be added and subtracted freely:
    /// Part(1.5, 1) at age 2 is 0.5.
    /// </summary>
    private float Part(float start, float seconds) => Math.Clamp((age - start) / seconds, 0, 1);

    private float Eased(float start, float seconds) => Ease.OutQuad(Part(start, seconds));
}
