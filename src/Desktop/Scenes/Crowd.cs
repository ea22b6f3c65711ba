namespace GreyBastion.Desktop;

/// <summary>Three dozen zombies against one player, and nobody dies: to look at, and to measure.</summary>
internal class Crowd : Arena
{
    /// <summary>How many there are.</summary>
    public const int Size = 36;

    private const float Endless = 1e9f;

    /// <summary>The room, with a script that plays.</summary>
    public static SceneObject Make() => Make(new Crowd(), new Bot());

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) => Enumerable.Range(0, Size).Select(static i => FirstDead + i % DeadKinds);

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
        if (fighter is { currentHp: > 0 and < Endless })
            fighter.MaxHp = fighter.currentHp = Endless;
    }
}
