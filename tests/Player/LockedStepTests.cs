namespace GreyBastion.Tests;

public class LockedStepTests
{
    /// <summary>Forward leads straight to the locked enemy, and steps to either side go round him.</summary>
    [Theory]
    [InlineData(Key.W, 3, 0.5f, 1.6f)]
    [InlineData(Key.W, 9, 0.5f, 1.6f)]
    [InlineData(Key.A, 3, 2.4f, 3.6f)]
    [InlineData(Key.D, 3, 2.4f, 3.6f)]
    [InlineData(Key.D, 6, 5, 6.8f)]
    public void Steps_count_from_the_line_to_the_locked_enemy(Key key, float from, float nearest, float farthest)
    {
        using var arena = new PlayerArena();
        var enemy = arena.Dummy(new(0, 0, from));
        arena.Run(0.2f);
        arena.Tap(Key.Tab);
        arena.Run(0.5f);
        var start = arena.Player.Owner.Position - enemy.Owner.Position;
        arena.Hold(key, 4);

        var now = arena.Player.Owner.Position - enemy.Owner.Position;
        Assert.InRange(now.Length(), nearest, farthest);
        if (key == Key.W)
            Assert.InRange(Angles.Between(start, now), 0, 25);
    }

    [Fact]
    public void A_runner_is_not_turned_to_enemies_that_he_passes()
    {
        using var arena = new PlayerArena();
        var (beside, ahead) = (arena.Dummy(new(5, 0, 4)), arena.Dummy(new(0.5f, 0, 22)));
        arena.Input.Press(Key.W);
        arena.Run(0.5f);
        arena.Tap(Key.Tab);

        Assert.True(arena.RunUntil(() => EnemyTargetHandler.instance!.target == ahead, 4));
        Assert.Equal(0, Angles.Between(arena.View.Heading, 0), 40f);
        arena.Input.Release(Key.W);
        Assert.NotSame(beside, EnemyTargetHandler.instance!.target);
    }
}
