using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// The combat component of a unit: its stats, hits and damage. Clip events and state hooks call it; subclasses override what
/// differs.
/// </summary>
public partial class DetectorHandler : AbilitiesData
{
    /// <summary>The fighter's animator; things have none.</summary>
    public Animator? animatorHandler => field ??= Get<Animator>();

    /// <summary>The fighter's rig.</summary>
    public BodyNode? bodyNode => field ??= Get<BodyNode>();

    /// <summary>The unit's collider.</summary>
    public Collider? collider => field ??= Get<Collider>();

    /// <summary>The unit's physics body.</summary>
    public Body? rigidBody => field ??= Get<Body>();

    /// <summary>Applies root motion and knockback.</summary>
    public CharacterMotor? motor => field ??= Get<CharacterMotor>();

    /// <summary>The player's input handler; null for other units.</summary>
    public CharacterJoystickHandler? characterJoystickHandler => field ??= Get<CharacterJoystickHandler>();

    /// <summary>The unit's buffs and debuffs.</summary>
    public BuffDetectorHandler buffDetector => field ??= Get<BuffDetectorHandler>() ?? Owner.Attach(new BuffDetectorHandler());

    /// <summary>The AI controller; null for players.</summary>
    public IAIController? Controller => field ??= Get<IAIController>();

    /// <summary>Whether the unit is held in a finisher or a knock-down.</summary>
    public bool IsHeld => Controller?.IsHeld == true;

    // Current action.
    public bool isAttack;
    public bool isRolling;
    public bool isShooting;
    public bool onBite;
    public bool combatCannotMove;

    /// <summary>A roll was asked for and has not ended.</summary>
    public bool onClickedRoll;

    /// <summary>The moment from which the next roll may begin.</summary>
    public double _nextCanClickRollTime;

    // Vulnerability.
    public bool isInvincible;
    public bool isBuffInvincible;
    public bool isRollInvincible;
    public bool canGetHit_;
    public bool canKnockDown_;

    /// <summary>Whether an incoming attack is parried now.</summary>
    public bool isCounterAttack;

    // What input may start next.
    public bool CanNextRun = true;
    public bool CanNextAttack = true;
    public bool CanNextRoll = true;

    /// <summary>The remaining hit stop in seconds.</summary>
    public float slowMotionBuff;

    /// <summary>Percent that is left of repeated hits of the same kind.</summary>
    public float saveSameTypeDamagePercent = 100;

    /// <summary>The percentage of the next hit that is reflected.</summary>
    public int toRoar;

    /// <summary>Toggles on each backstab; every second one triggers the attacker's cards.</summary>
    public bool BackStabing { get; private set; }

    protected bool _isDead;

    /// <summary>The attacker of the running finisher.</summary>
    public DetectorHandler? savedAttacker
    {
        get => field.Alive();
        set;
    }

    /// <summary>The boss health bar assigned to the unit.</summary>
    public BossHpBarHandler? bossHpBar
    {
        get => field.Alive();
        set;
    }

    /// <summary>The unit's health bar, created on first use. The player's is part of the HUD.</summary>
    public HpBarHandler? hpBar
    {
        get
        {
            field = field.Alive();
            if (bossHpBar is { } bossBar && field != bossBar)
            {
                if (field == null && bossBar.owner != null)
                    bossHpBar = null;
                else
                {
                    bossBar.InitBar(this);
                    return field = bossBar;
                }
            }
            return IsPlayer ? null : field ??= PSEffectManager.CreateHpbar(this);
        }
    }

    /// <summary>The victim that the unit faces during a finisher.</summary>
    public SceneObject? savedLookatTarget
    {
        get => field.Alive();
        set;
    }

    /// <summary>The front of a carried shield.</summary>
    public SceneObject? shieldPoint
    {
        get => field.Alive();
        set;
    }

    /// <summary>The effect shown in the counter stance.</summary>
    public SceneObject? counterReadyParticle
    {
        get => field.Alive();
        set;
    }

    /// <summary>Whether this is the local player.</summary>
    public bool IsPlayer => BattleManager.instance?.player == this;

    /// <summary>Whether the unit is dead.</summary>
    public virtual bool IsDead() => _isDead || currentHp <= 0;

    /// <inheritdoc/>
    public override WeaponType currentWeaponType =>
        IsGameProtectedObject() ? WeaponType.Punch
        : animatorHandler is { } animator && animator.HasParameter(Parameters.WeaponType)
            ? (WeaponType)animator.GetFloat(Parameters.WeaponType)
        : bodyNode?.weaponRight?.weaponType ?? WeaponType.Punch;

