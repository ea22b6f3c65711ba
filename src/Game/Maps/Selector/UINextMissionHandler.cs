using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The pause between two missions that were begun from the floor selector: go on, or go home to upgrade.</summary>
public sealed class UINextMissionHandler : FullPage
{
    private readonly UIUserMissionPanel userValueData = new();
    private readonly MapMission mission;

    /// <summary>The page that offers a mission.</summary>
    public UINextMissionHandler(MapMission mission)
        : base(MapTexts.UpNext)
    {
        (this.mission, BackgroundOpacity) = (mission, 1);
        var objectives = new MissionObjectives(Style.Body);
        objectives.Show(mission);
        var unlocks = mission.missionId == FeatureLocks.CombatSkillMission && TowerProgress.ScoreOf(Profile, mission) == 0;
        Content =
        [
            new Column(12, Align.End)
            {
                Width = 280,
                Children =
                [
                    userValueData,
                    HomeButton(
                        MapTexts.UpgradeWarrior,
                        Icons.Increase,
                        MapTexts.UpgradeWarriorQuestion,
                        static () => BasementVisit.GoTo(BasementSpot.Upgrade),
                        CheckHasUpgrade
                    ),
                    HomeButton(
                        MapTexts.UpgradeGear,
                        Icons.Hammer,
                        MapTexts.UpgradeGearQuestion,
                        static () => BasementVisit.GoHome(static () => new QP_BagGear().Open()),
                        CheckHasEnhance
                    ),
                    new TextButton(MapTexts.BackToBasement, Icons.Home) { Height = 48, Clicked = BackToBasement },
                ],
            },
            new Spacer(),
            new Column(0, Align.End)
            {
                Width = 420,
                Children =
                [
                    new Section
                    {
                        Children =
                        [
                            new Note($"{MissionLabels.NumberAndMode(mission)}  {MissionLabels.TypeName(mission)}")
                            {
                                IsBold = true,
                                Colour = Style.Accent,
                            },
                            new Heading(GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId), Style.Title),
                            objectives,
                            new Note(unlocks ? MapTexts.UnlocksCombatSkills : 0) { Colour = Style.Price },
                            FirstFocus = new TextButton(MapTexts.ViewMission, Icons.Right)
                            {
                                IsMain = true,
                                Height = 64,
                                TextSize = Style.Heading,
                                Clicked = () => new UIMissionDetail(mission) { PausesBetweenMissions = true }.Open(),
                            },
                        ],
                    },
                ],
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh() => userValueData.UpdateParam();

    /// <inheritdoc/>
    protected override void OnBack() => UIActionMessageManager.ActionMessage(MapTexts.ReturnQuestion, PressCost.Nothing, BackToBasement);

    /// <inheritdoc/>
    protected override void DrawBackground(Painter painter) =>
        FloorImage.Cover(painter, FloorPictures.Of(mission.floorId), Size, false, new(0.5f));

    [PageSample]
    private static void Sample() => new UINextMissionHandler(TowerProgress.MissionAt(1, 4)!).Open();

    private static bool CheckHasUpgrade() => GameUpgradeCenter.FreePoints(Profile, StaticHelper.GetCurrentWarrior()) > 0;

    private static bool CheckHasEnhance() =>
        GearSlot
            .Weapons.Concat(GearSlot.Armour)
            .Any(static slot => slot.ItemOf(StaticHelper.GetCurrentWarrior()) is { } item && GearLevels.CheckIfGameItemCanUpgrade(item));

    private static TextButton HomeButton(Text name, Icon icon, Text question, Action go, Func<bool> isAffordable) =>
        new(name, icon)
        {
            Height = 48,
            Clicked = () => UIActionMessageManager.ActionMessage(question, PressCost.Nothing, go),
            Children = [new Badge(isAffordable)],
        };

    private void BackToBasement()
    {
        Close();
        MapManager.TeleportFloor(MapManager.Basement);
    }
}
