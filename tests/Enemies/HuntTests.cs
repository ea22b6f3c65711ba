using GreyBastion.Desktop;

namespace GreyBastion.Tests;

[Collection(nameof(Alone))]
public sealed class HuntTests
{
    /// <summary>
    /// Everything counts, also what the game and the libraries allocate. What is left is made once and kept: a sound that was
    /// never heard before, one more of something in a pool. An object for every step, contact, search or blow would be far more.
    /// </summary>
    [Fact]
    public void Thirty_who_search_run_and_strike_leave_no_garbage()
    {
        var minute = HuntBench.Measure().MinBy(static minute => minute.BytesATick);
        Assert.Equal(30, minute.Fighters);
        Assert.InRange(minute.Searches, 500, int.MaxValue);
        Assert.InRange(minute.BytesATick, 0, 1);
        Assert.InRange(60 * Clock.Rate - minute.CleanTicks, 0, 15);
    }

    [Fact]
    public void A_gunman_runs_round_a_wall_and_waits_where_there_is_no_way()
    {
        using var pit = new Pit();
        var gate = Wall(0, 80);
        Wall(-1, 8);
        pit.Run(0.5f);
        var gunman = pit.Enter<EnemyAIHumanController>(10001, new(0, 0, 14));
        gunman.status = AIStatus.Shooting;
        pit.Run(4);
        Assert.True(gunman.IsCutOff && gunman.animatorHandler.IsPlaying("Idle"));
        gate.Destroy();
        Assert.True(pit.RunUntil(() => MathF.Abs(gunman.Owner.Position.X) > 4, 5));

        static SceneObject Wall(float z, float length) =>
            World.Current.Add(new SceneObject("Wall") { Position = new(0, 1, 8 + z), Components = [new BoxCollider { Size = new(length, 2, 0.3f) }] });
    }
}
