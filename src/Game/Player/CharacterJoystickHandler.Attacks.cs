namespace GreyBastion.Game;

/// <summary>Blows: the combo, the charged one out of a sprint, the heavy one.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const int maxStrongattackCount = 3;
    private const float ChargeTime = 3, HoldTime = 0.2f, RepeatTime = 0.1f, OutOfRoll = 0.7f;

    private double pressedAt = -1, repeatsAt, comboPausedUntil;
    private bool isPressed;
    private float loadStrongTime;

    /// <summary>The step of the combo that was begun last; -1 when none runs.</summary>
    public int _comboCounter { get; set; } = -1;

    /// <summary>Sprint attacks take turns between two forms.</summary>
    public int _StrongcomboCounter { get; set; }

    /// <summary>Sprint attacks that are charged.</summary>
    public int saveStrongAttackCount { get; set; }

    /// <summary>How far the next charge has come.</summary>
    public float StrongAttackLoad => loadStrongTime / ChargeTime;

    /// <summary>Whether the button of the sprint attack is held.</summary>
    public bool isHoldSprintAttack { get; set; }

    /// <summary>The weapon in hand.</summary>
    public GameWeapon Weapon => fighter.weaponList[InterfaceManager.selectedWeaponIndex];

    /// <summary>The attack button goes down.</summary>
    public void AttackButtonDown()
    {
        if (!onInput || !HasEnergy() || currentActionMode != ActionButtonMode.Attack)
            return;
        isPressed = true;
        pressedAt = Clock.Now;
        Attack(false);
    }

    /// <summary>The attack button comes up: near things and people this is what uses them.</summary>
    public void AttackButtonUp()
    {
        if (!onInput)
            return;
        isPressed = false;
        pressedAt = -1;
        if (HasEnergy() && currentActionMode != ActionButtonMode.Attack)
            UseWhatIsNear();
    }

    /// <summary>One press of attack, from whatever button.</summary>
    /// <param name="isRepeated">Whether it only repeats because the button is held; then it isn't kept for later.</param>
    public void Attack(bool isRepeated)
    {
        if (isRepeated)
            Strike();
        else
            Ask(Strike);
    }

    /// <summary>A blow out of the run, for one charge.</summary>
    public void DoSprintAttack()
    {
        if (saveStrongAttackCount < 0 || !HasEnergy())
            return;
        onSprint = false;
        fighter.isAttack = fighter.isSprintAttack = true;
        fighter.CanNextRoll = fighter.CanNextAttack = false;
        BareLayers();
        animator.Set("SprintAttack", true);
        Tween.Delay(Owner, 0.5f, () => animator.Set("SprintAttack", false));
        fighter.CloseShield();
    }

    /// <summary>The button of the sprint attack.</summary>
    public void SprintAttackButton() => Ask(RushOut);

    /// <summary>The button of the heavy blow, which may also end a combo. It works with the last breath too.</summary>
    public void HeavyAttackDown() => Ask(() =>
    {
        if (!FormulaManager.IsMeleeWeapon(Weapon.weaponType))
            return true;
        if (!fighter.Plays("Idle", "Run") && !(fighter.isAttack && fighter.CanNextAttack))
            return false;
        if (fighter.isAttack)
            animator.CrossFade("HeavyAttack", ComboPace.Of(Weapon.weaponType).Between);
        fighter.isAttack = true;
        animator.Set("HeavyAttack", true);
        return true;
    });

    /// <summary>One button for all that is stronger than a blow: out of the run a charged one, else the heavy one.</summary>
    public void StrongButton()
    {
        if (saveStrongAttackCount > 0 && animator.GetBool("Run") && fighter.Plays("Run"))
        {
            isHoldSprintAttack = true;
            SprintAttackButton();
        }
        else
            HeavyAttackDown();
    }

    /// <summary>Takes the weapon of another slot in hand.</summary>
    public void ChooseWeapon(int slot) => Ask(() =>
    {
        if (fighter.warrior is not { } warrior || slot == warrior.warriorCurrentWeapon)
            return true;
        if (!fighter.Plays("Idle", "Run"))
            return false;
        warrior.warriorCurrentWeapon = slot;
        fighter.CloseShield();
        fighter.bodyNode?.ChangeWeaponVisual(fighter.weaponList[slot].itemId);
        fighter.RefreshWeaponAndEqiupmentAbilities(false);
        SoundHandler.instance?.PlayChangeSlot();
        SoundHandler.Play3DSound(Owner, "Attack/Draw1", 1);
        return true;
    });

    /// <summary>Forgets the combo.</summary>
    public void ResetAttackCombo()
    {
        foreach (var parameter in (ReadOnlySpan<string>)["SprintAttack", "GunAttack", "RifleAttack", "HeavyAttack", "StrongAttackCombo"])
            animator.Set(parameter, 0);
        ForgetCombo();
        fighter.isAttack = false;
    }

    /// <summary>Forgets the combo and the great skill.</summary>
    public void ResetAttack()
    {
        ResetAttackCombo();
        animator.Set("Skill", false);
        pressedAt = -1;
    }

    /// <summary>Lets go of the attack button.</summary>
    public void ResetAttackInput()
    {
        isPressed = false;
        pressedAt = -1;
    }

    /// <summary>Takes all charges of the sprint attack.</summary>
    public void ResetStrongAttack() => (saveStrongAttackCount, loadStrongTime) = (0, 0);

    /// <summary>Begins a combo anew, out of standing or running.</summary>
    internal void ForgetCombo() => (_comboCounter, _StrongcomboCounter, isHoldSprintAttack) = (-1, 0, false);

    private static string StateOf(int step, WeaponType weapon) => $"Attack_{step}_{(int)weapon}";

    /// <summary>Three blows for everybody, and one more for each that was learned.</summary>
    private static int ComboLength => !Knows(SkillTreeType.Skill_Combo4, 1) ? 3 : Knows(SkillTreeType.Skill_Combo5, 1) ? 5 : 4;

    private static bool Knows(SkillTreeType skill, int level = 0) =>
        SaveDataManager.HasProfile && SaveDataManager.GetProfile().userSkillTree.TryGetValue(skill, out var node) && node.level >= level;

    /// <summary>Strikes or shoots, whatever is due next; false while the body is busy.</summary>
    private bool Strike()
    {
        if (!HasEnergy())
            return true;
        if (fighter.Plays("Knock_Down", "Knock_StandUp"))
        {
            animator.Set("Roll", true);
            return true;
        }
        var weapon = Weapon.weaponType;
        if (!fighter.isShooting && !fighter.isAttack && !fighter.isSprintAttack && !fighter.Plays("Idle", "Run", "Roll", "FastOnePunch", "CombatSkill", "Gun", "Rifle"))
        {
            fighter.CloseShield();
            return false;
        }
        if (!FormulaManager.IsMeleeWeapon(weapon))
        {
            comboPausedUntil = 0;
            _comboCounter = -1;
            return Shoot(weapon);
        }
        if (fighter.isRolling && animator.StateTime < OutOfRoll || !fighter.CanNextAttack && !fighter.isRolling
            || fighter.Plays(StateOf(4, weapon)) || Clock.Now < comboPausedUntil || fighter.IsInvincibleAnimation())
            return false;
        if (!fighter.isAttack && fighter.Plays("Idle", "Run") && TryBackstab())
            return true;
        if (saveStrongAttackCount >= 0 && animator.GetFloat("OnSprint") == 1 && animator.GetFloat("RunSpeed") >= 1 && animator.GetBool("Run"))
            DoSprintAttack();
        else
            StrikeNext(weapon);
        return true;
    }

    private void StrikeNext(WeaponType weapon)
    {
        fighter.SetNextAttackFalse();
        animator.Set("Attack", true);
        var pace = ComboPace.Of(weapon);
        if (fighter.isAttack && (_comboCounter >= 0 && fighter.Plays(StateOf(_comboCounter, weapon)) || fighter.Plays("SprintAttack", "SprintAttack_1", "SprintAttack_2")))
        {
            _comboCounter = _comboCounter + 1 < ComboLength ? _comboCounter + 1 : 0;
            if (_comboCounter == 2 && !Knows(SkillTreeType.Skill_Combo4))
                comboPausedUntil = Clock.Now + pace.PauseAfterThird;
            else if (_comboCounter == 3 && !Knows(SkillTreeType.Skill_Combo5))
                comboPausedUntil = Clock.Now + pace.PauseAfterFourth;
            animator.CrossFade(StateOf(_comboCounter, weapon), pace.Between);
        }
        else
        {
            BareLayers();
            if (!fighter.Plays("Idle", "Run"))
                animator.CrossFade(StateOf(0, weapon), pace.IntoFirst);
            _comboCounter = 0;
        }
        fighter.isAttack = true;
        fighter.CloseShield();
    }

    private bool RushOut()
    {
        if (!fighter.CanNextAttack || saveStrongAttackCount < 1 || !fighter.Plays("Idle", "Run"))
            return false;
        DoSprintAttack();
        return true;
    }

    /// <summary>Layers over the body would hide a blow.</summary>
    private void BareLayers()
    {
        animator.SetLayerWeight(1, 0);
        animator.SetLayerWeight(2, 0);
    }

    private void HoldAttack()
    {
        if (!isPressed || Clock.Now < pressedAt + HoldTime || Clock.Now <= repeatsAt)
            return;
        Attack(true);
        repeatsAt = Clock.Now + RepeatTime;
    }

    private void HoldSprintAttack()
    {
        if (!isHoldSprintAttack || Clock.Now <= repeatsAt)
            return;
        RushOut();
        repeatsAt = Clock.Now + RepeatTime;
    }

    private void ChargeSprintAttack()
    {
        if (saveStrongAttackCount >= maxStrongattackCount || (loadStrongTime += Clock.Delta) < ChargeTime)
            return;
        saveStrongAttackCount++;
        loadStrongTime = 0;
    }
}
