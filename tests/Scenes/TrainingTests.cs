namespace GreyBastion.Tests;

public sealed class TrainingTests : IDisposable
{
    private readonly HeadlessHost host;

    public TrainingTests()
    {
        host = new HeadlessHost(static () =>
        {
            GameStartUpManager.StartOnce();
            World.Current.Scenes.Load("training");
        });
        Assert.True(host.RunUntil(static () => BattleManager.instance is { enemys.Count: > 0 }, 10));
        host.Run(0.5f);
        host.World.Input.IsPointerCaptured = true;
    }

    private static BattleManager Battle => BattleManager.instance!;

    private static SceneObject[] LooseCrates => [.. Battle.breakableItems.Cast<Behaviour>().Select(static crate => crate.Owner)];

    [Fact]
    public void All_zombies_wander_without_pushing_the_crates()
    {
        Battle.player!.Owner.Position -= Vector3.UnitZ * 6;
        var zombies = Battle.enemys.Select(static zombie => zombie.Owner).ToArray();
        var (crates, walked) = (LooseCrates.Select(static crate => crate.Position).ToArray(), new float[zombies.Length]);
        for (var i = 0; i < 12; i++)
        {
            var before = zombies.Select(static zombie => zombie.Position).ToArray();
            host.Run(5);
            for (var k = 0; k < zombies.Length; k++)
                walked[k] += Vector3.Distance(before[k], zombies[k].Position);
        }
        Assert.All(walked, static metres => Assert.InRange(metres, 12, 70));
        Assert.All(crates.Zip(LooseCrates), static crate => Assert.InRange(Vector3.Distance(crate.First, crate.Second.Position), 0, 0.3f));
    }

    [Fact]
    public void A_crate_that_is_struck_flies_away_and_comes_to_rest()
    {
        foreach (var zombie in Battle.enemys)
            zombie.Owner.Destroy();
        Battle.enemys.Clear();
        var (crate, player) = (LooseCrates[3], Battle.player!.Owner);
        var stood = crate.Position;
        player.Position = stood - Vector3.UnitZ * 1.5f;
        host.Run(0.1f);

        host.World.Input.Press(MouseButton.Left);
        host.World.Input.Release(MouseButton.Left);
        Assert.True(host.RunUntil(() => crate.Position.Y > 0.8f, 1));
        host.Run(3);
        Assert.True(crate.Position.Z > stood.Z + 1.5f);
        Assert.True(crate.Get<Body>()!.Velocity.Length() < 0.05f);
    }

    public void Dispose() => host.Dispose();
}
