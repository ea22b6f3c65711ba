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
