using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A floor in the list of floor goals: its picture, name, completion and reward.</summary>
public sealed class UIFloorBanner : TextButton
{
    private readonly FloorImage floorImage = new();
    private readonly Heading floorName = new(size: 20) { Wraps = false };
    private readonly Heading progressValue = new(size: Style.Small) { Width = 48, Align = Align.End };
    private readonly Bar progress = new() { Grow = 1, Height = 6 };
    private readonly Row reward = new(6, Align.End, Align.Centre) { Width = 110 };

    /// <summary>The banner of a floor, from 1.</summary>
    public UIFloorBanner(int floor)
    {
        (Floor, Height, Sound) = (floor, 112, Style.TabSound);
        Add(
            new Group
            {
                Left = 8,
                Top = 8,
                Bottom = 8,
                Width = 170,
                Children = [floorImage],
            }
        );
        var name = new Column(4)
        {
            Grow = 1,
            Children =
            [
                new Note($"{(Text)MapTexts.Floor} {floor}") { Colour = Style.TextColour },
                floorName,
                new Row(across: Align.Centre) { Children = [progress, progressValue] },
            ],
        };
        Add(
            new Row(across: Align.Centre)
            {
                Left = 196,
                Right = 20,
                Children = [name, reward],
            }
        );
        Add(new Badge(() => FloorProgressManager.CanClaim(SaveDataManager.GetProfile(), floor)) { Right = 10, Top = 10 });
    }

    /// <summary>The floor's number.</summary>
    public int Floor { get; }

    /// <inheritdoc/>
    protected override bool IsChosen => IsOn;

    /// <summary>The name of a floor, unless it wasn't reached.</summary>
    public static Text NameOf(int floor) => IsReached(floor) ? MissionTexts.FloorName(floor) : MapTexts.NotReached;

    /// <summary>Whether the player has reached a floor.</summary>
    public static bool IsReached(int floor) => floor <= TowerProgress.LatestFloor(SaveDataManager.GetProfile(), isHard: false);

    /// <summary>The currency of a floor's reward.</summary>
    public static Currency CurrencyOf(FloorPlanData goals) => goals.rewardType == GameValueType.Diamond ? Currency.Gems : Currency.Coins;

    /// <summary>Shows the floor's current state.</summary>
    public void FillInfo()
    {
        var profile = SaveDataManager.GetProfile();
        var (goals, percent) = (FloorProgressManager.Of(profile, Floor), FloorProgressManager.Completion(profile, Floor));
        (floorImage.FloorId, floorImage.IsGrey) = (Floor, !IsReached(Floor));
        (floorName.Text, floorName.Colour) = (NameOf(Floor), IsReached(Floor) ? Style.TextColour : Style.Dim);
        (progress.Fill, progressValue.Text) = (percent / 100f, $"{percent}%");
        reward.SetChildren(
            goals.isCollectedReward > 0
                ? [new Image(Icons.Tick, Style.Gain, 28)]
                : [new CurrencyIcon(CurrencyOf(goals), 22), new Heading($"{goals.rewardValue:n0}", 18) { Wraps = false }]
        );
    }
}
