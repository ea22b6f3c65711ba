namespace GreyBastion.Tests;

/// <summary>The story from the first minute in the basement to the roof.</summary>
[Collection(nameof(Sequential))]
public sealed class StoryLadderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("GreyBastion").FullName;
    private readonly SortedSet<int> steps = [];
    private Session session;

    public StoryLadderTests() => session = new(folder, showsIntros: true);

    private static UserProfile Profile => Session.Profile;

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_does_what_the_basement_says_climbs_every_step()
    {
        while (StoryLadder.TaskOf(Profile) != null)
        {
            steps.Add(Profile.userIntroStep);
            if (Profile.userIntroStep <= 1)
                Restart();
            Listen();
            var (task, step) = (StoryLadder.TaskOf(Profile)!, Profile.userIntroStep);
            Assert.True(
                session.Screen.Words.Any(words => words.StartsWith((Text)task.Hint, StringComparison.Ordinal)),
                $"{task} isn't told: {string.Join(" | ", session.Screen.Words)}"
            );
            if (task.Won > 0 && task.Step > 0)
                Win(task.Won);
            else
                Visit(Keeper.All.First(keeper => keeper.Value.Type == task.Person).Key);
            Assert.True(Profile.userIntroStep > step || StoryLadder.TaskOf(Profile) != task, $"{task} leads nowhere");
        }
        Assert.Equal([.. Enumerable.Range(0, 15), .. Enumerable.Range(17, 21)], steps);
    }

    private void Restart()
    {
        session.Dispose();
        session = new(folder, showsIntros: true);
    }

    /// <summary>Hears out the guide, who may speak up by herself, and skips whatever else is new in the basement.</summary>
    private void Listen()
    {
        session.Run(2);
        while (!InterfaceManager.instance!.IsInControl || PageStack.Top != null || TutorialArrow2DPrefab.IsShown)
        {
            session.Screen.Tap(Conversation.current != null && PageStack.Top == null ? Key.E : Key.Escape);
            session.Run(2);
        }
    }

    /// <summary>Reports a win to the rules, and comes back to the basement.</summary>
    private void Win(int id)
    {
        if (Arena.Of(id) is StoryArena arena)
            arena.Complete();
        else if (DarkZoneArea.Of(id) != null)
        {
            Profile.gameTracker.lastMissionId = id;
            MessageManager.SendAction(
                new GameActionMultData
                {
                    actionType = ActionType.RequestAdventureEnd,
                    data2 = "0",
                    data3 = "0#0#0#0#0",
                    data6 = "1",
                }
            );
        }
        else if (id > StaticMapMissionData.SIDEQUEST_PREFIX)
            MessageManager.SendAction(MessageContractHandler.ReportOf(id, 0, 0));
        else
            GameMissionManager.CompleteMission(new(id));
        session.Run(0.5f);
        MapManager.TeleportFloor(MapManager.Basement);
        session.Until(static () => !MapManager.onLoading);
    }

    /// <summary>Talks to a keeper, takes what is free, and leaves.</summary>
    private void Visit(BasementSpot spot)
    {
        var (step, task) = (Profile.userIntroStep, StoryLadder.TaskOf(Profile));
        Session.Player.Owner.Position = BasementStage.StandPoint(spot);
        session.Run(0.5f);
        session.Screen.Tap(Key.E);
        session.Run(0.7f);
        Assert.NotNull(Conversation.current);
        for (var presses = 0; Conversation.current != null; presses++)
        {
            Assert.True(presses < 40, string.Join(" | ", session.Screen.Words));
            steps.Add(Profile.userIntroStep);
            var main = session
                .Screen.World.Interface.VisibleElements()
                .OfType<Button>()
                .LastOrDefault(static button => button.IsMain && button.IsInteractable);
            var isTold = step != Profile.userIntroStep || task != StoryLadder.TaskOf(Profile);
            if (main != null && PageStack.Top != null && !isTold || PageStack.Top is UI_DrawCardShop)
                session.Screen.Click(main!);
            else
                session.Screen.Tap(PageStack.Top == null ? Key.E : Key.Escape);
            session.Run(0.7f);
        }
    }
}
