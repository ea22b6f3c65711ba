namespace GreyBastion.Tests;

public sealed class PathTests : IDisposable
{
    private readonly World world = new();

    [Fact]
    public void A_path_leads_around_walls_and_through_a_door_once_it_opens()
    {
        Box(new(0, -0.5f, 0), new(30, 1, 30));
        Box(new(-6, 1, 0), new(10.6f, 2, 0.3f));
        Box(new(6, 1, 0), new(10.6f, 2, 0.3f));
        Box(new(-11.6f, 1, 0), new(0.8f, 2, 0.3f));
        var door = Box(new(0, 1, 0), new(1.6f, 2, 0.3f));
        world.Tick();
        world.WalkMap.Build(new(0, 0, -5), uint.MaxValue);
        var corners = new List<Vector3>();
        Assert.True(world.WalkMap.Find(new(0, 0, -5), new(0, 0, 5), corners));
        Assert.True(MathF.Abs(corners[0].X) > 11);
        door.Position += Vector3.UnitY * 3;
        for (var i = 0; i < 20; i++)
            world.Tick();
        Assert.True(world.WalkMap.Find(new(0, 0, -5), new(0, 0, 5), corners));
        Assert.Equal([new(0, 0, 5)], corners);
    }

    [Fact]
    public void Steps_can_be_climbed_and_a_ledge_cannot()
    {
        Box(new(0, -0.5f, 0), new(8, 1, 8));
        for (var i = 0; i < 5; i++)
            Box(new(0, 0.15f * (i + 1) - 0.5f, 4.5f + i), new(2, 1, 1));
        Box(new(-8, 0.8f, 0), new(8, 1, 8));
        world.Tick();
        world.WalkMap.Build(Vector3.Zero, uint.MaxValue);
        Assert.True(world.WalkMap.IsWalkable(new(0, 0.75f, 8.5f)));
        Assert.False(world.WalkMap.IsWalkable(new(-7, 1.3f, 0)));
    }

    [Theory]
    [InlineData(0.3f, 1.4f, 0, 2, true)]
    [InlineData(0.3f, 0.5f, 0, 2, false)]
    [InlineData(0.7f, 1.2f, 0, 2, false)] // Too narrow for a giant.
    [InlineData(0.3f, 0.5f, 0, 0.4f, false)] // Between footlockers.
    [InlineData(0.3f, 0.5f, 1.4f, 2, false)] // Between upper bunks.
    public void A_path_uses_a_gap_only_if_the_agent_fits(float radius, float gap, float low, float high, bool isTaken)
    {
        Box(new(0, -0.5f, 0), new(20, 1, 20));
        foreach (var side in (int[])[-1, 1])
            Box(new(side * (gap / 2 + 2), (low + high) / 2, 0), new(4, high - low, 1));
        world.Tick();
        world.WalkMap.Build(new(0, 0, -5), uint.MaxValue);
        var corners = new List<Vector3>();
        Assert.True(world.WalkMap.Find(new(0, 0, -5), new(0, 0, 5), corners, radius));
        Assert.Equal(isTaken, corners.TrueForAll(static corner => MathF.Abs(corner.X) < 4));
    }

    /// <summary>Otherwise somebody pushed into the gap would turn back and forth in it.</summary>
    [Theory]
    [InlineData(-0.1f)]
    [InlineData(0.1f)]
    public void Whoever_stands_in_too_narrow_a_gap_leaves_it_towards_the_goal(float place)
    {
        Box(new(0, -0.5f, 0), new(20, 1, 20));
        foreach (var side in (int[])[-1, 1])
            Box(new(side * 4.35f, 1, 0), new(8, 2, 1));
        world.Tick();
        world.WalkMap.Build(new(0, 0, -5), uint.MaxValue);
        var corners = new List<Vector3>();
        Assert.True(world.WalkMap.Find(new(0, 0, place), new(0, 0, 5), corners));
        Assert.All(corners, static corner => Assert.InRange(corner.Z, 0.5f, 5));
    }

    [Fact]
    public void Paths_avoid_a_loose_crate_wherever_it_slides()
    {
        Box(new(0, -0.5f, 0), new(30, 1, 30));
        var crate = Box(new(0, 0.5f, 0), Vector3.One).Attach(new Body { Mass = 20 });
        world.Tick();
        world.WalkMap.Build(new(0, 0, -5), uint.MaxValue);
        Assert.False(IsFreeAt(0));
        crate.Velocity = new(14, 0, 0);
        for (var i = 0; i < 2 * Clock.Rate; i++)
            world.Tick();
        Assert.True(IsFreeAt(0));
        Assert.False(IsFreeAt(crate.Owner.Position.X));

        bool IsFreeAt(float x) => world.WalkMap.IsStraight(new(x, 0, -5), new(x, 0, 5));
    }

    [Fact]
    public void Forty_agents_reach_their_target_without_getting_stuck()
    {
        Box(new(0, -0.5f, 0), new(40, 1, 40));
        for (var i = 0; i < 6; i++)
            Box(new(-10 + i * 4, 1, i % 2 * 2), new(2.4f, 2, 2.4f));
        var target = world.Add(new SceneObject("prey") { LocalPosition = new(0, 0, 15) });
        var agents = Enumerable
            .Range(0, 40)
            .Select(i =>
                world.Add(
                    new SceneObject("agent")
                    {
                        Layer = 1,
                        LocalPosition = new(-10 + i % 10 * 2.2f, 0, -15 + i / 10 * 1.5f),
                        Components =
                        [
                            new Body
                            {
                                Mass = 70,
                                Friction = 0,
                                Freeze = Freeze.Rotation,
                            },
                            new CapsuleCollider { Centre = new(0, 0.9f, 0) },
                            new PathAgent
                            {
                                Speed = 3,
                                Destination = target,
                                StopDistance = 4,
                            },
                        ],
                    }
                )
            )
            .ToArray();
        world.Tick();
        world.WalkMap.Build(new(0, 0, -15), 1);
        for (var i = 0; i < 20 * Clock.Rate; i++)
            world.Tick();
        Assert.All(agents, agent => Assert.InRange(Vector3.Distance(agent.Position, target.Position), 0, 6));
    }

    private SceneObject Box(Vector3 place, Vector3 size) =>
        world.Add(new SceneObject { LocalPosition = place, Components = [new BoxCollider { Size = size }] });

    public void Dispose() => world.Dispose();
}
