namespace GreyBastion.Fight;

/// <summary>The methods that are called after hits and kills, in this order.</summary>
internal static class HitEvents
{
    private static readonly Listener[] onHit = [HitEffects.Show, HitFeedback.OnHit, HitSounds.OnHit, HitStatistics.OnHit];

    /// <summary>The counters come before the mission, so that a challenge counts the blow that wins it.</summary>
    private static readonly Listener[] onEnemyKilled =
    [
        HitSounds.OnEnemyKilled,
        HitStatistics.OnEnemyKilled,
        BattleManager.OnEnemyKilled,
        KillRewards.OnEnemyKilled,
    ];

    private delegate void Listener(in Hit hit);

    /// <summary>Tells that a fighter was hit.</summary>
    public static void TellHit(in Hit hit)
    {
        foreach (var listener in onHit)
            listener(hit);
    }

    /// <summary>Tells that an enemy died of a hit.</summary>
    public static void TellEnemyKilled(in Hit hit)
    {
        foreach (var listener in onEnemyKilled)
            listener(hit);
    }
}
