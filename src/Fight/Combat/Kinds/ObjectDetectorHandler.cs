namespace GreyBastion.Fight;

/// <summary>An object that takes plain damage: no dodge, armour or blood. Its explosion shows when it is destroyed.</summary>
public class ObjectDetectorHandler : DetectorHandler
{
    /// <summary>What appears when its health is gone.</summary>
    public SceneObject? BombObject
    {
        get => field.Alive();
        set;
    }

    /// <inheritdoc/>
    public override void GetHit(DetectorHandler? attacker, Vector3 hitPosition, DamageInfo? given = null, bool mustGetHit = false)
    {
        if (_isDead || attacker == null && given == null)
            return;
        var record = given ?? new DamageInfo();
        var isSkill = attacker != null && StaticGetHitHelper.isSkill(record.skillType);
        if (isSkill)
            StaticGetHitHelper.CalculateDamage(out record, out _, this, attacker, record);
        else if (attacker != null && record.damage == 0)
            record = FormulaManager.CalculateRealDamageByObject(attacker.Stats, Stats);
        var elements = default(ElementDamages);
        if (attacker != null)
            PSEffectManager.HitEffect(hitPosition, StaticGetHitHelper.WeaponOf(attacker, given ?? new()));
        if (attacker != null && !isSkill)
        {
            foreach (var element in (ReadOnlySpan<ElementType>)[ElementType.Fire, ElementType.Ice, ElementType.Light])
                elements.Add(FormulaManager.CalculateElementDamage(attacker.Stats, Stats, element));
        }
        Stats.currentHp -= record.damage;
        var over = Owner.Position + Vector3.UnitY;
        PSEffectManager.DamageText(record.damage, record.type, over, isTakenByPlayer: false, toCheckDist: true);
        for (var i = 0; i < elements.Count; i++)
        {
            Stats.currentHp -= elements[i].damage;
            PSEffectManager.DamageText(
                elements[i].damage,
                elements[i].type,
                over,
                isTakenByPlayer: false,
                toCheckDist: true,
                delay: 0.15f * (i + 1)
            );
        }
        Stats.currentHp = MathF.Max(0, Stats.currentHp);
        OnDamaged();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        Owner.Tag = "ProtectedObject";
        if (BattleManager.CurrentGameMode is not (MultiPlayMode.Pvp_AttackDefence or MultiPlayMode.Coop_Defence))
            roleType = RoleType.Object;
    }

    /// <summary>It lost health.</summary>
    protected virtual void OnDamaged()
    {
        if (Stats.currentHp <= 0 && BombObject is { } bomb)
            bomb.IsActive = true;
    }
}
