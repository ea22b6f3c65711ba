namespace GreyBastion.Tests;

/// <summary>What a won mission reports.</summary>
public sealed class AnalyticsTests : RequestFixture
{
    private const int Mission = 100101;

    [Theory]
    [InlineData(false, "Enter_103_2 Complete103_2 Complete103_2")]
    [InlineData(true, "Enter_103_2 Complete103_2 MissionCompleteEvent(Mission,100101) SubmitMissionComplete Complete103_2")]
    public void WinningTwiceReportsTheLastEntryAndOneFirstClear(bool wantsDetails, string reported)
    {
        var names = new List<string>();
        Analytics.Sink = new Sink(names.Add, wantsDetails);
        MyDataAnalytics.SendLevelEnter(3, 2, isDark: true);
        Win();
        Win();

        Assert.Equal(reported, string.Join(' ', names));
    }

    [Fact]
    public void ABrokenSinkDoesNotCostThePlayerAWin()
    {
        Analytics.Sink = new Sink(_ => throw new IOException("offline"), true);
        Win();

        Assert.Contains(Mission, Profile.userMissionData);
    }

    private static void Win()
    {
        GameMissionManager.StartMission(StaticMapMissionData.GetMissionById(Mission)!);
        GameMissionManager.CompleteMission(new(Mission));
    }

    private sealed record Sink(Action<string> Record, bool WantsDetails) : IAnalyticsSink
    {
        public void CustomEvent(string name, IReadOnlyList<(string Key, object Value)> parameters) =>
            Record(name + string.Concat(parameters).Replace(" ", ""));

        public void AttributionEvent(string name, string value) => Record(name);
    }
}
