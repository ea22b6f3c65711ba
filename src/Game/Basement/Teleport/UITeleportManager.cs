using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The teleport board: for coins, straight to the first mission of any floor that the player has reached.</summary>
public sealed class UITeleportManager : DialogPage
{
    private const float RowHeight = 52;
    private const int RowsShown = 7;

    public UITeleportManager()
        : base(BasementTexts.Teleport, width: 560)
    {
        var targets = Teleports.Targets(SaveDataManager.GetProfile());
        var list = new ScrollView { Height = Math.Min(targets.Count, RowsShown) * (RowHeight + 6), Layout = Layout.Column(6) };
        list.AddRange(targets.Select(Entry));
        Content = [new Note(BasementTexts.AboutTeleport), list];
        Buttons = [new TextButton(HubTexts.BackToHub, Icons.Home) { Clicked = static () => MapManager.TeleportFloor(MapManager.Hub) }];
    }

    private Panel Entry(MapMission mission) =>
        new()
        {
            Height = RowHeight,
            Padding = new(14, 0),
            Colour = Style.Raised,
            Layout = Layout.Row(14, across: Align.Centre),
            Children =
            [
                new Label($"{mission.floorId:00}", Style.Heading)
                {
                    Width = 36,
                    IsBold = true,
                    Colour = Style.Accent,
                },
                new Label(GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId)) { Grow = 1, Wraps = false },
                new PriceButton(BasementTexts.Go, Teleports.CostOf(mission)) { Width = 150, Clicked = () => StartToTeleport(mission) },
            ],
        };

    /// <summary>The coins are taken only once the mission has started.</summary>
    private void StartToTeleport(MapMission mission)
    {
        var cost = Teleports.CostOf(mission);
        if (Shortage.Of(cost) > 0 || BagSpace.ReportOverfullBag() || !BattleManager.TryStartMission(mission))
            return;
        UIRandomLoot.NextPage = null;
        Payment.Take(SaveDataManager.GetProfile(), cost);
        StaticHelper.GetCurrentWarrior().warriorLastPosition = mission.roomId;
        MainStoryManager.UpdateMainQuestByTakeTeleport();
        Close();
    }
}
