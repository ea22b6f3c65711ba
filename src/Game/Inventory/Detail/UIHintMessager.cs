namespace GreyBastion.Game;

/// <summary>Lists the missions in which an item drops.</summary>
public sealed class UIHintMessager : DialogPage
{
    private const int MaxLines = 5;

    /// <summary>The list for an item.</summary>
    public UIHintMessager(GameItem item)
        : base(MapTexts.WhereItDrops, 460)
    {
        Tier = Tier.Dialog;
        var missions = MissionsOf(item).ToList();
        Content =
        [
            new Row(14, across: Align.Centre)
            {
                Children =
                [
                    new Image
                    {
                        Picture = Sprites.GetSpriteDirectly(item),
                        Width = 72,
                        Height = 72,
                    },
                    new Heading(ItemLabels.Name(item), 18) { Grow = 1 },
                ],
            },
            new Column(10)
            {
                Children = [.. missions.Take(MaxLines).Select(Line), new Note(missions.Count > MaxLines ? MapTexts.AndMore : 0)],
            },
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Ok)
            {
                IsMain = true,
                Clicked = Close,
                Sound = null,
            },
        ];
    }

    /// <summary>Whether any mission drops an item.</summary>
    public static bool HasHint(GameItem item) => MissionsOf(item).Any();

    private static IEnumerable<MapMission> MissionsOf(GameItem item) =>
        StaticFloorLootDataNew
            .GetListOfMissionForTarget(item.itemId)
            .Select(StaticMapMissionData.mapMission.GetValueOrDefault)
            .OfType<MapMission>();

    private static Row Line(MapMission mission) =>
        new(12, across: Align.Centre)
        {
            Children =
            [
                new Image(MissionLabels.IconOf(mission), MissionLabels.AccentOf(mission.floorId), 20),
                new Heading(MissionLabels.Number(mission), Style.Body) { Width = 48 },
                new Label(GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId)),
            ],
        };

    [PageSample]
    private static void Sample() => new UIHintMessager(DisplayItems.Of(9911)!).Open();
}
