namespace GreyBastion.Fight;

/// <summary>
/// A protected NPC or object. By default every hit costs it one health point, whatever the damage. While the player lies dead, none does.
/// </summary>
public abstract class ProtectedDetectorHandler : DetectorHandler
{
    private const float HitVolume = 0.6f;

    /// <summary>The share of the attacker's attack value that a hit costs it instead, if that is more.</summary>
    public float DamageShare { get; init; }

    /// <summary>How many hits it can take.</summary>
    protected float MaxHits => warrior?.warriorMaxHp ?? 1;

    /// <inheritdoc/>
    public override void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        if (_isDead || attacker == null || BattleBase.instance is { onMission: false })
            return;
        PSEffectManager.HitEffect(hitPosition, attacker.currentWeaponType);
        SoundHandler.instance?.PlayWeaponHit(Owner, attacker.currentWeaponType, HitVolume);
        Stats.currentHp = MathF.Max(0, Stats.currentHp - MathF.Max(1, attacker.Stats.currentAttack * DamageShare));
        hpBar?.RefreshHpBar(Stats.currentHp / MaxHits);
        OnWounded(attacker, hitPosition);
        if (Stats.currentHp > 0)
            return;
        _isDead = true;
        SoundHandler.instance?.PlayDeadByGender(Owner, warrior?.gender ?? 0);
        OnBroken(true);
    }

    /// <inheritdoc/>
    public override void RespawnCharacter(bool changeSP)
    {
        _isDead = false;
        Stats.currentHp = MaxHits;
        OnBroken(false);
        hpBar?.RefreshHpBar(1);
    }

    /// <summary>It was hit.</summary>
    protected abstract void OnWounded(DetectorHandler attacker, Vector3 hitPosition);

    /// <summary>It broke down, or stands again.</summary>
    protected abstract void OnBroken(bool isBroken);
}
