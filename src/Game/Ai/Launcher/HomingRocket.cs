namespace GreyBastion.Game;

/// <summary>The rocket of the iron lady. In the game of kings it only hangs over her for a moment, three times as large.</summary>
public sealed record HomingRocket : Shot
{
    private const string Effect = "RocketMissile";
    private const float Shown = 1, Large = 3;

    private static readonly Lob rocket = new(Effect, 1) { Aim = Aims.AtEnemy, Shake = 0.05f };

    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        if (BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing)
            PSEffectManager.PSEffect(Effect, launch.Muzzle.Position, size: Large, seconds: Shown);
        else if (launch.Sender.Mind == null || launch.Target != null)
            rocket.Fire(launch);
    }
}
