using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The chapter map behind the hub's Play button: one floor at a time, with its boss and its five missions.</summary>
[Template("Prefabs/UIShare/WorldMap_New")]
public sealed class WorldMapNew : FullPage
{
    private readonly TabBar modes = new(MapTexts.Normal, MapTexts.Hard);
    private readonly Heading areaID_Label = new(size: 20) { Outline = 1.5f };
    private readonly Heading areaLabel = new(size: 54) { Outline = 2, Wraps = false };
    private readonly Heading progressLabel = new(size: 18) { Outline = 1.5f, Wraps = false };
    private readonly Heading totalScoreLabel = new(size: 18) { Outline = 1.5f, Wraps = false };
    private readonly Image bossImage = new() { Height = 270 };
    private readonly Heading bossName = new() { Align = Align.Centre };
    private readonly Heading missionTitle = new(size: 18);
    private readonly MissionObjectives objectives = new(Style.Body);
    private readonly UIMissionBox[] areas =
    [
        .. Enumerable.Range(0, TowerProgress.MissionsPerFloor).Select(static _ => new UIMissionBox { Grow = 1 }),
    ];
    private readonly PriceButton startMissionButton = new(MapTexts.Start)
    {
        IsMain = true,
        Height = 64,
        TextSize = Style.Heading,
    };
    private readonly Heading previousNotice = new() { Outline = 1.5f, Wraps = false };
    private readonly Element lockedIcon,
        story = new Column(0) { Width = 470 };
    private readonly Button leftArrow,
        rightArrow;
    private int currentChapterId;
    private MapMission selected = null!;

