using System.Runtime.InteropServices;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The hit pipeline, from contact to damage.</summary>
public partial class DetectorHandler
{
    private const float ShieldAngle = 45,
        OpenShieldAngle = 50,
        FallOff = 0.75f,
        FallOffTime = 0.5f;

    private double sameTypeResetTime;

    /// <summary>Handles a contact of this unit's weapon, kick or bullet.</summary>
    public void DamageAttach(in DetectData hit)
    {
        if (hit.target.Alive() is not { } thing)
            return;
        if (thing.Get<DetectorHandler>() is { } target)
        {
            if (IsAttachDamage(target, BattleManager.CurrentGameMode))
                DeliverHit(target, hit);
        }
        else if (thing.Get<IBreakable>() is { } item)
            item.BreakItem(warrior?.warriorAtk ?? 0);
        else if (thing.Get<IBystander>() is { } bystander)
        {
            PSEffectManager.BloodEffect(WeaponType.Punch, hit.hitPosition);
            SoundHandler.instance?.PlayWeaponHit(Owner, currentWeaponType, 0.4f);
            bystander.OnHurt();
        }
    }

    /// <summary>
    /// Handles a contact of a shot. An enemy's shot can land during its next move, and must hit with the power that it was fired with.
    /// </summary>
    public void DamageAttach(in DetectData hit, float power)
    {
        var movePower = Stats.damagePower;
        if (this.IsGameEnemy())
            Stats.SetDamagePower(power);
        DamageAttach(hit);
        if (this.IsGameEnemy())
            Stats.SetDamagePower(movePower);
    }

    /// <summary>Handles all contacts of a blast.</summary>
    public void DamageAttach(List<DetectData> hits, float power)
    {
        foreach (ref readonly var hit in CollectionsMarshal.AsSpan(hits))
            DamageAttach(hit with { isFromAfar = true }, power);
    }

    /// <summary>Damages every unit near a point, allies included.</summary>
    public void ExplosionDamage(Vector3 centre, float reach)
    {
        if (BattleManager.instance is not { } battle)
            return;
        Reach(battle.player);
        for (var i = battle.protectedObjects.Count - 1; i >= 0; i--)
            Reach(battle.protectedObjects[i]);
        for (var i = battle.enemys.Count - 1; i >= 0; i--)
            Reach(battle.enemys[i]);

        void Reach(DetectorHandler? unit)
        {
            if (unit is { IsDestroyed: false } && !unit.IsDead() && Vector3.Distance(unit.Owner.Position, centre) < reach)
                unit.GetHit(this, unit.Owner.Position + Vector3.UnitY, new DamageInfo { isFromAfar = true });
        }
    }

