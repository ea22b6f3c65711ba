namespace GreyBastion.Fight;

/// <summary>Summons enemies on both sides of the shooter, up to a limit of living ones.</summary>
/// <param name="Template">The unit that is summoned.</param>
/// <param name="MaxAlive">How many of them may live at once.</param>
public sealed record SummonShot(int Template, int MaxAlive) : Shot
{
    private const string Effect = "Summon_Follower";
    private const float Distance = 2.5f;

    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        var summoner = context.Sender.Owner;
        PSEffectManager.PSEffectWithPositionOnly(Effect, context.Muzzle.Position, summoner.Rotation);
        var free = MaxAlive - BattleManager.instance!.enemys.Count(enemy => !enemy.IsDestroyed && enemy.id == Template && !enemy.IsDead());
        foreach (var side in ((ReadOnlySpan<int>)[1, -1])[..Math.Clamp(free, 0, 2)])
        {
            var point = new SceneObject("Summon")
            {
                Position = World.Current.WalkMap.Nearest(summoner.Position + summoner.Right * (side * Distance)),
                Rotation = summoner.Rotation,
            };
            if (BattleEnemySpawningHandler.instance?.Summon(Template, point) != null)
                PSEffectManager.PSEffect(Effect, point.Position);
        }
    }
}