    /// <inheritdoc/>
    public override bool IsUsingWeaponSkill => Plays(States.Skill);

    /// <summary>The element with the highest damage. Ties go to fire, then ice, then lightning.</summary>
    public ElementType getWeaponElement()
    {
        var (best, element) = (0f, ElementType.None);
        foreach (
            var (damage, kind) in (ReadOnlySpan<(float, ElementType)>)
                [(currentFireDamage, ElementType.Fire), (currentIceDamage, ElementType.Ice), (currentLightDamage, ElementType.Light)]
        )
            if (damage > best)
                (best, element) = (damage, kind);
        return element;
    }

    /// <summary>Whether the unit holds a melee weapon.</summary>
    public bool IsMeleeWeapon() => bodyNode?.weaponRight is { } weapon && FormulaManager.IsMeleeWeapon(weapon.weaponType);

    /// <summary>Suspends the AI during a finisher or a knock-down.</summary>
    public void Hold() => Controller?.Hold();

    /// <summary>Loads the player's current warrior with full health and energy.</summary>
    public void PrepareAbilityDataAndInterface()
    {
        if (roleType != RoleType.Player)
            return;
        warrior = StaticHelper.GetCurrentWarrior();
        InitAbilitiesData(isRefilled: true);
    }

    /// <inheritdoc/>
    public override void RefreshWeaponAndEqiupmentAbilities(bool isEquipMenu)
    {
        base.RefreshWeaponAndEqiupmentAbilities(isEquipMenu);
        bodyNode?.RefreshWeaponElement();
    }

    /// <inheritdoc/>
    public override void InitPlayerWeaponAndEquipment()
    {
        base.InitPlayerWeaponAndEquipment();
        bodyNode?.RefreshAllEquipemntVisual();
    }

    /// <inheritdoc/>
    public override void RefillCombatItem()
    {
        base.RefillCombatItem();
        CloseShield();
        Get<CombatSkillSlots>()?.Refresh3Item(isRefilled: true);
    }

    /// <inheritdoc/>
    [On(AnimationEvent.GunReloading)]
    public override void GunReloading()
    {
        base.GunReloading();
        animatorHandler?.Set(Parameters.Reloading, false);
        if (IsPlayer)
            TakeRoundsFromBag();
    }

    /// <inheritdoc/>
    protected override void OnAbilitiesChanged(bool isRefilled)
    {
        if (animatorHandler is not { } animator)
            return;
        var (run, attack) = roleType == RoleType.Player ? (0.2f, 0.4f) : (0, 0);
        animator.Set(Parameters.RunMultiplier, runSpeed + run);
        animator.Set(Parameters.AttackSpeed, attackSpeed + attack);
        animator.Set(Parameters.ReloadSpeed, fasterReloadSpeed);
        if (!isRefilled || IsGameEnemy() && roleType != RoleType.Pvp_AI)
            return;
        animator.Set(Parameters.Energy, MaxFP);
        animator.Set(Parameters.EnergyCount, MaxFP);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        DecayStagger();
        if (slowMotionBuff > 0 && (slowMotionBuff -= Clock.Delta) <= 0 && animatorHandler is { } animator)
            animator.Speed = 1;
        if (roleType is not (RoleType.Player or RoleType.Pvp_Player))
            return;
        UpdateShield();
        currentSkillSlot = currentSp >= MaxSp ? 1 : 0;
        animatorHandler?.Set(Parameters.Energy, currentFP);
        animatorHandler?.Set(Parameters.AttackCombo, ComboLength());
    }

    /// <inheritdoc/>
    protected override void OnLate() => ShootingRayCast();

    /// <summary>A hit counts for a second; then stagger and knock-down build-up fade.</summary>
    private void DecayStagger()
    {
        if (currentHitTime > 0)
            currentHitTime -= Clock.Delta;
        if (currentHitTime > 0)
            return;
        currentKnockDownValue = 0;
        currentGetHitValue -= currentGetHitValue * 0.2f * Clock.Delta;
    }

    private static int ComboLength()
    {
        if (!SaveDataManager.HasProfile)
            return 0;
        var profile = SaveDataManager.GetProfile();
        return QP_CombatTreeRule.LevelOf(profile, SkillTreeType.Skill_Combo5) > 0 ? 2
            : QP_CombatTreeRule.LevelOf(profile, SkillTreeType.Skill_Combo4) > 0 ? 1
            : 0;
    }
}
