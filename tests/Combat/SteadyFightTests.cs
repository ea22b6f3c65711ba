namespace GreyBastion.Tests;

[Collection(nameof(Sequential))]
public sealed class SteadyFightTests : IDisposable
{
    private readonly PlayerArena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Hits, wounds, damage numbers, health bars and bullets are pooled, so that garbage collection never stalls a fight.
    /// </summary>
    [Fact]
    public void A_steady_fight_allocates_almost_nothing()
    {
        var (player, enemy) = (arena.Player, arena.Dummy(new(0, 0, 1.5f)));
        (player.Stats.MaxHp, player.Stats.currentHp) = (1e7f, 1e7f);
        (enemy.Stats.MaxHp, enemy.Stats.currentHp) = (1e7f, 1e7f);
        Fight(8);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Fight(10);
        // Optimised code makes none; that of a debug build boxes some numbers.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / (10 * Clock.Rate), 0, 600);

        void Fight(int seconds)
        {
            for (var tick = 0; tick < seconds * Clock.Rate; tick++)
            {
                if (tick % 20 == 0)
                    player.GetHit(enemy, new(0, 1, 0.3f));
                if (tick % 20 == 10)
                    PSEffectManager
                        .CreatePSEffect("GunBullet", new(0, 1.2f, 0.4f))!
                        .Get<FarDetectorHandler>()!
                        .LaunchMissile(player, false, 50, new(0, 1.2f, 1), isGunFire: true);
                arena.Tick();
            }
        }
    }
}
