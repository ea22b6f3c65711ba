using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The goals of all floors, on the mission board.</summary>
public sealed class UIFloorPlan : FullPage
{
    private readonly UIFloorBanner[] floorBanners;
    private readonly UIFloorProgress floorProgress;
    private readonly TextButton claimAll = new(QuestTexts.ClaimAll) { IsMain = true };
    private int selected = 1;

    /// <summary>The page, on the first floor.</summary>
    public UIFloorPlan()
        : base(MapTexts.FloorPlan)
    {
        (BackgroundOpacity, BarItem, FirstFocus) = (1, claimAll, claimAll);
        claimAll.Clicked = () =>
        {
            UIFloorProgress.Claim(Floors);
            Refresh();
        };
        floorBanners = [.. Floors.Select(floor => new UIFloorBanner(floor) { Clicked = () => OnClickthisBanner(floor) })];
        floorProgress = new(Refresh) { Width = 560 };
        Content = [new ScrollView { Grow = 1, Children = [new Column(10) { Children = floorBanners }] }, floorProgress];
    }

    private static IEnumerable<int> Floors => Enumerable.Range(1, TowerProgress.Floors);

    /// <inheritdoc/>
    public override void Refresh()
    {
        claimAll.IsActive = CountReady() > 1;
        foreach (var banner in floorBanners)
        {
            banner.FillInfo();
            banner.IsOn = banner.Floor == selected;
        }
        floorProgress.FillInProgress(selected);
    }

    [AtSpot(BasementSpot.MissionBoard)]
    private static SpotLink AtBoard() =>
        new(MapTexts.FloorPlan, static () => new UIFloorPlan().Open())
        {
            Icon = Icons.Trophy,
            Order = 1,
            Badge = CountReady,
        };

    private static int CountReady() => Floors.Count(static floor => FloorProgressManager.CanClaim(SaveDataManager.GetProfile(), floor));

    private void OnClickthisBanner(int floor)
    {
        selected = floor;
        Refresh();
    }
}
