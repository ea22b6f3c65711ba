namespace GreyBastion.Fight;

/// <summary>An enemy with a shield, immune to damage without an attacker, such as poison and traps, but not to exploding barrels.</summary>
public sealed class EnemyShieldDetectorHandler : DetectorHandler
{
    /// <inheritdoc/>
    public override void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        if (attacker != null || given?.skillType == SkillTreeType.Skill_OilTank)
            base.GetHit(attacker, hitPosition, given, mustGetHit);
    }
}
