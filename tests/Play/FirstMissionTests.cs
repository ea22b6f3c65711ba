using GreyBastion.Desktop;

namespace GreyBastion.Tests;

public sealed class FirstMissionTests
{
    [Fact]
    public void TheFirstMissionBegins()
    {
        ArtProviders.Install();
        RoomFactory.Install();
        using var host = new HeadlessHost(static () =>
        {
            PageServices.Connect();
            GameStartUpManager.StartOnce();
            GameStartUpManager.instance!.StartRoutine(Journey.Begin(100101));
        });
        Assert.True(host.RunUntil(static () => BattleBase.instance is { onMission: true }, seconds: 20));
        Assert.NotEmpty(BattleManager.instance!.enemys);
    }
}
