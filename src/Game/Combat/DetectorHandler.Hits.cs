namespace GreyBastion.Game;

/// <summary>What happens when something that hurts meets somebody.</summary>
public partial class DetectorHandler
{
    /// <summary>Something of his met something: a blade, a boot, a bullet.</summary>
    public void DamageAttach(in DetectData hit)
    {
        if (hit.target.Get<DetectorHandler>() is not { } target || target.IsDead() || !IsAttachDamage(target, BattleManager.CurrentGameMode))
            return;
        target.GetHit(this, hit.hitPosition);
        Impact.Land(this, target);
    }

    /// <summary>Somebody strikes him.</summary>
    public virtual void GetHit(DetectorHandler attacker, Vector3 hitPosition)
    {
        if (isInvincible || isBuffInvincible || isRollInvincible || IsInvincibleAnimation())
            return;
        lastAttacker = attacker;
        var damage = FormulaManager.CalculateRealDamage(attacker, this, SkillTreeType.None);
        currentHp -= damage.damage;
        currentHitTime = 1;
        SoundHandler.instance?.PlayWeaponHit(Owner, attacker.currentWeaponType, 1);
        PSEffectManager.PSEffect("Hit", hitPosition);
        PSEffectManager.PSEffect(attacker.isSprintAttack ? "Blood_HitHeavyWeapon" : "Blood_MiddleWeapon", hitPosition);
        animatorHandler?.Set("GetHitType", GetHitType(attacker.currentWeaponType));
        var way = Vector3.Transform(Owner.Position - attacker.Owner.Position, Quaternion.Inverse(Owner.Rotation));
        animatorHandler?.Set("Axis_HitHorizontal", MathF.Sign(way.X));
        animatorHandler?.Set("Axis_HitVertical", MathF.Sign(way.Z));
        if (canGetHit_)
            animatorHandler?.Play("GetHit");
        PSEffectManager.TextEffect($"{damage.damage}", damage.type == DamageType.Critical ? Colour.Hex(0xFFD152) : Colour.White, hitPosition + new Vector3(0, 0.5f, 0), 50);
    }

    /// <summary>Forgets whatever the animator was asked to do.</summary>
    public virtual void DeadToResetAnimator()
    {
        foreach (var parameter in (ReadOnlySpan<string>)["Run", "Roll", "Attack", "Skill", "GetHit", "SprintAttack", "HeavyAttack", "CounterAttack", "Reloading", "SubAction", "CombatSkill"])
            animatorHandler?.Set(parameter, false);
    }
}
