namespace GreyBastion.Game;

/// <summary>A zombie as a fighter: some of them burst when they go.</summary>
public sealed class ZombieDetectorHandler : DetectorHandler
{
    private const float BurstReach = 5, BurstPower = 3, BarGoes = 1, BodyRests = 10;

    /// <summary>Whom it holds in its teeth.</summary>
    public DetectorHandler? biteTarget { get => field.Alive(); set; }

    /// <summary>It dies: torn off its prey, and without anybody's blow a boomer takes others along.</summary>
    public override void ZombieDead(DetectorHandler? attacker)
    {
        Mind?.StartDead();
        (Mind as EnemyAIController)?.respwaningTime = -1;
        DeadToResetAnimator();
        Tween.Delay(Owner, BarGoes, DelayDisable);
        if (attacker != null || zombieType != ZombieType.Boomer)
        {
            DeadToDestoryEnemy();
            return;
        }
        BoomerDead();
        Tween.Delay(Owner, BodyRests, DeadToDestoryEnemy);
    }

    /// <summary>Called by the clips of bites.</summary>
    public void BiteBloodEffect()
    {
        if (bodyNode?.HeadPoint is { } mouth)
            PSEffectManager.BloodEffect(WeaponType.HeavyToolWeapon, mouth.Position);
    }

    /// <summary>It bursts. Friend and foe alike are hurt, and nothing is left of its body.</summary>
    private void BoomerDead()
    {
        PSEffectManager.PSEffect("Explosion", Owner.Position + Vector3.UnitY);
        SetDamagePower(BurstPower);
        ExplosionDamage(Owner.Position, BurstReach);
        v3rdPersonCamera.instance?.ShakeCamera(0.2f);
        if (bodyNode is { } body)
            body.skinBody.IsEnabled = false;
    }
}
