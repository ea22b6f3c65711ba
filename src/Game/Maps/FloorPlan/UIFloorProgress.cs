using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The three goals of one floor, and the button that claims its reward.</summary>
public sealed class UIFloorProgress : Section
{
    private const float CellSize = 76;

    private readonly FloorImage picture = new();
    private readonly Heading floorName = new(size: 26)
    {
        Left = 16,
        Bottom = 12,
        Outline = 1.5f,
        Wraps = false,
    };
    private readonly Column goalList = new(12);
    private readonly RewardRow reward = new(cellSize: 64);
    private readonly TextButton rewardButton = new()
    {
        IsMain = true,
        Grow = 1,
        Height = 64,
        TextSize = 18,
    };
    private int floor;

    /// <summary>A panel that reports a claimed reward.</summary>
    public UIFloorProgress(Action claimed)
    {
        rewardButton.DisabledReason = () =>
            FloorProgressManager.CanClaim(Profile, floor) ? 0
            : FloorProgressManager.Of(Profile, floor).isCollectedReward > 0 ? MapTexts.FloorRewardClaimed
            : MapTexts.GoalsOpen;
        rewardButton.Clicked = () =>
        {
            Claim([floor]);
            claimed();
        };
        AddRange([
            new Group { Grow = 1, Children = [picture, floorName] },
            goalList,
            new Heading(MapTexts.Reward, 18),
            new Row(Style.Gap) { IsFocusRow = true, Children = [reward, rewardButton] },
        ]);
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Claims the rewards of floors, as far as they are due.</summary>
    public static void Claim(IEnumerable<int> floors)
    {
        foreach (var floor in floors.Where(FloorProgressManager.Claim))
        {
            var goals = FloorProgressManager.Of(Profile, floor);
            SoundHandler.instance?.PlaySuccessGain();
            UIMessageManager.StartMessage(MapTexts.FloorRewardClaimed);
            UINoticeManager.instance.AddNotice(goals.rewardType, goals.rewardValue);
        }
    }

    /// <summary>Shows a floor.</summary>
    public void FillInProgress(int shownFloor)
    {
        floor = shownFloor;
        var (goals, met) = (FloorProgressManager.Of(Profile, floor), FloorProgressManager.GoalsMet(Profile, floor));
        (picture.FloorId, picture.IsGrey, floorName.Text) = (floor, !UIFloorBanner.IsReached(floor), UIFloorBanner.NameOf(floor));
        var (items, enemies) = (
            $"{goals.collectedResources.Count}/{goals.availableResources.Count}",
            $"{goals.defeatedEnemyNumber}/{goals.requiredEnemyNumber}"
        );
        goalList.SetChildren([
            Goal(MapTexts.BossGoal, met.Boss),
            Goal(
                GameLanguageManager.Format(MapTexts.EnemyGoal, ("<VALUE>", enemies), ("<NUMBER>", goals.requiredEnemyNumber)),
                met.Enemies
            ),
            Goal(GameLanguageManager.Format(MapTexts.CollectGoal, ("<VALUE>", items)), met.Items),
            new Row
            {
                Children = [.. goals.availableResources.Select((_, index) => Resource(goals.collectedResources.ElementAtOrDefault(index)))],
            },
        ]);
        reward.Show([DisplayItems.Of(UIFloorBanner.CurrencyOf(goals).ItemId, goals.rewardValue)!]);
        rewardButton.Text = goals.isCollectedReward > 0 ? MapTexts.FloorRewardClaimed : MapTexts.Claim;
    }

    private static Row Goal(Text text, bool isMet) =>
        new(10, across: Align.Centre)
        {
            Children = [new Image(isMet ? Icons.Tick : Icons.Unticked, isMet ? Style.Gain : Style.Dim, 22), new Label(text) { Grow = 1 }],
        };

    /// <summary>A collected item, or a question mark for one still to find.</summary>
    private static Element Resource(int itemId) =>
        itemId > 0 && DisplayItems.Of(itemId) is { } item
            ? new QP_LiteIcon(item, CellSize)
            : new Panel
            {
                Width = CellSize,
                Height = CellSize,
                Colour = Style.Sunk,
                Children = [new Heading("?", Style.Title) { Colour = Style.Dim, Wraps = false }],
            };
}
