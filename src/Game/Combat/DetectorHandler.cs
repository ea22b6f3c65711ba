namespace GreyBastion.Game;

/// <summary>
/// What makes an object a fighter: its sheet, its hits and its wounds. Clips and state hooks steer it by name.
/// Kinds of fighters override what they do differently.
/// </summary>
public partial class DetectorHandler : AbilitiesData
{
    /// <summary>The fighter's animator; things have none.</summary>
    public Animator? animatorHandler => field ??= Get<Animator>();

    /// <summary>The fighter's rig.</summary>
    public BodyNode? bodyNode => field ??= Get<BodyNode>();

    /// <summary>What others run into.</summary>
    public Collider? collider => field ??= Get<Collider>();

    /// <summary>The fighter's weight.</summary>
    public Body? rigidBody => field ??= Get<Body>();

    /// <summary>What takes him along with his clips, and with blows.</summary>
    public Walker? walker => field ??= Get<Walker>();

    /// <summary>The player's hand on him; nobody else has one.</summary>
    public CharacterJoystickHandler? characterJoystickHandler => field ??= Get<CharacterJoystickHandler>();

    /// <summary>The buffs and debuffs that work on him.</summary>
    public BuffDetectorHandler buffDetector => field ??= Get<BuffDetectorHandler>() ?? Owner.Attach(new BuffDetectorHandler());

    /// <summary>What leads him when nobody plays him.</summary>
    public IMind? Mind => field ??= Get<IMind>();

    /// <summary>Whether somebody else decides over his body.</summary>
    public bool IsHeld => Mind?.IsHeld == true;

    // What he is doing.
    public bool isAttack;
    public bool isRolling;
    public bool isShooting;
    public bool isSkill;
    public bool onBite;
    public bool combatCannotMove;

    /// <summary>A roll was asked for and has not ended.</summary>
    public bool onClickedRoll;

    /// <summary>The moment from which the next roll may begin.</summary>
    public double _nextCanClickRollTime;

    // What can happen to him.
    public bool isInvincible;
    public bool isBuffInvincible;
    public bool isRollInvincible;
    public bool canGetHit_;
    public bool canKnockDown_;

    /// <summary>A blow that comes now is turned back.</summary>
    public bool isCounterAttack;

    // What the next press may do.
    public bool CanNextRun = true;
    public bool CanNextAttack = true;
    public bool CanNextRoll = true;

    /// <summary>Seconds left in which he hardly moves: the weight of a blow.</summary>
    public float slowMotionBuff;

    /// <summary>Percent that is left of repeated hits of the same kind.</summary>
    public float saveSameTypeDamagePercent = 100;

    /// <summary>How much of the next blow he throws back, in percent.</summary>
    public int toRoar;

    /// <summary>Every other blow from behind wakes the attacker's cards.</summary>
    public bool BackStabing { get; private set; }

    protected bool _isDead;

    /// <summary>Whoever struck him last.</summary>
    public DetectorHandler? lastAttacker { get => field.Alive(); set; }

    /// <summary>Whoever is about to finish him off.</summary>
    public DetectorHandler? savedAttacker { get => field.Alive(); set; }

    /// <summary>The great bar that was given to him, if he is a boss.</summary>
    public BossHpBarHandler? bossHpBar { get => field.Alive(); set; }

    /// <summary>The bar that shows his health, made when it is first needed. The player's is part of the screen.</summary>
    public HpBarHandler? hpBar
    {
        get
        {
            field = field.Alive();
            if (bossHpBar is { } great && field != great)
            {
                if (field == null && great.owner != null)
                    bossHpBar = null;
                else
                {
                    great.InitBar(this);
                    return field = great;
                }
            }
            return IsPlayer ? null : field ??= PSEffectManager.CreateHpbar(this);
        }
    }

    /// <summary>What he turns to while he strikes somebody down.</summary>
    public SceneObject? savedLookatTarget { get => field.Alive(); set; }

    /// <summary>The front of a shield that he carries.</summary>
    public SceneObject? shieldPoint { get => field.Alive(); set; }

    /// <summary>What shows that he is ready to turn a blow back.</summary>
    public SceneObject? counterReadyParticle { get => field.Alive(); set; }

    /// <summary>Whether he is the one that the player plays.</summary>
    public bool IsPlayer => BattleManager.instance?.player == this;

    /// <summary>Whether he is dead.</summary>
    public virtual bool IsDead() => _isDead || currentHp <= 0;

    /// <inheritdoc/>
    public override WeaponType currentWeaponType =>
        IsGameProtectedObject() ? WeaponType.Punch
        : animatorHandler is { } animator && animator.HasParameter("WeaponType") ? (WeaponType)animator.GetFloat("WeaponType")
        : bodyNode?.weaponRight?.weaponType ?? WeaponType.Punch;

    /// <inheritdoc/>
    public override bool IsUsingWeaponSkill => Plays("Skill");

    /// <summary>The element that he does most damage with; of equal ones fire comes before ice, and ice before lightning.</summary>
    public ElementType getWeaponElement()
    {
        var (best, element) = (0f, ElementType.None);
        foreach (var (damage, kind) in (ReadOnlySpan<(float, ElementType)>)[(currentFireDamage, ElementType.Fire), (currentIceDamage, ElementType.Ice), (currentLightDamage, ElementType.Light)])
            if (damage > best)
                (best, element) = (damage, kind);
        return element;
    }

    /// <summary>Whether he holds something to strike with.</summary>
    public bool IsMeleeWeapon() => bodyNode?.weaponRight is { } weapon && FormulaManager.IsMeleeWeapon(weapon.weaponType);

    /// <summary>Takes his body out of his own hands, while somebody strikes him down.</summary>
    public void Hold() => Mind?.Hold();

    /// <summary>Makes the fighter the one that the player's warrior fights as, rested and full.</summary>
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
    public override void GunReloading()
    {
        base.GunReloading();
        animatorHandler?.Set("Reloading", false);
    }

    /// <inheritdoc/>
    protected override void OnAbilitiesChanged(bool isRefilled)
    {
        if (animatorHandler is not { } animator)
            return;
        var (run, attack) = roleType == RoleType.Player ? (0.2f, 0.4f) : (0, 0);
        animator.Set("RunMultiplier", runSpeed + run);
        animator.Set("AttackSpeed", attackSpeed + attack);
        animator.Set("ReloadSpeed", fasterReloadSpeed);
        if (!isRefilled || IsGameEnemy() && roleType != RoleType.Pvp_AI)
            return;
        animator.Set("Energy", MaxFP);
        animator.Set("EnergyCount", MaxFP);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        WearOff();
        if (slowMotionBuff > 0 && (slowMotionBuff -= Clock.Delta) <= 0 && animatorHandler is { } animator)
            animator.Speed = 1;
        if (roleType is not (RoleType.Player or RoleType.Pvp_Player))
            return;
        StepShield();
        currentSkillSlot = currentSp >= MaxSp ? 1 : 0;
        animatorHandler?.Set("Energy", currentFP);
        animatorHandler?.Set("AttackCombo", ComboLength());
    }

    /// <inheritdoc/>
    protected override void OnLate() => ShootingRayCast();

    /// <summary>A hit counts for a second; then stagger and knock-down build-up fade.</summary>
    private void WearOff()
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
        var learned = SaveDataManager.GetProfile().userSkillTree;
        return learned.ContainsKey(SkillTreeType.Skill_Combo5) ? 2 : learned.ContainsKey(SkillTreeType.Skill_Combo4) ? 1 : 0;
    }
}
