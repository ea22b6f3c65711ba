namespace GreyBastion.Game;

/// <summary>Blows that clips of pairs deal: from behind, turned back, and the wave that a counter sends out.</summary>
public partial class DetectorHandler
{
    private const float WaveReach = 4, WaveDelay = 0.3f;

    /// <summary>Holds his body in its place for a moment.</summary>
    public void FreezeFor(float seconds)
    {
        if (rigidBody is not { } body)
            return;
        body.Freeze = Freeze.All;
        Tween.Delay(Owner, seconds, () => body.Freeze = Freeze.Rotation);
    }

    /// <summary>The blow from behind goes in.</summary>
    public void BackStabDamage() => TakeFromPartner(SkillTreeType.Backstab);

    /// <summary>His own blow comes back to him.</summary>
    public void CounterAttackDamage() => TakeFromPartner(SkillTreeType.Skill_CounterAttack);

    /// <summary>Turning a blow back sends out a wave that throws enemies off balance and breaks things near by.</summary>
    public void StartCounterAttack()
    {
        PSEffectManager.PSEffect("CounterAttack_AirExplosion", Owner.Position + Vector3.UnitY);
        Tween.Delay(Owner, WaveDelay, () =>
        {
            if (BattleManager.instance is not { } battle)
                return;
            if (!IsGameProtectedObject() && !Plays("Skill"))
                foreach (var enemy in battle.enemys)
                    if (IsSwayedBy(enemy))
                        enemy.Sway(this);
            foreach (var item in battle.breakableItems.ToArray())
                if (item is Behaviour { IsDestroyed: false } thing && !item.isBroken && Vector3.Distance(thing.Owner.Position, Owner.Position) <= WaveReach)
                    item.BreakItem(0);
        });
    }

    private bool IsSwayedBy(DetectorHandler enemy) =>
        !enemy.IsDestroyed && !enemy.IsDead() && enemy.teamIndex != teamIndex && enemy.roleType != RoleType.Enemy_Boss && Vector3.Distance(enemy.Owner.Position, Owner.Position) <= WaveReach
        && !enemy.IsInvincibleAnimation() && !enemy.isRollInvincible && !enemy.Plays("CounterAttack");

    private void Sway(DetectorHandler from)
    {
        if (animatorHandler is not { } animator)
            return;
        var place = Vector3.Transform(from.Owner.Position - Owner.Position, Quaternion.Inverse(Owner.Rotation));
        DeadToResetAnimator();
        animator.Set("Axis_HitHorizontal", -place.X);
        animator.Set("Axis_HitVertical", place.Z);
        animator.Set("GetHit", true);
        animator.Set("GetHitType", 2);
        animator.Play("GetHit");
        animator.Play("GetHit", 3, 1);
    }

    private void TakeFromPartner(SkillTreeType blow)
    {
        if (savedAttacker is not { } attacker)
            return;
        var place = Owner.Position + Vector3.UnitY * 1.5f;
        GetHit(attacker, place, new DamageInfo { skillType = blow }, mustGetHit: true);
        PSEffectManager.BloodEffect(attacker.currentWeaponType, place, isDead: true);
        SoundHandler.Play3DSound(Owner, "Attack/Blood" + SoundHandler.OneOf(4), 0.6f);
        if (attacker.IsPlayer)
            v3rdPersonCamera.instance?.ShakeCamera(0.25f);
    }
}
