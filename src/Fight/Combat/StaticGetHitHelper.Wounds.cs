namespace GreyBastion.Fight;

public static partial class StaticGetHitHelper
{
    private const float RageForWound = 2;

    /// <summary>Subtracts a hit from the target's health, after damage reflection and the cards of both units.</summary>
    public static void ReducePlayerHP(DetectorHandler target, DetectorHandler? attacker, ref DamageInfo record, ref ElementDamages elements)
    {
        if (attacker != null && attacker != target && target.toRoar > 0)
            ReflectDamage(target, attacker, ref record);
        var before = target.Stats.currentHp / target.Stats.MaxHp;
        if (attacker != null && before < attacker.Stats.currentHp / attacker.Stats.MaxHp)
        {
            attacker.CardTriggers.RunCards(ConditionType.LowHpEnemy, ref record.damage);
            for (var i = 0; i < elements.Count; i++)
                attacker.CardTriggers.RunCards(ConditionType.LowHpEnemy, ref elements[i].damage);
        }
        target.Stats.currentHp = MathF.Max(0, target.Stats.currentHp - record.damage);
        for (var i = 0; i < elements.Count; i++)
            target.Stats.currentHp = MathF.Max(0, target.Stats.currentHp - elements[i].damage);
        target.CardTriggers.RunCards(ConditionType.LowHpSelf, before, target.Stats.currentHp / target.Stats.MaxHp);
    }

    /// <summary>Keeps the player alive in the intro.</summary>
    public static void IntroLockPlayerHP(DetectorHandler target)
    {
        if (target.roleType == RoleType.Player && BattleBase.instance is { questType: QuestType.Intro })
            target.Stats.currentHp = MathF.Max(1, target.Stats.currentHp);
    }

    /// <summary>Lets a target know who hit it.</summary>
    public static void AlertTarget(DetectorHandler target, DetectorHandler? attacker)
    {
        if (BattleManager.CurrentGameMode != MultiPlayMode.None)
            target.hpBar?.RefreshHpBar(target.Stats.HpBarValue);
        else if (target.IsGameEnemy() && attacker != null)
            target.Controller?.OnHitBy(attacker);
    }

    /// <summary>Updates the target's health bar and gives it a little rage.</summary>
    public static void RefreshPlayerUIHpBarAndAddSP(DetectorHandler target, DetectorHandler? attacker)
    {
        if (target.IsGameEnemy())
            target.hpBar?.RefreshHpBar(target.Stats.HpBarValue);
        if (attacker != null && attacker != target)
            target.AddPlayerSP(RageForWound);
    }

    private static void ReflectDamage(DetectorHandler target, DetectorHandler attacker, ref DamageInfo record)
    {
        var share = target.toRoar * 0.01f;
        var thrownBack = new DamageInfo((int)(record.damage * share), DamageType.Normal);
        record.damage = (int)((1 - share) * record.damage);
        target.toRoar = 0;
        target.Get<BuffDetectorHandler>()?.RemoveRoarBuff();
        if (BattleManager.IsPlayedAlone)
            attacker.TakeDamage(target, target.Owner.Position, thrownBack, default);
    }
}
