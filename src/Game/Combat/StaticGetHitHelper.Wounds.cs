/*
 * Takes a hit off the target's health and then shows it. ReducePlayerHP changes the damage record
 * and the elements by reference, so GetHitTextAndPSEffect must come later to show the final
 * numbers and to see whether the target fell. IntroLockPlayerHP also belongs after the
 * subtraction, since it lifts an emptied health back to 1. Reflection happens inside
 * ReducePlayerHP and can start a second hit, on the attacker.
 */
namespace GreyBastion.Game;

public static partial class StaticGetHitHelper
{
    private const float RageForWound = 2;

    /// <summary>Subtracts a hit from the target's health, after damage reflection and the cards of both units.</summary>
    public static void ReducePlayerHP(DetectorHandler target, DetectorHandler? attacker, ref DamageInfo record, ref ElementDamages elements)
    {
        // Comes first, so that the cards and the subtraction work on what reflection leaves.
        if (attacker != null && target.toRoar > 0)
            ReflectDamage(target, attacker, ref record);
        // Shares of full health are compared, not points: a target at 40 of 100 (0.4) counts as
        // low against an attacker at 90 of 200 (0.45).
        var before = target.currentHp / target.MaxHp;
        if (attacker != null && before < attacker.currentHp / attacker.MaxHp)
        {
            attacker.CardTriggers.RunCards(ConditionType.LowHpEnemy, ref record.damage);
            for (var i = 0; i < elements.Count; i++)
                attacker.CardTriggers.RunCards(ConditionType.LowHpEnemy, ref elements[i].damage);
        }
        var counters = BattleQuestCounterManager.instance;
        // Health stops at 0, but the counters below take the full damage: a hit of 50 on 30 health
        // adds 50.
        target.currentHp = MathF.Max(0, target.currentHp - record.damage);
        // Burning and poison lower the health without counting as hits suffered.
        if (target.IsPlayer && record.type is not (DamageType.Burning or DamageType.Poisoned))
        {
            counters.AddCounter(QuestCounterType.Suffer_Hit_Time, 1);
            counters.AddCounter(QuestCounterType.Suffer_Hit_TotalDamage, record.damage);
            counters.AddCounter(QuestCounterType.GetHit_Less_15, 1);
            counters.AddCounter(QuestCounterType.GetHit_Less_20, 1);
        }
        // Elements add to the total damage suffered but not to the number of hits.
        for (var i = 0; i < elements.Count; i++)
        {
            target.currentHp = MathF.Max(0, target.currentHp - elements[i].damage);
            if (target.IsPlayer)
                counters.AddCounter(QuestCounterType.Suffer_Hit_TotalDamage, elements[i].damage);
        }
        // Runs after all subtractions, with the share before and after, so the cards can see which
        // threshold the whole hit crossed.
        target.CardTriggers.RunCards(ConditionType.LowHpSelf, before, target.currentHp / target.MaxHp);
    }

    /// <summary>Keeps the player alive in the intro.</summary>
    public static void IntroLockPlayerHP(DetectorHandler target)
    {
        if (target.roleType == RoleType.Player && BattleBase.instance is { questType: QuestType.Intro })
            target.currentHp = MathF.Max(1, target.currentHp);
    }

    /// <summary>Shows a hit's blood, sparks and numbers. On a corpse only strong attacks show numbers.</summary>
    /// <param name="wasDead">Whether the target was already dead.</param>
    public static void GetHitTextAndPSEffect(
        DetectorHandler target,
        DetectorHandler? attacker,
        in DamageInfo record,
        in ElementDamages elements,
        Vector3 hitPosition,
        bool wasDead
    )
    {
        // Only with no multiplayer mode does a struck enemy learn here who attacked it; in the
        // other modes its bar is refreshed instead.
        if (BattleManager.CurrentGameMode != MultiPlayMode.None)
            target.hpBar?.RefreshHpBar(target.HpBarValue);
        else if (target.IsGameEnemy() && attacker != null)
            target.Controller?.FoundedTarget(attacker);
        var kind = FormulaManager.getAtkType(record.type);
        if (attacker != null)
        {
            PSEffectManager.BloodEffect(attacker.currentWeaponType, hitPosition, target.currentHp <= 0, target.isMachineModel ? 1 : 0);
            if (kind <= 2)
                PSEffectManager.HitEffect(hitPosition, attacker.currentWeaponType, attacker.getWeaponElement());
        }
        // Blood and sparks above appear on a corpse too; weaker attacks stop here, before the
        // numbers.
        if (wasDead && record.type is not (DamageType.Skill or DamageType.SprintAttack or DamageType.Backstab))
            return;
        var isGunFire = record.skillType == SkillTreeType.isGunFire;
        // Says that the attacker is not on the player's side; distance plays no part. Without an
        // attacker it is false.
        var isFar = attacker != null && !IsPlayerSide(attacker);
        if (record.type is not (DamageType.NoDamage or DamageType.Bounce))
            PSEffectManager.DamageText(record.damage, record.type, hitPosition, IsPlayerSide(target), isFar, isGunFire);
        // Each number waits 0.15 seconds longer than the one before, the first at 0.15 and the
        // second at 0.3, so that they do not cover each other.
        for (var i = 0; i < elements.Count; i++)
            PSEffectManager.DamageText(
                elements[i].damage,
                elements[i].type,
                hitPosition,
                IsPlayerSide(target),
                isFar,
                isGunFire,
                delay: (i + 1) * 0.15f
            );
        // A body without health does not flinch, even under a strong attack.
        if (attacker == null || target.currentHp <= 0)
            return;
        var isFollower = record.type == DamageType.Follower;
        // A follower's hit does not use the attacker's weapon: a followerAttackType other than 0
        // reacts as to a two-handed sword, 0 as to a rifle.
        target.bodyNode?.HitReaction(
            hitPosition,
            !isFollower ? attacker.currentWeaponType
                : record.followerAttackType != 0 ? WeaponType.TwoHandSword
                : WeaponType.TwoHandRifle,
            isFollower
        );
    }

    /// <summary>Updates the target's health bar and gives it a little rage.</summary>
    public static void RefreshPlayerUIHpBarAndAddSP(DetectorHandler target, DetectorHandler? attacker)
    {
        if (target.IsGameEnemy())
            target.hpBar?.RefreshHpBar(target.HpBarValue);
        // Damage without an attacker, or done to oneself, gives no rage.
        if (attacker != null && attacker != target)
            target.AddPlayerSP(RageForWound);
    }

    private static void ReflectDamage(DetectorHandler target, DetectorHandler attacker, ref DamageInfo record)
    {
        // toRoar is a percentage. At 30, a hit of 101 throws back 30 and leaves 70: both parts are
        // cut to whole numbers, so a point can vanish.
        var share = target.toRoar * 0.01f;
        var thrownBack = new DamageInfo((int)(record.damage * share), DamageType.Normal);
        record.damage = (int)((1 - share) * record.damage);
        // Spent before the counter-hit below, so nothing that DoGetHit sets off can reflect with
        // the same roar again.
        target.toRoar = 0;
        target.Get<BuffDetectorHandler>()?.RemoveRoarBuff();
        // When not played alone, the target's damage is still reduced, but nothing is dealt to the
        // attacker here.
        if (BattleManager.IsPlayedAlone)
            attacker.DoGetHit(target, target.Owner.Position, thrownBack, default);
    }
}