    /// <summary>Takes a hit from a unit, or without an attacker from a trap, a poison or a fall.</summary>
    /// <param name="attacker">The attacker.</param>
    /// <param name="hitPosition">The point of contact.</param>
    /// <param name="given">The damage, if the sender has already decided it.</param>
    /// <param name="mustGetHit">Whether invincibility is ignored. The dodge chance still applies.</param>
    public virtual void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        if (Cutscene.IsPlaying)
            return;
        var record = given ?? new DamageInfo();
        var skill = record.skillType;
        var combatSkill = CombatItemHelper.Find(skill);
        if (
            skill is not (SkillTreeType.Skill_CounterAttack or SkillTreeType.Backstab)
            && (_isDead || attacker?.IsDead() == true && attacker.zombieType != ZombieType.Boomer)
        )
            return;
        if (
            combatSkill?.Hit is not { IgnoresInvincibility: true }
            && record.type != DamageType.Bleeding
            && StaticGetHitHelper.InvincibleReturnChecking(this, mustGetHit, skill)
        )
            return;
        if (combatSkill?.Thrown == null && !record.isFromAfar && StaticGetHitHelper.IsCounterAttack(this, attacker, hitPosition))
            return;
        if (attacker != null && combatSkill?.Hit is not { IgnoresShields: true })
            Classify(attacker, hitPosition, ref record);
        if (!mustGetHit && StaticGetHitHelper.MissDamageReturnChecking(this, hitPosition))
            record.skillType = SkillTreeType.Miss;
        CalGetHit(attacker, hitPosition, record);
    }

    /// <summary>Computes the damage of a hit, or its block or miss.</summary>
    public virtual void CalGetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo given)
    {
        var (record, elements) = (given, default(ElementDamages));
        if (Stats.currentDodgeChangeRate * 100 > FormulaManagerNew.getNextMethodRandom(0, 100))
            given.skillType = SkillTreeType.Block;
        else
            StaticGetHitHelper.CalculateDamage(out record, out elements, this, attacker, given);
        var isBlast =
            CombatItemHelper.Find(record.skillType)?.Hit is { IsBlast: true } || record.type is DamageType.ThrowItem or DamageType.Bleeding;
        if (isBlast && given.skillType != SkillTreeType.Block)
            record.damage = (int)(WearDownSameType() / 100 * record.damage);

        if (given.skillType == SkillTreeType.Block)
            ShowBlock(hitPosition);
        else if (given.type == DamageType.ShieldBlock && given.skillType != SkillTreeType.Miss)
            BlockWithShield(attacker, hitPosition, record.damage);
        else if (given.skillType != SkillTreeType.Miss)
        {
            if (!isBlast && isDefending)
            {
                record.type = DamageType.Defense;
                Reduce(ref record, ref elements, 0.5f);
            }
            if (IsOnGuard)
            {
                record.isOnGuard = true;
                Reduce(ref record, ref elements, ShareTaken);
            }
            DoGetHit(attacker, hitPosition, record, elements);
        }

        static void Reduce(ref DamageInfo record, ref ElementDamages elements, float share)
        {
            record.damage = Rounding.Up(record.damage * share);
            for (var i = 0; i < elements.Count; i++)
                elements[i].damage = Rounding.Up(elements[i].damage * share);
        }
    }

    /// <summary>Applies damage and tells of it: health, cards, reaction and death.</summary>
    public virtual void DoGetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo record, ElementDamages elements)
    {
        var wasDead = _isDead;
        StaticGetHitHelper.ReducePlayerHP(this, attacker, ref record, ref elements);
        if (attacker != null)
            CardTriggers.RunHitCards(attacker, record);
        CardTriggers.RunCards(ConditionType.OnGetHit);
        StaticGetHitHelper.IntroLockPlayerHP(this);
        StaticGetHitHelper.AlertTarget(this, attacker);
        var hit = new Hit(this, attacker, record, elements, hitPosition, wasDead);
        HitEvents.TellHit(hit);
        GetHitReaction(attacker);
        if (Stats.currentHp > 0)
        {
            if (record.type != DamageType.Bounce)
                StaticGetHitHelper.GetHitAndKnockDownAnimation(this, attacker, record);
            StaticGetHitHelper.RefreshPlayerUIHpBarAndAddSP(this, attacker);
        }
        else if (!wasDead)
            Die(hit);
    }

    /// <summary>Runs after every damaging hit, for subclasses that react to it.</summary>
    protected virtual void GetHitReaction(DetectorHandler? attacker) { }

    /// <summary>What repeated blasts and burns still do, in percent: each one within half a second does a quarter less.</summary>
    private float WearDownSameType()
    {
        var left = Clock.Unpaused < sameTypeResetTime ? saveSameTypeDamagePercent : 100;
        saveSameTypeDamagePercent = left * FallOff;
        sameTypeResetTime = Clock.Unpaused + FallOffTime;
        return left;
    }

    /// <summary>Passes a hit on to its target, tagged with its kind.</summary>
    private void DeliverHit(DetectorHandler target, in DetectData hit)
    {
        var record = hit.damageInfo ?? new DamageInfo();
        var isTagged = hit.isGunFire || record is { type: DamageType.Follower } or { skillType: not SkillTreeType.None };
        var isSkill = !isTagged && (Plays(States.CombatSkill) || StaticGetHitHelper.isPlayingFastAttack(this));
        if (isSkill)
            record = new DamageInfo { skillType = (SkillTreeType)animatorHandler!.GetFloat(Parameters.CombatSkillType) };
        else if (hit is { isGunFire: true, damageInfo: null })
            record.skillType = SkillTreeType.isGunFire;
        // A follower strikes in the player's name, but not with his weapon.
        record.isFromAfar = hit.isFromAfar || hit.isFollower;
        target.GetHit(this, hit.hitPosition, record, mustGetHit: !isSkill && hit.damageInfo != null && Plays(States.Backstab_Kill));
    }

    /// <summary>Marks the hit as blocked by a shield, or as a rage or sprint attack.</summary>
    private void Classify(DetectorHandler attacker, Vector3 hitPosition, ref DamageInfo record)
    {
        if (shieldPoint is { } shield)
        {
            if (IsGameEnemy())
            {
                if (Angles.Between(shield.Forward, (hitPosition - shield.Position) with { Y = 0 }) <= ShieldAngle)
                {
                    (record.skillType, record.type) = (SkillTreeType.Block, DamageType.Block);
                    return;
                }
            }
            else if (
                animatorHandler?.GetBool(Parameters.IsTotalShield) == true
                && Angles.Between(Owner.Forward, attacker.Owner.Position - Owner.Position) <= OpenShieldAngle
            )
                record.type = DamageType.ShieldBlock;
        }
        if (record.skillType != SkillTreeType.None || record.type == DamageType.ShieldBlock)
            return;
        if (attacker.Plays(States.Skill))
            record.skillType = SkillTreeType.RageAttack;
        else if (attacker.Action.isSprintAttack || attacker.Plays(States.SprintAttack, States.SprintAttack_1, States.SprintAttack_2))
            record.skillType = SkillTreeType.SprintAttack;
    }

    private void ShowBlock(Vector3 hitPosition)
    {
        bodyNode?.HitReaction(hitPosition, WeaponType.Punch);
        PSEffectManager.DamageText(
            GameLanguageManager.GetStringById(BattleTexts.Block),
            DamageType.Block,
            hitPosition,
            isTakenByPlayer: true,
            toCheckDist: true
        );
        if (shieldPoint is { } shield)
            PSEffectManager.PSEffect("Blood_HitHeavyWeapon", shield.Position);
        SoundHandler.Play3DSound(Owner, "IvoSound/Block_" + SoundHandler.RandomVariant(3), 1);
    }

    /// <summary>Absorbs a hit with the energy shield at the cost of energy. A boss's heavy attack staggers the holder.</summary>
    private void BlockWithShield(DetectorHandler? attacker, Vector3 hitPosition, int damage)
    {
        Stats.currentFP -= Stats.MaxFP * damage * 0.2f * EquipGrowth.SkillDamageScale / MathF.Max(1, Stats.skillDamage);
        ShowBlock(hitPosition);
        ClipEffects.PlaySparks();
        attacker?.ClipEffects.PlaySparks();
        if (attacker is not { roleType: RoleType.Enemy_Boss, Controller.AttackPower: >= 1.2f })
            return;
        animatorHandler?.Play(States.Counter_BossBreak);
        v3rdPersonCamera.instance?.ShakeCamera(0.25f);
    }
}
