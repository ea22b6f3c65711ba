namespace GreyBastion.Tests;

public sealed class TimeTests : IDisposable
{
    private readonly World world = new();
    private readonly List<float> seen = [];

    [Fact]
    public void A_tween_ends_on_the_exact_value_and_then_calls()
    {
        var isDone = false;
        Tween.Value(null, 1, 10, 0.5f, seen.Add).WithEase(Ease.OutQuad).Then(() => isDone = true);
        Pass(0.45f);
        Assert.False(isDone);
        Pass(0.1f);
        Assert.True(isDone);
        Assert.Equal(10, seen[^1]);
        Assert.Equal(30, seen.Count);
        Assert.Equal(seen.Order(), seen);
    }

    [Fact]
    public void A_delayed_tween_starts_from_the_value_of_that_moment()
    {
        var height = 0f;
        Tween.To(null, () => height, 10, 0.1f, value => height = value).After(0.5f);
        height = 8;
        Pass(0.53f);
        Assert.InRange(height, 8, 10);
        Pass(0.1f);
        Assert.Equal(10, height);
    }

    [Fact]
    public void Cancelling_an_owner_spares_its_children_and_calls_nothing()
    {
        var parent = world.Add(new SceneObject());
        var child = parent.Add(new SceneObject());
        var calls = "";
        Tween.Delay(parent, 0.1f, () => calls += "parent ");
        Tween.Delay(child, 0.1f, () => calls += "child ");
        Tween.Cancel(parent);
        Pass(0.2f);
        Assert.Equal("child ", calls);
    }

    [Fact]
    public void Tweens_run_while_their_owner_is_inactive_and_end_with_it()
    {
        var owner = world.Add(new SceneObject { IsActive = false });
        Tween.Value(owner, 0, 1, 1, seen.Add);
        Pass(0.1f);
        Assert.Equal(6, seen.Count);
        owner.Destroy();
        Pass(0.1f);
        Assert.Equal(6, seen.Count);
        Assert.Equal(0, world.Tweens.Count);
    }

    [Fact]
    public void Pausing_all_freezes_only_what_exists()
    {
        Tween.Value(null, 0, 1, 1, seen.Add);
        world.Tweens.PauseAll();
        var menu = 0f;
        Tween.Value(null, 0, 1, 0.1f, value => menu = value);
        Pass(0.2f);
        Assert.Empty(seen);
        Assert.Equal(1, menu);
        world.Tweens.ResumeAll();
        Pass(0.1f);
        Assert.NotEmpty(seen);
    }

    [Fact]
    public void A_zero_length_tween_can_ping_pong_for_ever()
    {
        Tween.Value(null, 0, 1, 0, seen.Add).PingPong();
        Pass(0.1f);
        Assert.Equal([1, 0, 1, 0, 1, 0], seen);
    }

    [Fact]
    public void More_tweens_than_slots_all_run()
    {
        var calls = 0;
        for (var i = 0; i < 3000; i++)
            Tween.Delay(null, 0, () => calls++);
        Assert.False(world.Tweens.HasFreeSlot);
        Pass(0.02f);
        Assert.Equal(3000, calls);
        Assert.True(world.Tweens.HasFreeSlot);
    }

    [Fact]
    public void A_routine_waits_and_ends_with_its_owner()
    {
        var steps = new List<string>();
        var isOpen = false;
        var owner = world.Add(new SceneObject { Components = [new CallbackRecorder("", [])] });
        var routine = owner.Components[0].StartRoutine(Story());
        Assert.Equal(["begin"], steps);
        Pass(0.52f);
        Assert.Equal(["begin", "half a second later"], steps);
        isOpen = true;
        Pass(0.02f);
        Assert.Equal("open", steps[^1]);
        owner.IsActive = false;
        Pass(2);
        Assert.True(routine.IsOver);
        Assert.Equal("open", steps[^1]);

        IEnumerator<Wait> Story()
        {
            steps.Add("begin");
            yield return Wait.Seconds(0.5f);
            steps.Add("half a second later");
            yield return Wait.Until(() => isOpen);
            steps.Add("open");
            yield return Wait.Seconds(1);
            steps.Add("never");
        }
    }

    private void Pass(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * Clock.Rate); i++)
            world.Tick();
    }

    public void Dispose() => world.Dispose();
}
