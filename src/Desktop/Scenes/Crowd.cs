namespace GreyBastion.Desktop;

/// <summary>Three dozen zombies against one player, all immortal, for screenshots and benchmarks.</summary>
internal class Crowd : WaveArena
{
    /// <summary>The number of zombies.</summary>
    public const int Size = 36;

    private const float HugeHealth = 1e9f;

    /// <summary>Creates the room, with the bot playing.</summary>
    public static SceneObject Make() => Make(new Crowd(), new Bot());

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) => Enumerable.Range(0, Size).Select(static i => FirstZombieId + i % ZombieKinds);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (BattleManager.instance is not { } battle)
            return;
        Heal(battle.player);
        battle.enemys.ForEach(Heal);
    }

    private static void Heal(DetectorHandler? fighter)
    {
        if (fighter is { Stats.currentHp: > 0 and < HugeHealth })
            fighter.Stats.MaxHp = fighter.Stats.currentHp = HugeHealth;
    }
}
