namespace GreyBastion.Tests;

[Collection(nameof(Sequential))]
public class LifecycleTests
{
    private readonly List<string> log = [];

    public static TheoryData<string, Action<World, SceneObject, SceneObject>, string> Lifecycles =>
        new()
        {
            { "all are created before any is enabled", (_, _, _) => { }, "parent created, child created, parent enabled, child enabled" },
            {
                "the first frame comes once",
                (world, _, _) => Tick(world, 2),
                "… parent started, child started, parent frame, child frame, parent frame, child frame"
            },
            {
                "an inactive parent silences the child",
                (world, parent, _) =>
                {
                    parent.IsActive = false;
                    Tick(world, 1);
                },
                "… parent disabled, child disabled"
            },
            {
                "a component can pause alone",
                (world, parent, _) =>
                {
                    parent.Components[0].IsEnabled = false;
                    Tick(world, 1);
                },
                "… parent disabled, child started, child frame"
            },
            {
                "destroyed things get no more frames and end with the tick",
                (world, _, child) =>
                {
                    child.Destroy();
                    Tick(world, 1);
                },
                "… parent started, parent frame, child disabled, child destroyed"
            },
            {
                "a child destroyed with its parent ends once",
                (world, parent, child) =>
                {
                    child.Destroy();
                    parent.Destroy();
                    Tick(world, 1);
                },
                "… child disabled, child destroyed, parent disabled, parent destroyed"
            },
        };

    [Theory]
    [MemberData(nameof(Lifecycles))]
    public void Callbacks_run_in_order(string story, Action<World, SceneObject, SceneObject> happens, string expected)
    {
        using var world = new World();
        var child = new SceneObject("child") { Components = [new CallbackRecorder("child", log)] };
        var parent = new SceneObject("parent") { Components = [new CallbackRecorder("parent", log)], Children = [child] };
        world.Add(parent);
        happens(world, parent, child);
        var written = string.Join(", ", log);
        Assert.True(written == expected || expected[0] == '…' && written.EndsWith(expected[2..]), $"{story}: {written}");
    }

    [Fact]
    public void What_was_destroyed_reads_as_absent_at_once()
    {
        using var world = new World();
        var parent = world.Add(new SceneObject());
        var component = parent.Add(new SceneObject()).Attach(new CallbackRecorder("", log));
        parent.Destroy();
        Assert.Null(component.Alive());
        Assert.Null(parent.GetBelow<CallbackRecorder>());
        Assert.False(Tween.Delay(parent, 1, () => { }).IsRunning);
    }

    [Fact]
    public void An_object_that_hides_itself_while_created_is_never_enabled()
    {
        using var world = new World();
        var shy = new SceneObject();
        shy.Attach(new CallbackRecorder("shy", log) { WhenCreated = () => shy.IsActive = false });
        world.Add(shy);
        Assert.Equal(["shy created"], log);
        shy.IsActive = true;
        Assert.Equal(["shy created", "shy enabled"], log);
    }

    [Fact]
    public void A_new_parent_can_leave_it_where_it_stands()
    {
        using var world = new World();
        var tower = world.Add(new SceneObject { LocalPosition = new(5, 0, 0), Heading = 90 });
        var guest = world.Add(new SceneObject { LocalPosition = new(1, 2, 3), Heading = 30 });
        guest.SetParent(tower, keepWorldPose: true);
        Assert.Equal(0, Vector3.Distance(new(1, 2, 3), guest.Position), 4);
        Assert.Equal(30, guest.Heading, 3);
        tower.Heading = 180;
        Assert.Equal(120, guest.Heading, 3);
    }

    [Fact]
    public void An_exception_in_one_component_stops_no_other()
    {
        using var world = new World();
        world.Add(
            new SceneObject("bad")
            {
                Components = [new CallbackRecorder("bad", []) { WhenCreated = () => throw new InvalidOperationException("oops") }],
            }
        );
        world.Add(new SceneObject("good") { Components = [new CallbackRecorder("good", log)] });
        Tick(world, 1);
        Assert.Contains("good frame", log);
        Faults.Expect("bad (CallbackRecorder): System.InvalidOperationException: oops");
    }

    [Fact]
    public void A_thousand_worlds_leak_no_memory()
    {
        var before = GC.GetTotalMemory(forceFullCollection: true);
        WeakReference? first = null;
        for (var i = 0; i < 1000; i++)
        {
            using var world = new World();
            first ??= new WeakReference(world);
            world.Add(new SceneObject { Components = [new Body(), new BoxCollider(), new CallbackRecorder("", [])] });
            Tick(world, 2);
        }
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 5_000_000);
        Assert.False(first!.IsAlive);
    }

    private static void Tick(World world, int times)
    {
        for (var i = 0; i < times; i++)
            world.Tick();
    }
}
