namespace GreyBastion.Tests;

public class PhysicsTests
{
    private readonly World world = new();
    private readonly List<string> pages = [];

    [Fact]
    public void Crates_fall_and_stack()
    {
        Floor();
        var crates = Enumerable.Range(0, 3).Select(i => Crate(new(0.02f * i, 0.6f + i * 1.1f, 0))).ToArray();
        Pass(3);
        for (var i = 0; i < 3; i++)
            Assert.Equal(0.5f + i, crates[i].Position.Y, 1);
    }

    [Fact]
    public void A_fighter_walks_upright_until_a_wall_stops_him()
    {
        Floor();
        world.Add(new SceneObject("wall") { LocalPosition = new(0, 1, 3), Components = [new BoxCollider { Size = new(4, 2, 0.2f) }] });
        var fighter = Fighter();
        for (var i = 0; i < 120; i++)
        {
            fighter.Get<Body>()!.Walk(new Vector3(0, 0, 4 * Clock.Delta));
            world.Tick();
            if (i == 29)
                Assert.Equal(2, fighter.Position.Z, 1);
        }
        Assert.Equal(2.6f, fighter.Position.Z, 1);
        Assert.Equal(0, fighter.Position.Y, 1);
        Assert.Equal(1, fighter.Up.Y, 3);
    }

    [Fact]
    public void A_trigger_tells_each_entry_once_and_again_after_a_switch_within_one_tick()
    {
        var fighter = Fighter();
        fighter.Get<Body>()!.UsesGravity = false;
        var trap = world.Add(new SceneObject("trap") { Components = [new BoxCollider { IsTrigger = true, Size = new(2) }, new Diary("trap", pages)] });
        pages.Clear();
        Pass(0.1f);
        Assert.Equal(["trap met fighter"], Meetings());
        trap.Components[0].IsEnabled = false;
        trap.Components[0].IsEnabled = true;
        Pass(0.1f);
        Assert.Equal(["trap met fighter", "trap met fighter"], Meetings());
        trap.Position = new(9, 0, 0);
        Pass(0.1f);
        Assert.Equal("trap lost fighter", Meetings()[^1]);
        trap.Position = Vector3.Zero;
        Pass(0.1f);
        fighter.IsActive = false;
        Pass(0.1f);
        Assert.Equal("trap met fighter", Meetings()[^1]);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(120)]
    public void A_bullet_meets_what_it_passes_between_two_ticks(float speed)
    {
        var target = world.Add(new SceneObject("target") { LocalPosition = new(0, 0, 7.3f), Components = [new SphereCollider { Radius = 0.15f }] });
        var bullet = world.Add(new SceneObject("bullet") { Components = [new SphereCollider { Radius = 0.05f, IsTrigger = true, IsSwept = true }, new Diary("bullet", pages)] });
        for (var i = 0; i < 30; i++)
        {
            bullet.Position += new Vector3(0, 0, speed * Clock.Delta);
            world.Tick();
        }
        Assert.Equal(["bullet met target", "bullet lost target"], Meetings());
        Assert.NotNull(target.Alive());
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(1 / 60f)]
    public void A_blade_in_a_hand_meets_what_its_arm_swings_through(float seconds)
    {
        var (before, after) = (new Pose(Humanoid.Count), new Pose(Humanoid.Count));
        (before.Turns[Humanoid.Hips], after.Turns[Humanoid.Hips]) = (Angles.Turn(-25), Angles.Turn(25));
        var arm = new Animator(new([new("Body",
            new AnimationState("Wait", new Clip("Wait", 1, () => new([before]))),
            new AnimationState("Cut", new Clip("Cut", seconds, () => new([before, after]))))]));
        world.Add(new SceneObject("fighter") { Components = [arm] });
        var post = world.Add(new SceneObject("post") { LocalPosition = arm.Joint(Humanoid.RightHand).Position + new Vector3(0, 0, 1), Components = [new SphereCollider { Radius = 0.05f }] });
        Pass(0.1f);
        arm.Joint(Humanoid.RightHand).Add(new SceneObject("blade") { Components = [new BoxCollider { Centre = new(0, 0, 0.7f), Size = new(0.05f, 0.05f, 1.4f), IsTrigger = true, IsSwept = true }, new Diary("blade", pages)] });
        Pass(0.1f);
        Assert.Empty(Meetings());
        arm.Play("Cut");
        Pass(1.2f);
        Assert.Equal([$"blade met {post.Name}", $"blade lost {post.Name}"], Meetings());
    }

    [Fact]
    public void A_ray_meets_the_first_solid_thing_of_its_layers()
    {
        Floor();
        world.Add(new SceneObject("ghost") { LocalPosition = new(0, 1, 1), Components = [new BoxCollider { IsTrigger = true }] });
        world.Add(new SceneObject("glass") { Layer = 1, LocalPosition = new(0, 1, 3), Components = [new BoxCollider()] });
        var wall = world.Add(new SceneObject("wall") { LocalPosition = new(0, 1, 6), Components = [new BoxCollider()] });
        world.Tick();
        Assert.Equal("glass", world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ, 10)?.Object.Name);
        var hit = world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ * 3, 10, ~2u);
        Assert.Equal(("wall", 5.5f), (hit?.Object.Name, hit?.Distance));
        Assert.Equal(5.3f, world.Physics.CastBall(new(0, 1, 0), 0.2f, Vector3.UnitZ, 10, ~2u)!.Value.Distance, 2);
        Assert.Null(world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ, 10, ~2u, except: wall));
    }

    [Fact]
    public void The_same_brawl_ends_the_same_way()
    {
        Assert.Equal(Brawl(), Brawl());

        static Vector3 Brawl()
        {
            using var world = new World();
            var chance = new Chance(7);
            world.Add(new SceneObject { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(40, 1, 40) }] });
            var fighters = Enumerable.Range(0, 20).Select(_ => world.Add(NewFighter(new(chance.Range(-5f, 5f), 0, chance.Range(-5f, 5f))))).ToArray();
            for (var i = 0; i < 200; i++)
            {
                foreach (var fighter in fighters)
                    fighter.Get<Body>()!.Walk(-fighter.Position * 0.03f);
                world.Tick();
            }
            return fighters.Aggregate(Vector3.Zero, (sum, fighter) => sum + fighter.Position);
        }
    }

    private static SceneObject NewFighter(Vector3 place) => new("fighter")
    {
        LocalPosition = place,
        Components = [new Body { Mass = 70, Friction = 0, Freeze = Freeze.Rotation }, new CapsuleCollider { Centre = new(0, 0.9f, 0) }],
    };

    private SceneObject Fighter() => world.Add(NewFighter(Vector3.Zero));

    private SceneObject Crate(Vector3 place) => world.Add(new SceneObject("crate") { LocalPosition = place, Components = [new Body { Mass = 10 }, new BoxCollider()] });

    private void Floor() => world.Add(new SceneObject("floor") { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(40, 1, 40) }] });

    private string[] Meetings() => [.. pages.Where(page => page.Contains("met") || page.Contains("lost"))];

    private void Pass(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * Clock.Rate); i++)
            world.Tick();
    }
}
