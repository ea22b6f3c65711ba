using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The selector on the mission board: one floor's model at a time, with a pin on each mission that can be played.</summary>
public sealed class UIMissionSelector : FullPage
{
    private readonly UIMissionFloor floorMap;
    private readonly UIUserMissionPanel userPanel = new();
    private readonly FloorImage roomImage = new();
    private readonly Image bossIcon = new() { Width = 64, Height = 64 };
    private readonly Note floorNumber = new() { IsBold = true, Colour = Style.Accent };
    private readonly Heading floorName = new() { Outline = 1.5f };
    private readonly Heading bossName = new(size: Style.Small) { Colour = Style.Error };
    private readonly Label bossLine = new();
    private readonly Panel taunt;
    private readonly TextButton up,
        down;
    private int currentViewFloor;

    /// <summary>The selector, on the floor of the next mission.</summary>
    public UIMissionSelector()
        : base(MapTexts.FloorSelector)
    {
        (BackgroundOpacity, currentViewFloor) = (1, LatestFloor);
        floorMap = new(MoveBy)
        {
            Left = 0,
            Top = 0,
            Right = 0,
            Bottom = 0,
        };
        up = new(MapTexts.FloorAbove, Icons.Up)
        {
            Height = 48,
            Sound = null,
            HoldsOn = true,
            DisabledReason = WhyNotUp,
            Clicked = () => MoveBy(1),
        };
        down = new(MapTexts.FloorBelow, Icons.Down)
        {
            Height = 48,
            Sound = null,
            HoldsOn = true,
            DisabledReason = () => currentViewFloor == 1 ? MapTexts.LowestFloor : default(Text),
            Clicked = () => MoveBy(-1),
        };
        taunt = new Panel
        {
            Right = 16,
            Bottom = 12,
            Width = 380,
            Padding = 10,
            Layout = Layout.Row(12, across: Align.Centre),
            Children = [bossIcon, new Column(2) { Grow = 1, Children = [bossName, bossLine] }],
        };
        Content =
        [
            new Column(12)
            {
                Width = 280,
                Children =
                [
                    up,
                    new Panel
                    {
                        Grow = 1,
                        Corner = 0,
                        Children =
                        [
                            roomImage,
                            new Column(2)
                            {
                                Left = 16,
                                Right = 16,
                                Bottom = 14,
                                Children = [floorNumber, floorName],
                            },
                        ],
                    },
                    down,
                    userPanel,
                ],
            },
            new Group { Grow = 1, Children = [floorMap, taunt] },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static int LatestFloor => TowerProgress.Next(Profile).floorId;

    /// <inheritdoc/>
    public override void Refresh()
    {
        var (floor, next) = (currentViewFloor, TowerProgress.Next(Profile));
        var isReached = floor <= next.floorId;
        floorMap.Floor = floor;
        floorMap.IsLit = isReached;
        roomImage.FloorId = floor;
        roomImage.IsGrey = !isReached;
        (floorNumber.Text, floorName.Text) = ($"{(Text)MapTexts.Floor} {floor}", isReached ? MissionTexts.FloorName(floor) : (Text)"???");
        floorMap.SetChildren(
            from mission in TowerProgress.MissionsOf(floor)
            where mission.missionId <= next.missionId
            select new UIMissionIcon(mission) { Clicked = () => new UIMissionDetail(mission) { PausesBetweenMissions = true }.Open() }
        );
        taunt.IsActive = floor == next.floorId && Profile.userIntroStep is > 4 and not 7;
        (bossIcon.Picture, bossName.Text) = (MissionLabels.BossPicture(TowerProgress.BossMission(floor)), MissionLabels.BossName(floor));
        bossLine.Text = MapTexts.BossTaunt(floor);
        userPanel.UpdateParam();
    }

    [AtSpot(BasementSpot.MissionBoard)]
    private static SpotLink AtBoard() => new(MapTexts.FloorSelector, OnShowMenu) { Icon = Icons.Tower };

    private static void OnShowMenu()
    {
        if (!InventoryDataManager.CheckIsFull())
        {
            new UIMissionSelector().Open();
            return;
        }
        UIMessageManager.StartMessage((Text)BattleTexts.BagFullMakeRoom);
        SoundHandler.instance?.PlayWrong();
        new QP_BagGear().Open();
    }

    private Text WhyNotUp() =>
        currentViewFloor == TowerProgress.Floors ? MapTexts.TopFloor
        : currentViewFloor <= LatestFloor ? default(Text)
        : GameLanguageManager.Format(MapTexts.FloorLocked, ("<FLOOR>", $"{(Text)MapTexts.Floor} {currentViewFloor + 1}"));

    private void MoveBy(int floors)
    {
        if (floors > 0 ? !WhyNotUp().IsEmpty : currentViewFloor == 1)
            return;
        currentViewFloor += floors;
        SoundHandler.Play("MenuEffect/RobotSignal");
        Tween.Cancel(floorMap);
        Tween.Value(
            floorMap,
            0,
            1,
            Style.OpenTime,
            shown => (floorMap.Opacity, floorMap.Offset) = (shown, new(0, 24 * floors * (1 - shown)))
        );
        Refresh();
    }
}
