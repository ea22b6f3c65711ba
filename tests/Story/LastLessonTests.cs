using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>The story that is told after the last of the three lessons.</summary>
public sealed class LastLessonTests : IDisposable
{
    private const int LastLesson = 900003;

    private readonly string folder = Directory.CreateTempSubdirectory("GreyBastion").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_closes_the_game_in_the_middle_hears_it_again_and_is_paid_once(bool skips)
    {
        var reward = StaticMapMissionData.GetMissionById(LastLesson)!.contractReward;
        int items;
        using (var session = new Session(folder, profile: SampleProfiles.Rich()))
        {
            items = InventoryDataManager.GetNumberOfRequireItem(reward);
            MessageManager.SendAction(MessageContractHandler.ReportOf(LastLesson, 0, 0));
            session.Run(2);
            ReachTape(session);
        }

        using var nextDay = new Session(folder);
        ReachTape(nextDay);
        if (skips)
            nextDay.Screen.Tap(Key.Escape);
        nextDay.Until(
            () =>
            {
                nextDay.Screen.Tap(Key.E);
                nextDay.Run(0.5f);
                return nextDay.Screen.Words.Contains("Gained");
            },
            timeout: 60
        );
        Assert.False(Cutscene.IsPlaying);
        Assert.Equal(items + 1, InventoryDataManager.GetNumberOfRequireItem(reward));

        nextDay.Press("OK");
        nextDay.Until(static () => InterfaceManager.instance!.IsInControl);
        Assert.Null(MessageContractHandler.LastCompleted);
    }

    private static void ReachTape(Session session)
    {
        Session.Player.Owner.Position = BasementStage.StandPoint(BasementSpot.Info);
        session.Until(() =>
        {
            session.Screen.Tap(Key.E);
            session.Run(1);
            return Cutscene.IsPlaying;
        });
    }
}
