namespace GreyBastion.Game;

/// <summary>The blows that end it: from behind, and in answer to one that he turned away.</summary>
public sealed partial class EnemyAIHumanController
{
    private const float BehindBack = 0.5f, BackstabReach = 0.6f, BackstabAngle = 35, FrozenTime = 0.3f;

    /// <inheritdoc/>
    public override void CounterAttack(DetectorHandler target)
    {
        target.animatorHandler?.Set("CounterAttackType", 1);
        Finish(target, "CounterAttack", "CounterAttack_Dying");
    }

    /// <summary>Whether he stands in somebody's back, who can be struck down.</summary>
    public bool CanBackstab(DetectorHandler target)
    {
        var place = target.Owner;
        return !target.IsGameProtectedObject() && !detectorHandler.Plays("Attack_0", "Attack_1", "Attack_2", "Attack_3")
            && FormulaManager.IsMeleeWeapon((WeaponType)animatorHandler.GetFloat("WeaponType"))
            && target is { isInvincible: false, isBuffInvincible: false, canBackstab: true } && !target.IsInvincibleAnimation()
            && Vector3.Distance(place.Position - place.Forward * BehindBack, Owner.Position) <= BackstabReach
            && MathF.Abs(Full(Owner.Heading) - Full(place.Heading)) <= BackstabAngle;
    }

    private void BackstabKill(DetectorHandler target)
    {
        detectorHandler.savedLookatTarget = target.Owner;
        target.animatorHandler?.Set("OnStab", true);
        target.animatorHandler?.Set("BackstabType", (int)animatorHandler.GetFloat("WeaponType"));
        Finish(target, "Stab_Kill", "Backstab_Dying");
    }

    /// <summary>Both play their part of one clip, rooted for a moment so that they stay together.</summary>
    private void Finish(DetectorHandler target, string own, string theirs)
    {
        foreach (var unit in (ReadOnlySpan<DetectorHandler>)[target, detectorHandler])
        {
            unit.DeadToResetAnimator();
            if (unit.rigidBody is not { } body)
                continue;
            body.Freeze = Freeze.All;
            Tween.Delay(unit.Owner, FrozenTime, () => body.Freeze = Freeze.Rotation);
        }
        target.animatorHandler?.Play(theirs);
        animatorHandler.Play(own);
        TurnSpeed = 0;
        target.savedAttacker = detectorHandler;
        status = AIStatus.Hold;
    }

    /// <summary>
    /// Waits for the other's blow, if he faces him within reach; most of the time he thinks better of it.
    /// </summary>
    private void TakeStance()
    {
        var target = targetDetector!;
        var isFaced = MathF.Abs(MathF.Abs(Full(Owner.Heading) - Full(target.Owner.Heading)) - 180) <= 90;
        if (!target.IsGameProtectedObject() && TargetDistance <= getAttackStopDistance() && isFaced && Chance.Shared.Range(0, 101) <= 15 && detectorHandler.IsMeleeWeapon())
            animatorHandler.Set("CounterAttack", true);
        else
            NextAction();
    }
}
