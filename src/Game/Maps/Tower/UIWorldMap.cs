using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The tower map at the basement's lift: all floors on the tower, and the five missions of the chosen one.</summary>
[Template("Prefabs/UIShare/UIWorldMap_Prefab")]
public sealed class UIWorldMap : FullPage
{
    private const int FloorsPerRegion = 10,
        ContractMission = 100303,
        DarkZoneMission = 100403;

    private readonly TabBar modes = new(MapTexts.Normal, MapTexts.Hard);
    private readonly UIMapDragger mapDragger;
    private readonly TextButton[] regions;
    private readonly Image bossImage = new() { Height = 200 };
    private readonly Heading bossName = new(size: Style.Body) { Align = Align.Centre };
    private readonly Note missionBoxAreaTitle = new() { IsBold = true };
    private readonly Heading missionBoxAreaNameLabel = new() { Wraps = false };
    private readonly Heading overallScore = new(size: 18) { Wraps = false };
    private readonly UIMissionBox[] missionBox =
    [
        .. Enumerable.Range(0, TowerProgress.MissionsPerFloor).Select(static _ => new UIMissionBox { Grow = 1 }),
    ];
    private int floor;
    private bool isPositioned;

    /// <summary>The map, on the highest open floor.</summary>
    public UIWorldMap()
        : base(MapTexts.TowerMap)
    {
        (BackgroundOpacity, BarItem) = (
            1,
            new Row(36, across: Align.Centre)
            {
                Children =
                [
                    modes,
                    new EnergyCounter { Children = [new IconButton(Icons.Info, PageTexts.Energy, StaminaAdvScript.CallHelpPage, 34)] },
                ],
            }
        );
        Currencies = [Currency.Item(MissionRules.RaidTicket), Currency.Gems];
        modes.Selected = TowerProgress.IsWon(Profile) ? 1 : 0;
        modes.Changed = _ => OnClick_DifficultySwitch();
        modes[1].DisabledReason = MissionLabels.WhyNoHardMode;
        mapDragger = new(OnSelectArea) { Scrolled = LightRegion };
        regions = [.. Enumerable.Range(0, (TowerProgress.Floors - 1) / FloorsPerRegion + 1).Select(RegionButton)];
        foreach (var box in missionBox)
            box.Clicked = () => OnSelectMission(box.Mission);
        Content =
        [
            new Section(MapTexts.Regions)
            {
                Width = 240,
                Children =
                [
                    .. regions.Reverse(),
                    new Spacer(),
                    bossImage,
                    bossName,
                    new Spacer(),
                    new Heading(MapTexts.Elsewhere, 18),
                    KeeperButton(MapTexts.DarkZone, Icons.Skull, BasementSpot.Outside, DarkZoneMission, MapTexts.OuterGateClosed),
                    KeeperButton(
                        $"{(Text)MapTexts.Contracts} {Contracts.Progress}",
                        Icons.Book,
                        BasementSpot.Info,
                        ContractMission,
                        MapTexts.NoContracts
                    ),
                ],
            },
            new Column(Style.Gap)
            {
                Grow = 1,
                Children =
                [
                    new Panel
                    {
                        Grow = 1,
                        Corner = 0,
                        Padding = 1,
                        Layout = Layout.Column(),
                        Children = [mapDragger],
                    },
                    .. StoryNote.OfTower(),
                ],
            },
            new Section
            {
                Width = 420,
                Children =
                [
                    new Row(6, across: Align.Centre)
                    {
                        Children =
                        [
                            new Column(0) { Grow = 1, Children = [missionBoxAreaTitle, missionBoxAreaNameLabel] },
                            StarRow.Star(true, 20),
                            overallScore,
                        ],
                    },
                    .. missionBox,
                ],
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private bool IsHard => modes.Selected == 1;

    private int LatestFloor => TowerProgress.LatestFloor(Profile, IsHard);

    /// <summary>The floor that the story speaks of, or else the highest open one.</summary>
    private int StoryFloor =>
        StaticMapMissionData.mapMission.GetValueOrDefault(StoryLadder.SpokenOf(Profile)?.Won ?? 0) is { } mission
            ? Math.Min(mission.floorId, LatestFloor)
            : LatestFloor;

    /// <inheritdoc/>
    public override void Refresh()
    {
        var (floorId, latest) = (TowerProgress.FloorId(floor, IsHard), LatestFloor);
        mapDragger.IsHard = IsHard;
        foreach (var icon in mapDragger.Icons)
        {
            icon.FillInMission(IsHard, latest);
            icon.IsOn = icon.Floor == floor;
        }
        (missionBoxAreaTitle.Text, missionBoxAreaTitle.Colour) = ($"{(Text)MapTexts.Floor} {floor}", MissionLabels.AccentOf(floorId));
        missionBoxAreaNameLabel.Text = MissionTexts.FloorName(floorId);
        overallScore.Text = $"{TowerProgress.StarsOn(Profile, floorId)}/{TowerProgress.StarsPerFloor}";
        (bossImage.Picture, bossName.Text) = (
            MissionLabels.BossPicture(TowerProgress.BossMission(floorId)),
            MissionLabels.BossName(floorId)
        );
        var isReached = true;
        foreach (var (box, mission) in missionBox.Zip(TowerProgress.MissionsOf(floorId)))
        {
            var isWon = TowerProgress.ScoreOf(Profile, mission) > 0;
            box.FillInMission(mission, isReached ? default(Text) : MapTexts.WinPreviousFirst);
            box.ShowRequirement(StoryLock.On(Profile, mission) is { } story ? Describe(story) : default);
            box.IsSelected = isReached && !isWon;
            isReached &= isWon;
        }
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        OnSelectArea(StoryFloor);
        if (
            FeatureLocks.IsOpen(Profile, NewFunctionType.DarkMode)
            && !IsHard
            && !FeatureLocks.CheckContainBit(Profile, NewFunctionType.DarkMode)
        )
            ShowHardMode();
    }

    /// <summary>Points at the switch to the hard floors, once.</summary>
    private void ShowHardMode()
    {
        OpenNewFunction.EnableNewFunction(NewFunctionType.DarkMode);
        TutorialArrow2DPrefab.CreateTutorialArrow(
            TutorialArrow.Up,
            modes[1],
            $"{(Text)HintTexts.AboutHardMode} {(Text)HintTexts.SwitchHere}",
            modes[1].Click,
            TutorialButton.Hole
        );
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        // The view has no size before its first layout.
        if (isPositioned || mapDragger.Size.Y == 0)
            return;
        (isPositioned, mapDragger.Distance) = (true, mapDragger.DistanceOf(floor));
        LightRegion();
    }

    [AtSpot(BasementSpot.Lift)]
    private static SpotLink AtLift() => new(MapTexts.TowerMap, static () => new UIWorldMap().Open()) { Icon = Icons.Tower };

    private static Text Describe(StoryLock story) =>
        story.Area == 0
            ? MapTexts.TalkToDealerFirst
            : (Text)$"{GameLanguageManager.Format(MapTexts.ClearDarkZoneFirst, ("<VALUE>", story.Area))} ({story.Cleared}/{story.Area})";

    private static TextButton KeeperButton(Text name, Icon icon, BasementSpot spot, int afterMission, Text whyNot) =>
        new(name, icon)
        {
            Height = 48,
            DisabledReason = () => Profile.userMissionData.ContainsKey(afterMission) ? default : whyNot,
            Clicked = () => BasementVisit.GoTo(spot),
        };

    /// <summary>The story may want something else first, but the other ways into a mission don't wait for that either.</summary>
    private static void OnSelectMission(MapMission mission)
    {
        if (StoryLock.On(Profile, mission) is not { } story || story.Area > 0 && !Profile.userMissionData.ContainsKey(DarkZoneMission))
            ShowDetail();
        else
            new StoryLockDialog(
                Describe(story),
                () => BasementVisit.GoTo(story.Area > 0 ? BasementSpot.Outside : BasementSpot.Dealer),
                ShowDetail
            ).Open();

        void ShowDetail() => new UIMissionDetail(mission).Open();
    }

    private TextButton RegionButton(int region) =>
        new(MapTexts.FirstRegion + region)
        {
            Height = 48,
            Sound = Style.TabSound,
            DisabledReason = () =>
                LatestFloor > region * FloorsPerRegion
                    ? default
                    : MissionLabels.CompleteFloorFirst(region * FloorsPerRegion, MapTexts.TheTower),
            Clicked = () =>
                mapDragger.ScrollTo(mapDragger.DistanceOf(Math.Min(LatestFloor, region * FloorsPerRegion + FloorsPerRegion / 2))),
        };

    private void LightRegion()
    {
        foreach (var (region, button) in regions.Index())
            button.IsOn = region == (Math.Min(mapDragger.FloorInView, LatestFloor) - 1) / FloorsPerRegion;
    }

    private void OnClick_DifficultySwitch()
    {
        OnSelectArea(LatestFloor);
        mapDragger.ScrollTo(mapDragger.DistanceOf(floor));
    }

    private void OnSelectArea(int chosen)
    {
        floor = chosen;
        Refresh();
        FirstFocus = Array.Find(missionBox, static box => box.IsSelected) ?? missionBox[^1];
    }
}
