namespace GreyBastion.Tests;

public sealed class ShotTests : IDisposable
{
    private readonly PlayerArena arena = new();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(0.8f)]
    [InlineData(3.3f)]
    [InlineData(7.77f)]
    [InlineData(24)]
    public void A_bullet_goes_past_friends_and_corpses_and_ends_in_the_first_enemy(float distance)
    {
        var (friend, corpse, enemy, second) = (
            arena.Dummy(new(0, 0, distance / 3)),
            arena.Dummy(new(0, 0, distance / 2)),
            arena.Dummy(new(0, 0, distance)),
            arena.Dummy(new(0, 0, distance + 2))
        );
        friend.teamIndex = arena.Player.teamIndex;
        corpse.Stats.currentHp = 0;
        foreach (var body in new[] { friend, corpse })
            body.rigidBody!.IsKinematic = true;
        Shoot(new(0, 1.2f, 0.1f), new(0, 1.2f, distance));
        arena.Run(1);
        Assert.Equal(
            [false, false, true, false],
            new[] { friend, corpse, enemy, second }.Select(static one => one.Stats.currentHp > 0 && one.Stats.currentHp < one.Stats.MaxHp)
        );
    }

    [Fact]
    public void A_blast_hurts_everybody_in_it_and_breaks_what_stands_there()
    {
        var crate = new Crate();
        var (near, edge, far) = (arena.Dummy(new(0, 0, 9)), arena.Dummy(new(2, 0, 10)), arena.Dummy(new(0, 0, 16)));
        World.Current.Add(
            new SceneObject("Crate")
            {
                Tag = "BreakableItem",
                Position = new(-1, 0.5f, 10),
                Components = [new BoxCollider(), crate],
            }
        );
        var blast = AreaDetectorHandler.Make(radius: 3);
        World.Current.Add(blast);
        blast.Get<AreaDetectorHandler>()!.LaunchBoom(arena.Player, new(0, 0, 10), delay: 0.5f);
        arena.Run(0.4f);
        Assert.True(near.Stats.HpBarValue >= 1 && !crate.isBroken);
        arena.Run(0.4f);
        Assert.Equal(
            (true, true, false, true),
            (near.Stats.HpBarValue < 1, edge.Stats.HpBarValue < 1, far.Stats.HpBarValue < 1, crate.isBroken)
        );
    }

    [Theory]
    [InlineData(24)]
    [InlineData(36)]
    public void A_penetrating_shot_goes_through_everybody_up_to_the_next_wall(float speed)
    {
        DetectorHandler[] units = [arena.Dummy(new(0, 0, 3)), arena.Dummy(new(0, 0, 5)), arena.Dummy(new(0, 0, 8))];
        arena.Wall(new(0, 1.5f, 5.7f), new(4, 3, 0.5f));
        arena.Run(0.1f);
        PSEffectManager
            .CreatePSEffect("LaserBlueBullet", new(0, 1.2f, 0.5f))!
            .Get<FarDetectorHandler>()!
            .LaunchMissile(arena.Player, true, speed, new(0, 1.2f, 8), isGunFire: false);
        arena.Run(1);
        Assert.Equal([true, true, false], units.Select(static unit => unit.Stats.HpBarValue < 1));
    }

    [Fact]
    public void A_turret_shoots_at_whom_no_wall_hides()
    {
        var (hidden, seen) = (arena.Dummy(new(3, 0, 2)), arena.Dummy(new(-4, 0, 6)));
        arena.Wall(new(2, 1.5f, 2), new(0.4f, 3, 4));
        ThrowableItems.Throw(SkillTreeType.Skill_TankTurrent, arena.Player, new(0, 0.5f, 2), Vector3.UnitZ);
        Assert.True(arena.RunUntil(() => seen.Stats.HpBarValue < 1, 6));
        Assert.Equal(1, hidden.Stats.HpBarValue);
    }

    [Fact]
    public void Shots_in_the_air_wait_for_the_end_of_a_cutscene()
    {
        var (shot, bombed) = (arena.Dummy(new(0, 0, 20)), arena.Dummy(new(12, 0, 20)));
        Shoot(new(0, 1.2f, 0.1f), new(0, 1.2f, 20));
        PSEffectManager
            .CreatePSEffect("RocketMissile", new(12, 1, 10))!
            .Get<AreaDetectorHandler>()!
            .LaunchParabolaMissile(arena.Player, 0.5f, bombed.Owner.Position, Vector3.UnitY);
        arena.Run(0.1f);
        Cutscene.Play(static _ => Pause());
        arena.Run(2);
        Assert.All(new[] { shot, bombed }, static unit => Assert.Equal(1, unit.Stats.HpBarValue));
        Cutscene.SkipAll();
        arena.Run(1);
        Assert.All(new[] { shot, bombed }, static unit => Assert.True(unit.Stats.HpBarValue < 1));

        static IEnumerator<Wait> Pause()
        {
            yield return Wait.Seconds(5);
        }
    }

    private void Shoot(Vector3 from, Vector3 to) =>
        PSEffectManager
            .CreatePSEffect("GunBullet", from)!
            .Get<FarDetectorHandler>()!
            .LaunchMissile(arena.Player, false, 50, to, isGunFire: true);

    private sealed class Crate : Behaviour, IBreakable
    {
        public bool isBroken { get; private set; }

        public void BreakItem(float damage) => isBroken = true;
    }
}
