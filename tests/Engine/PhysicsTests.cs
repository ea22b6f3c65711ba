namespace GreyBastion.Tests;

public sealed class PhysicsTests : IDisposable
{
    private readonly World world = new();
    private readonly List<string> log = [];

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
    public void A_character_walks_upright_until_a_wall_stops_it()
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
    public void A_trigger_reports_each_entry_once_and_again_after_being_re_enabled()
    {
        var fighter = Fighter();
        fighter.Get<Body>()!.UsesGravity = false;
        var trap = world.Add(
            new SceneObject("trap")
            {
                Components = [new BoxCollider { IsTrigger = true, Size = new(2) }, new CallbackRecorder("trap", log)],
            }
        );
        log.Clear();
        Pass(0.1f);
        Assert.Equal(["trap met fighter"], TriggerEvents());
        trap.Components[0].IsEnabled = false;
        trap.Components[0].IsEnabled = true;
        Pass(0.1f);
        Assert.Equal(["trap met fighter", "trap met fighter"], TriggerEvents());
        trap.Position = new(9, 0, 0);
        Pass(0.1f);
        Assert.Equal("trap lost fighter", TriggerEvents()[^1]);
        trap.Position = Vector3.Zero;
        Pass(0.1f);
        fighter.IsActive = false;
        Pass(0.1f);
        Assert.Equal("trap met fighter", TriggerEvents()[^1]);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(120)]
    public void A_bullet_hits_what_it_passes_between_two_ticks(float speed)
    {
        var target = world.Add(
            new SceneObject("target") { LocalPosition = new(0, 0, 7.3f), Components = [new SphereCollider { Radius = 0.15f }] }
        );
        var bullet = world.Add(
            new SceneObject("bullet")
            {
                Components =
                [
                    new SphereCollider
                    {
                        Radius = 0.05f,
                        IsTrigger = true,
                        IsSwept = true,
                    },
                    new CallbackRecorder("bullet", log),
                ],
            }
        );
        for (var i = 0; i < 30; i++)
        {
            bullet.Position += new Vector3(0, 0, speed * Clock.Delta);
            world.Tick();
        }
        Assert.Equal(["bullet met target", "bullet lost target"], TriggerEvents());
        Assert.NotNull(target.Alive());
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(1 / 60f)]
    public void A_blade_hits_what_it_swings_through(float seconds)
    {
        var (before, after) = (new Pose(Humanoid.Count), new Pose(Humanoid.Count));
        (before.Rotations[Humanoid.Hips], after.Rotations[Humanoid.Hips]) = (Angles.Rotation(-25), Angles.Rotation(25));
        StateKey cut = new();
        var arm = new Animator(
            new([
                new(
                    "Body",
                    new AnimationState(new("Wait"), new Clip("Wait", 1, () => new([before]))),
                    new AnimationState(cut, new Clip("Cut", seconds, () => new([before, after])))
                ),
            ])
        );
        world.Add(new SceneObject("fighter") { Components = [arm] });
        var post = world.Add(
            new SceneObject("post")
            {
                LocalPosition = arm.Joint(Humanoid.RightHand).Position + new Vector3(0, 0, 1),
                Components = [new SphereCollider { Radius = 0.05f }],
            }
        );
        Pass(0.1f);
        arm.Joint(Humanoid.RightHand)
            .Add(
                new SceneObject("blade")
                {
                    Components =
                    [
                        new BoxCollider
                        {
                            Centre = new(0, 0, 0.7f),
                            Size = new(0.05f, 0.05f, 1.4f),
                            IsTrigger = true,
                            IsSwept = true,
                        },
                        new CallbackRecorder("blade", log),
                    ],
                }
            );
        Pass(0.1f);
        Assert.Empty(TriggerEvents());
        arm.Play(cut);
        Pass(1.2f);
        Assert.Equal([$"blade met {post.Name}", $"blade lost {post.Name}"], TriggerEvents());
    }

    [Fact]
    public void A_ray_hits_the_first_solid_collider_of_its_layers()
    {
        Floor();
        world.Add(new SceneObject("ghost") { LocalPosition = new(0, 1, 1), Components = [new BoxCollider { IsTrigger = true }] });
        world.Add(
            new SceneObject("glass")
            {
                Layer = 1,
                LocalPosition = new(0, 1, 3),
                Components = [new BoxCollider()],
            }
        );
        var wall = world.Add(new SceneObject("wall") { LocalPosition = new(0, 1, 6), Components = [new BoxCollider()] });
        world.Tick();
        Assert.Equal("glass", world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ, 10)?.Object.Name);
        var hit = world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ * 3, 10, ~2u);
        Assert.Equal(("wall", 5.5f), (hit?.Object.Name, hit?.Distance));
        Assert.Equal(5.3f, world.Physics.SphereCast(new(0, 1, 0), 0.2f, Vector3.UnitZ, 10, ~2u)!.Value.Distance, 2);
        Assert.Null(world.Physics.Cast(new(0, 1, 0), Vector3.UnitZ, 10, ~2u, except: wall));
    }

    [Fact]
    public void Physics_is_deterministic()
    {
        Assert.Equal(Brawl(), Brawl());

        static Vector3 Brawl()
        {
            using var world = new World();
            var random = new SeededRandom(7);
            world.Add(new SceneObject { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(40, 1, 40) }] });
            var fighters = Enumerable
                .Range(0, 20)
                .Select(_ => world.Add(NewFighter(new(random.Range(-5f, 5f), 0, random.Range(-5f, 5f)))))
                .ToArray();
            for (var i = 0; i < 200; i++)
            {
                foreach (var fighter in fighters)
                    fighter.Get<Body>()!.Walk(-fighter.Position * 0.03f);
                world.Tick();
            }
            return fighters.Aggregate(Vector3.Zero, (sum, fighter) => sum + fighter.Position);
        }
    }

    private static SceneObject NewFighter(Vector3 place) =>
        new("fighter")
        {
            LocalPosition = place,
            Components =
            [
                new Body
                {
                    Mass = 70,
                    Friction = 0,
                    Freeze = Freeze.Rotation,
                },
                new CapsuleCollider { Centre = new(0, 0.9f, 0) },
            ],
        };

    private SceneObject Fighter() => world.Add(NewFighter(Vector3.Zero));

    private SceneObject Crate(Vector3 place) =>
        world.Add(new SceneObject("crate") { LocalPosition = place, Components = [new Body { Mass = 10 }, new BoxCollider()] });

    private void Floor() =>
        world.Add(new SceneObject("floor") { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(40, 1, 40) }] });

    private string[] TriggerEvents() => [.. log.Where(page => page.Contains("met") || page.Contains("lost"))];

    private void Pass(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * Clock.Rate); i++)
            world.Tick();
    }

    public void Dispose() => world.Dispose();
}
