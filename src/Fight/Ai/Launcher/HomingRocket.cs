namespace GreyBastion.Fight;

/// <summary>A boss's homing rocket. In the zombie king mode it is only shown above the boss briefly, at triple size.</summary>
public sealed record HomingRocket : Shot
{
    private const string Effect = "RocketMissile";
    private const float Shown = 1,
        Large = 3;

    private static readonly LobbedShot rocket = new(Effect, 1) { Aim = ShotAiming.AtEnemy, Shake = 0.05f };

    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        if (BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing)
            PSEffectManager.PSEffect(Effect, context.Muzzle.Position, size: Large, seconds: Shown);
        else if (context.Sender.Controller == null || context.Target != null)
            rocket.Fire(context);
    }
}
