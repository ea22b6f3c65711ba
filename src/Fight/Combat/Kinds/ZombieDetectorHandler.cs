namespace GreyBastion.Fight;

/// <summary>The combat component of zombies. Boomers explode when they die.</summary>
public sealed class ZombieDetectorHandler : DetectorHandler
{
    private const float ExplosionRadius = 5,
        ExplosionPower = 3,
        HideBarDelay = 1,
        CorpseTime = 10;

    /// <summary>Handles the zombie's death. A boomer that dies without an attacker explodes.</summary>
    public override void ZombieDead(DetectorHandler? attacker)
    {
        Controller?.StartDead();
        DeadToResetAnimator();
        Tween.Delay(Owner, HideBarDelay, DelayDisable);
        if (attacker != null || zombieType != ZombieType.Boomer)
        {
            DestroyDeadEnemy();
            return;
        }
        BoomerDead();
        Tween.Delay(Owner, CorpseTime, DestroyDeadEnemy);
    }

    /// <summary>Explodes, damaging friend and foe, and hides the body.</summary>
    private void BoomerDead()
    {
        PSEffectManager.PSEffect("Explosion", Owner.Position + Vector3.UnitY);
        Stats.SetDamagePower(ExplosionPower);
        ExplosionDamage(Owner.Position, ExplosionRadius);
        v3rdPersonCamera.instance?.ShakeCamera(0.2f);
        if (bodyNode is { } body)
            body.skinBody.IsEnabled = false;
    }
}
