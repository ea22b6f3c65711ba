namespace GreyBastion.Tests;

public sealed class StartTests
{
    [Fact]
    public void AFirstStartLoadsTheOpening()
    {
        Resources.Provide<Template>("Scenes/200001", _ => () => new SceneObject("Opening"));
        using var host = new HeadlessHost(GameStartUpManager.StartOnce);
        var steps = new List<float>();

        GameStartUpManager.instance!.StartRoutine(Start(steps));

        Assert.True(host.RunUntil(() => host.World.Scenes.Active == "200001", seconds: 5));
        Assert.Equal(1, steps[^1]);
        Assert.Equal(steps.Order(), steps);
        Assert.Equal("Coins", new Label { Text = 1001 }.Text.ToString());
        GameStartUpManager.StartOnce();
        Assert.Single(host.World.Roots, root => root.Get<GameStartUpManager>() != null);
    }

    [Fact]
    public void ADamagedSaveIsReported()
    {
        using var host = new HeadlessHost(GameStartUpManager.StartOnce);
        host.World.Files.Write("savedGames", [1, 2, 3]);

        GameStartUpManager.instance!.StartRoutine(Start([]));

        Assert.True(host.RunUntil(() => YesNoDialog.instance is { Opacity: 1 }, seconds: 5));
        new Screen(World.Current).Click("Continue");
        Assert.False(host.World.IsQuitting);
    }

    private static IEnumerator<Wait> Start(List<float> steps)
    {
        var startUp = GameStartUpManager.instance!;
        yield return Wait.For(startUp.StartRoutine(GameStartUpManager.LogIn()));
        yield return Wait.For(startUp.StartRoutine(GameStartUpManager.EnterGame(steps.Add)));
    }
}
