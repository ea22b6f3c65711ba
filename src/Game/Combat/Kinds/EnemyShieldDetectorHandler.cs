namespace GreyBastion.Game;

/// <summary>An enemy behind a shield: what nobody strikes, poison and traps, does him no harm.</summary>
public sealed class EnemyShieldDetectorHandler : DetectorHandler
{
    /// <inheritdoc/>
    public override void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        if (attacker != null)
            base.GetHit(attacker, hitPosition, given, mustGetHit);
    }
}
