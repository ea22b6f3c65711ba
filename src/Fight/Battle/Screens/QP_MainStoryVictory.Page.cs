using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The element tree.</content>
public sealed partial class QP_MainStoryVictory
{
    private const float IconSize = 86;

    private readonly Heading heading = new(HudTexts.Victory, 40) { Grow = 1 };
    private readonly Label climbLabel = new(HudTexts.GuideWaits, Style.Body) { Colour = Style.Price, IsActive = false };
    private readonly Label missionLabel = new Note(size: 18) { Wraps = false };
    private readonly Label levelLabel = new() { IsBold = true, Colour = Style.Price };
    private readonly Row levelRow;
    private readonly Column objectives = new(10);
    private readonly CountingLabel killTotal = new(),
        maxDamage = new(),
        hitSuffer = new();
    private readonly Label timeLabel = new();
    private readonly Grid iconList = new(IconSize, IconSize, 10) { Padding = 4 };
    private readonly TextButton nextButton = new(HudTexts.Next, Icons.Right)
    {
        Width = 190,
        Height = 48,
        IsMain = true,
        TakesInput = false,
    };

    private QP_MainStoryVictory()
        : base(States.NewVictory)
    {
        (OpenSound, CloseSound) = (null, null);
        FirstFocus = nextButton;
        nextButton.Clicked = Next;
        StatBox[] statistics =
        [
            new(HudTexts.Time, timeLabel),
            new(HudTexts.EnemiesDefeated, killTotal),
            new(HudTexts.HighestDamage, maxDamage),
            new(HudTexts.HitsTaken, hitSuffer),
        ];
        AddPanel(
            new Row(0, across: Align.End) { Children = [heading, missionLabel] },
            climbLabel,
            levelRow = new Row(10, across: Align.Centre) { Children = [new Image(Icons.Increase, Style.Price, 18), levelLabel] },
            objectives,
            new Row(10) { Children = statistics },
            new ScrollView { Children = [iconList] },
            new Row(0, Align.End) { Children = [nextButton] }
        );
    }

    [PageSample(Mission = 100302)]
    private static void Sample()
    {
        int[] ids = [11105, 14005, 8101, 8101, 8102, 11352, 24001, 8201, 10001];
        List<GameItem> loot = [.. ids.Select(static id => DisplayItems.Of(id)!)];
        ShowVictory(BattleManager.instance!.Mission!, new(Coins: 480, loot, StarReward: -25));
    }

    private static void LightStar(Image star, Label text, int number)
    {
        (star.Tint, text.Colour) = (Style.Price, Style.TextColour);
        Tween.Value(star, 2.2f, 1, 0.4f, size => star.Scale = size).WithEase(Ease.OutBack);
        SoundHandler.Play("SoundEffect/Star_" + number);
    }

    /// <summary>Shows the title and statistics, and lights the earned stars one by one.</summary>
    private void Fill(string title, (string Text, bool IsDone)[] lines)
    {
        missionLabel.Text = title;
        // The mission's pay may have brought a level too.
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: true);
        levelRow.IsActive = StaticHelper.GetCurrentWarrior().warriorLv > BattleQuestCounterManager.instance.FirstLevel;
        levelLabel.Text = InterfaceManager.DescribeLevel();
        UIImageTextEffect.DropLevelUp();
        foreach (var (index, line) in lines.Index())
        {
            var (star, text) = (new Image(Icons.Star, Style.Faint.Fade(0.5f), 30), new Note(line.Text, Style.Body));
            objectives.Add(new Row(12, across: Align.Centre) { Children = [star, text] });
            if (line.IsDone)
                Tween.Delay(star, FirstStar + index * NextStar, () => LightStar(star, text, index + 1));
        }
        var counters = BattleQuestCounterManager.instance;
        timeLabel.Text = CommonUtil.ConvertSecToTimeString(counters.SecondsPlayed);
        killTotal.CountTo(counters.GetResultCounter(QuestCounterType.KillEnemy_5));
        maxDamage.CountTo(counters.highestDamage);
        hitSuffer.CountTo(counters.GetResultCounter(QuestCounterType.Suffer_Hit_Time));
    }

    /// <summary>Says that the last boss of a mode is beaten. The way home leads to the guide, who has something to say about it.</summary>
    private void CelebrateTop(MapMission mission)
    {
        heading.Text = TowerProgress.IsHard(mission.floorId) ? HudTexts.HardTowerClimbed : HudTexts.TowerClimbed;
        climbLabel.IsActive = true;
        MapManager.Home = MapManager.Basement;
    }

    /// <summary>Shows coins and experience, then the items: gear singly, the rest stacked. Cards get a dialog of their own.</summary>
    private void FillLoot(int coin, int xp, IReadOnlyList<GameItem> loot, int held)
    {
        AddIcon(DisplayItems.Of(StaticWeaponData.COIN_ITEMID, coin)!).Caption = $"+{coin:n0}";
        if (xp > 0)
            AddIcon(DisplayItems.Of(StaticWeaponData.EXP_ITEMID, xp)!).Caption = $"+{xp:n0}";
        foreach (var item in LootStacks.Of(loot))
        {
            if (CommonUtil.IsCheckCard(item))
                cardList[item.itemId] = item.carryNumber;
            else if (ReferenceEquals(item, loot.ElementAtOrDefault(held)))
                AddIcon(item).ShowSeeAdsLockGroup();
            else
                AddIcon(item);
        }
    }

    private QP_LiteIcon AddIcon(GameItem item) =>
        iconList.Add(new QP_LiteIcon(item, IconSize) { Components = [new PopIn(FirstStar + iconList.Children.Count * 0.07f)] });

    /// <summary>Shows the reward for the first three-star clear; a negative one is a number of gems.</summary>
    private void ShowReward(int reward)
    {
        RewardsItemClass prize =
            reward < 0 ? new() { ID = StaticWeaponData.GEM_ITEMID, Value = -reward } : new() { ID = reward, Value = 1 };
        new VictoryRewardDialog(HudTexts.ThreeStarReward, DisplayItems.Of([prize])) { Closed = Next }.Open();
        SoundHandler.instance?.PlaySuccessGain();
    }
}
