namespace GreyBastion.Game;

/// <summary>The blow from behind that ends it.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float BACKSTAB_DISTANCE = 1.05f, BACKSTAB_ENEMY_ANGLE = 90, FrozenTime = 0.3f;

    /// <summary>Strikes somebody down from behind; the clips of both do the rest.</summary>
    public void BackstabKill(DetectorHandler? target)
    {
        if (target == null)
            return;
        fighter.savedLookatTarget = target.Owner;
        Freeze(fighter);
        fighter.DeadToResetAnimator();
        animator.Play("Stab_Kill");
        if (target.IsGameEnemy())
        {
            Freeze(target);
            target.DeadToResetAnimator();
            target.Hold();
            target.animatorHandler?.Set("OnStab", true);
            target.animatorHandler?.Set("BackstabType", (int)fighter.currentWeaponType);
            target.animatorHandler?.Play("Backstab_Dying");
            Owner.LookAt(target.Owner.Position);
            target.Owner.Heading = Owner.Heading;
            target.savedAttacker = fighter;
            fighter.CloseShield();
        }
        PSEffectManager.PSEffect("Backstab_Success", Owner.Position);
    }

    /// <summary>Whether somebody stands with his back to the player, close enough.</summary>
    public bool IsBehind(DetectorHandler target)
    {
        var place = target.Owner;
        return Vector3.Distance(place.Position - place.Forward * 0.5f, Owner.Position) <= BACKSTAB_DISTANCE
            && Angles.Between(-place.Forward, Owner.Position - place.Position) <= BACKSTAB_ENEMY_ANGLE;
    }

    /// <summary>Two presses in ten find the gap in an enemy's armour; other players never notice.</summary>
    private bool TryBackstab()
    {
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
        {
            if (enemy.IsDestroyed || !enemy.Owner.IsActiveInWorld || enemy.IsDead() || !enemy.canBackstab || enemy.animatorHandler?.GetBool("PreDead") == true
                || enemy.IsInvincibleAnimation() || enemy.isInvincible || enemy.isBuffInvincible || enemy.isRollInvincible)
                continue;
            var isEnemy = enemy.IsGameEnemy();
            if (isEnemy ? enemy.IsHeld || Chance.Shared.Range(0, 10) > 1 : enemy.isDefending)
                continue;
            if (!IsBehind(enemy))
                continue;
            BackstabKill(enemy);
            if (isEnemy)
                ResetAttackCombo();
            return true;
        }
        return false;
    }

    private static void Freeze(DetectorHandler unit)
    {
        if (unit.rigidBody is not { } body)
            return;
        body.Freeze = Engine.Freeze.All;
        Tween.Delay(unit.Owner, FrozenTime, () => body.Freeze = Engine.Freeze.Rotation);
    }
}
