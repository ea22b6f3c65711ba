namespace GreyBastion.Game;

/// <summary>Dying, and what is left of the body.</summary>
public partial class DetectorHandler
{
    private const float BodyRests = 0.5f, BarGoes = 1, BodySinks = 3.5f, SinkTime = 6, Standstill = 0.01f;

    private static readonly string[] humanRequests = ["Attack", "Run", "Roll", "GetHit", "Walk", "Defense", "Skill", "Falling"], playerRequests =
    [
        "CounterAttack", "Pickup", "OpenTreasure", "GunAttack", "RifleAttack", "PowerUp", "Run", "Dash", "Roll", "GetHit", "Defense", "Skill", "ChangeWeapon", "Climb", "Falling", "RemoveBomb", "PvpSkill",
        "Attack", "SprintAttack", "HeavyAttack", "Reloading", "SubAction", "CombatSkill",
    ];

    /// <summary>What each kind may have been asked to do.</summary>
    private static readonly Dictionary<RoleType, string[]> requests = new()
    {
        [RoleType.Player] = playerRequests,
        [RoleType.Pvp_Player] = playerRequests,
        [RoleType.Pvp_AI] = playerRequests,
        [RoleType.Enemy_Normal] = humanRequests,
        [RoleType.Enemy_Invader] = humanRequests,
        [RoleType.Enemy_Boss] = humanRequests,
        [RoleType.Enemy_LordOfTheFloor] = humanRequests,
        [RoleType.Enemy_Zombie] = ["Attack", "Run", "OtherAction"],
    };

    /// <summary>Hardly moves for a moment, as long as a weapon's weight lasts.</summary>
    public void Trigger_SlowMotion(WeaponType weapon) => StandStill(Impact.StopOf(weapon));

    /// <summary>Hardly moves for a moment.</summary>
    internal void StandStill(float seconds)
    {
        if (animatorHandler is not { } animator || slowMotionBuff >= seconds)
            return;
        slowMotionBuff = seconds;
        animator.Speed = Standstill;
    }

    /// <summary>A zombie's own way to die; others have none.</summary>
    public virtual void ZombieDead(DetectorHandler? attacker) { }

    /// <summary>Dies as part of a story, without anybody's blow.</summary>
    public virtual void GoToDie()
    {
        _isDead = true;
        PSEffectManager.BloodEffect(WeaponType.Punch, Owner.Position + Vector3.UnitY, isDead: true);
        animatorHandler?.Set("Dead", true);
        hpBar?.RefreshHpBar(HpBarValue);
    }

    /// <summary>Takes the player's life at once, as when his air is gone.</summary>
    public void DirectlySetPlayerToDead()
    {
        if (!IsPlayer || _isDead)
            return;
        _isDead = true;
        currentHp = 0;
        BattleManager.instance?.GameOver(0);
        DeadToResetAnimator();
        animatorHandler?.Set("Dead", true);
        animatorHandler?.Set("PreDead", false);
        characterJoystickHandler?.ResetJoystick();
        SoundHandler.instance?.PlayDeadByGender(Owner, warrior?.gender ?? 0);
    }

    /// <summary>Kills an enemy for the player whatever his strength, as when he falls out of the level.</summary>
    public void DirectlyDestoryEnemy() =>
        DoGetHit(BattleManager.instance?.player, Owner.Position + Vector3.UnitY, new DamageInfo(Whole.Nearest(MaxHp * 2), DamageType.Normal), default);

    /// <summary>A corpse lies for a while, then sinks into the floor and is gone.</summary>
    public void DeadToDestoryEnemy() => Tween.Delay(Owner, BodySinks, () =>
    {
        FormulaManager.SetLayer(Owner, Layers.Default);
        Tween.Move(Owner, Owner.Position - Vector3.UnitY, SinkTime).Then(() =>
        {
            BattleManager.instance?.enemys.Remove(this);
            Owner.Destroy();
        });
    });

    /// <summary>The body stops being in the way, and its bar goes.</summary>
    internal void LieDown()
    {
        Tween.Delay(Owner, BodyRests, () => SetSolid(false));
        if (roleType != RoleType.Enemy_Zombie)
            Tween.Delay(Owner, BarGoes, DelayDisable);
    }

    /// <summary>Takes the bar of somebody dead away.</summary>
    public void DelayDisable() => (bossHpBar ?? hpBar)?.DisableHpBar();

    /// <summary>Forgets whatever the animator was asked to do.</summary>
    public virtual void DeadToResetAnimator()
    {
        DisableAllWeaponTrails();
        if (animatorHandler is not { } animator)
            return;
        foreach (var parameter in requests.GetValueOrDefault(roleType, []))
            animator.Set(parameter, false);
        if (canBackstab)
            animator.Set("CounterAttack", false);
        if (roleType is not (RoleType.Player or RoleType.Pvp_Player or RoleType.Pvp_AI))
            return;
        animator.SetLayerWeight(1, 0);
        animator.SetLayerWeight(2, 0);
        if (characterJoystickHandler is { } hand)
            hand.onSkill = false;
    }

    private void Die(DetectorHandler? attacker, in DamageInfo record)
    {
        _isDead = true;
        ZombieDead(attacker);
        StaticGetHitHelper.SetupDead(this, attacker, isThrown: Impact.Fell(attacker, this));
        if (!IsGameEnemy() || roleType == RoleType.Pvp_AI)
        {
            _isDead = StaticGetHitHelper.SetupPlayerDead(this);
            return;
        }
        StaticGetHitHelper.SetupEnemyDead(this);
        DropItem(attacker);
        if (BattleManager.IsPlayedAlone)
            BattleQuestCounterManager.instance.AddKillType(record.skillType);
        if (SaveDataManager.HasProfile)
            SaveDataManager.GetProfile().totalKill++;
    }

    private void SetSolid(bool isSolid)
    {
        if (rigidBody is { } body)
            body.IsKinematic = !isSolid;
        if (collider is { } shape)
            shape.IsEnabled = isSolid;
    }
}
