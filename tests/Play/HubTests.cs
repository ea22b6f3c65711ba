namespace GreyBastion.Tests;

public sealed class HubTests : IDisposable
{
    private readonly Session session = new(missionId: MapManager.Hub);

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_mission_returns_to_the_home_where_it_began()
    {
        PlayAndAbandon();
        Assert.Contains("Play", session.Screen.Words);

        session.Press("Basement");
        session.Until(static () => !MapManager.onLoading);
        PlayAndAbandon();
        Assert.Equal(MapManager.Basement, MapManager.Scene);

        session.Screen.Tap(Key.Escape);
        session.Press("Main menu");
        session.Until(static () => MapManager.IsInHub && !MapManager.onLoading);
        Assert.False(World.Current.Input.IsPointerCaptured);
    }

    [Fact]
    public void Energy_and_ad_offers_come_back_while_the_hub_is_open()
    {
        var profile = Session.Profile;
        (profile.playerEnergy, profile.dailyGemViewCount, profile.iapShop_LimitRefreshTimes) = (1, 5, 2);
        TestClock.Advance(TimeSpan.FromMinutes(25));
        session.Run(2);
        Assert.Contains($"3/{profile.getPlayerEnergyMax()}", session.Screen.Words);
        Assert.Contains(session.Screen.Words, static words => words.StartsWith("Next energy: 04:5") || words == "Next energy: 05:00");

        NewMainUI.instance!.Refresh();
        Assert.Equal(5, profile.dailyGemViewCount);
        TestClock.Advance(TimeSpan.FromDays(1));
        NewMainUI.instance!.Refresh();
        Assert.Equal((0, 2), (profile.dailyGemViewCount, profile.iapShop_LimitRefreshTimes));
    }

    private void PlayAndAbandon()
    {
        Assert.True(BattleManager.TryStartMission(TowerProgress.Next(Session.Profile)));
        session.Until(static () =>
            !MapManager.onLoading && BattleBase.instance is { onMission: true } && InterfaceManager.instance!.IsInControl
        );
        BattleManager.instance!.GiveUpMission();
        session.Until(static () => BattleManager.IsAtHome && !MapManager.onLoading);
    }
}