    /// <summary>The map, on the chapter that the player has reached.</summary>
    public WorldMapNew()
        : base(MapTexts.Tower)
    {
        BarItem = new Row(36, across: Align.Centre) { Children = [modes, new EnergyCounter()] };
        modes.Selected = TowerProgress.IsWon(Profile) ? 1 : 0;
        modes[1].DisabledReason = MissionLabels.WhyNoHardMode;
        modes.Changed = _ => ShowReachedChapter();
        (FirstFocus, startMissionButton.Clicked) = (startMissionButton, OnStartArea);
        startMissionButton.Add(new UIButtonLighting());
        startMissionButton.DisabledReason = () => IsOpenChapter ? default : MissionLabels.CompleteFloorBelow(currentChapterId);
        foreach (var area in areas)
            area.Clicked = () => OnSelectMissionArea(area.Mission);
        leftArrow = Arrow(Icons.Left, MapTexts.PreviousChapter, -1);
        rightArrow = Arrow(Icons.Right, MapTexts.NextChapter, 1);
        (leftArrow.Left, rightArrow.Right) = (0, 0);
        lockedIcon = new Column(14, across: Align.Centre) { Children = [new Image(Icons.Lock, Style.TextColour, 64), previousNotice] };
        var title = new Column(2, across: Align.Start)
        {
            Left = 8,
            Top = 4,
            Children =
            [
                areaID_Label,
                areaLabel,
                new Row(8, across: Align.Centre)
                {
                    Children =
                    [
                        new Image(Icons.Tower, Style.TextColour, 20),
                        progressLabel,
                        new Spacer { Width = 14, Grow = 0 },
                        StarRow.Star(true, 20),
                        totalScoreLabel,
                    ],
                },
                new Spacer { Height = 10, Grow = 0 },
                story,
            ],
        };
        Content =
        [
            new Group
            {
                Grow = 1,
                Children =
                [
                    title,
                    lockedIcon,
                    leftArrow,
                    rightArrow,
                    new Row(12)
                    {
                        Left = 0,
                        Right = 0,
                        Bottom = 0,
                        Height = 124,
                        Children = areas,
                    },
                ],
            },
            new Section
            {
                Width = 330,
                Shadow = 24,
                Children =
                [
                    new Note(MapTexts.Boss)
                    {
                        Align = Align.Centre,
                        Colour = Style.Error,
                        IsBold = true,
                    },
                    bossImage,
                    bossName,
                    new Spacer(),
                    missionTitle,
                    objectives,
                    new Spacer { Height = 6, Grow = 0 },
                    startMissionButton,
                ],
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private bool IsDarkMode => modes.Selected == 1;

    private int FloorId => TowerProgress.FloorId(currentChapterId, IsDarkMode);

    private MapMission Next => TowerProgress.Next(Profile, IsDarkMode);

    private bool IsOpenChapter => FloorId <= Next.floorId;

    private bool IsBossBeaten => TowerProgress.Furthest(Profile, IsDarkMode)?.missionId >= BossMission.missionId;

    private MapMission BossMission => TowerProgress.BossMission(FloorId);

    /// <inheritdoc/>
    public override void Refresh()
    {
        var (isOpen, isBeaten, next) = (IsOpenChapter, IsBossBeaten, Next);
        (leftArrow.IsActive, rightArrow.IsActive) = (currentChapterId > 1, currentChapterId < TowerProgress.Floors);
        (areaID_Label.Text, areaID_Label.Colour) = ($"{(Text)MapTexts.FloorNumber} {currentChapterId}", MissionLabels.AccentOf(FloorId));
        areaLabel.Text = MissionTexts.FloorName(FloorId);
        progressLabel.Text =
            $"{(Text)MapTexts.Mission} {(isOpen ? isBeaten ? TowerProgress.MissionsPerFloor : next.sessionId : 1)}/{TowerProgress.MissionsPerFloor}";
        totalScoreLabel.Text = $"{TowerProgress.StarsOn(Profile, FloorId)}/{TowerProgress.StarsPerFloor}";
        (lockedIcon.IsActive, previousNotice.Text) = (!isOpen, MissionLabels.CompleteFloorBelow(currentChapterId));
        (bossImage.Picture, bossImage.IsGrey, bossName.Text) = (
            MissionLabels.BossPicture(BossMission),
            !isOpen,
            MissionLabels.BossName(FloorId)
        );
        story.SetChildren(isOpen && !isBeaten && !IsDarkMode ? StoryNote.OfTower() : []);
        foreach (var (area, mission) in areas.Zip(TowerProgress.MissionsOf(FloorId)))
        {
            area.FillInMission(
                mission,
                !isOpen ? previousNotice.Text
                    : mission.missionId > next.missionId ? MapTexts.WinPreviousFirst
                    : default(Text)
            );
            area.IsSelected = isOpen && mission == selected;
        }
        missionTitle.Text = $"{MissionLabels.Number(selected)}  {MissionLabels.TypeName(selected)}";
        objectives.Show(selected);
        startMissionButton.Cost = MissionRules.EnergyOf(selected);
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        TowerProgress.RebuildCodes(Profile);
        ShowReachedChapter();
        if (Profile.userMissionData.Count == 0)
            startMissionButton.Add(new Image(Icons.Right, Style.TextColour, 30) { Left = 44, Components = [LoopEffect.Bob(-10, 0)] });
    }

    /// <inheritdoc/>
    protected override void DrawBackground(Painter painter)
    {
        FloorImage.Cover(painter, FloorPictures.Of(FloorId), Size, !IsOpenChapter, new(0.5f));
        painter.Fill(new(0, 0, Size.X, 280), Colour.Black.Fade(0.6f), Colour.Black.Fade(0));
        painter.Fill(new(0, Size.Y - 260, Size.X, 260), Colour.Black.Fade(0), Colour.Black.Fade(0.8f));
    }

    [HubButton(HubSlot.Play)]
    private static HubLink InHub() => new(static () => new WorldMapNew().Open());

    private TextButton Arrow(Icon icon, Text name, int step) =>
        new(default, icon)
        {
            Width = 52,
            Height = 84,
            Tooltip = name,
            Sound = Style.TabSound,
            Clicked = () => ShowArea(currentChapterId + step),
        };

    private void ShowReachedChapter() => ShowArea(Next.floorId % TowerProgress.HardFloors);

    private void ShowArea(int chapter)
    {
        currentChapterId = chapter;
        selected =
            IsBossBeaten ? BossMission
            : IsOpenChapter ? Next
            : TowerProgress.MissionAt(FloorId, 1)!;
        Refresh();
    }

    private void OnStartArea()
    {
        if (!BagSpace.ReportOverfullBag() && BattleManager.TryStartMission(selected))
            UIRandomLoot.NextPage = null;
    }

    private void OnSelectMissionArea(MapMission mission)
    {
        if (IsBossBeaten)
            selected = mission;
        else if (mission != selected)
            UIMessageManager.StartMessage((Text)MapTexts.BeatBossToReplay);
        Refresh();
    }
}
