namespace GreyBastion.Tests;

public sealed class LessonTests : IDisposable
{
    private readonly Session session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void New_features_are_announced_once_and_the_first_goal_pays()
    {
        WinUpTo(100104);
        session.Press("OK");
        session.Run(3);
        Assert.Null(PageStack.Top);

        WinUpTo(100105);
        session.Until(() => session.Screen.Words.Contains("Skill tree"));
        Assert.DoesNotContain("Combat skills", session.Screen.Words);
        session.Press("OK");
        session.Screen.Tap(Key.LeftAlt);
        session.Press("Goal 1");
        session.Press("Claim");
        Assert.Equal(500, Session.Profile.userCoin);
    }

    private static void WinUpTo(int last)
    {
        foreach (var mission in StaticMapMissionData.mapMission.Keys.Where(id => id > 100_000 && id <= last))
            Session.Profile.userMissionData[mission] = MissionRules.ThreeStars;
        StoryLadder.Advance(Session.Profile);
    }
}
