namespace GreyBastion.Game;

/// <summary>Rolling, sprinting, turning blows back, the great skill, and drinking.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float SprintStart = 5, DrinkTime = 0.8f, DrinkPause = 3;

    private Tween rollEnds, sprinting;
    private bool hasRollDirection;
    private double drinksAgainAt;

    /// <summary>Whether a great skill was begun and has not ended.</summary>
    public bool onSkill { get; set; }

    /// <summary>Whether he has no breath, or no hand, for sprinting.</summary>
    public bool onLockSprintButton { get; set; }

    /// <summary>Where the body looks all through a roll.</summary>
    public float rollRotation { get; private set; }

    /// <summary>How much of the pause between two potions is left, from 1 to 0.</summary>
    public float PotionPause => (float)Math.Clamp((drinksAgainAt - Clock.Now) / DrinkPause, 0, 1);

    /// <summary>Whether he sprints.</summary>
    public bool onSprint
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value)
                fighter.currentFP -= SprintStart;
            sprinting.Cancel();
            sprinting = Tween.Value(Owner, animator.GetFloat("OnSprint"), value ? 1 : 0, 0.3f, part => animator.Set("OnSprint", part));
        }
    }

    /// <summary>The roll button. A roll that can't begin yet begins as soon as it can.</summary>
    public void RollButton()
    {
        if (!onInput || !HasEnergy())
            return;
        hasRollDirection = GetInput() != Vector3.Zero;
        if (fighter.Plays("Knock_StandUp"))
            return;
        var isRolling = fighter.Plays("Roll");
        if (Clock.Now >= fighter._nextCanClickRollTime && (isRolling || (fighter.isSprintAttack || fighter.IsAttackAnimation()) && fighter.CanNextRoll))
        {
            animator.CrossFade("Roll", ComboPace.Of(fighter.currentWeaponType).IntoRoll);
            fighter.isRolling = true;
        }
        fighter.onClickedRoll = true;
        animator.Set("Roll", true);
        rollEnds.Cancel();
        rollEnds = Tween.Delay(Owner, isRolling ? 0.4f : 0.8f, () =>
        {
            fighter.onClickedRoll = false;
            animator.Set("Roll", false);
        });
    }

    /// <summary>A roll begins: it goes where the stick points, or ahead.</summary>
    public void SaveRollRotation()
    {
        rollRotation = hasRollDirection && RotateWithView() is var way && way != Vector3.Zero ? Angles.Of(way) : Owner.Heading;
        var push = GetInput();
        animator.Set("Axis_SavedHorizontal", push.X);
        animator.Set("Axis_SavedVertical", push.Z);
    }

    /// <summary>The sprint button: on, and off again.</summary>
    public void SprintButton()
    {
        if (HasEnergy() && !onLockSprintButton && !fighter.Plays("NoEnergy"))
            onSprint = !onSprint;
    }

    /// <summary>The button that turns blows back.</summary>
    public void CounterAttackButton()
    {
        if (!onInput || !HasEnergy() || fighter.IsDead() || !fighter.Plays("Idle", "Run", "Working"))
            return;
        animator.Set("CounterAttack", true);
        ResetAttackCombo();
        fighter.isAttack = true;
    }

    /// <summary>Turns a blow back on whoever struck it; the clips of both do the rest.</summary>
    public void CounterAttack(DetectorHandler? attacker)
    {
        if (attacker == null)
            return;
        fighter.savedLookatTarget = attacker.Owner;
        if (!attacker.IsGameEnemy())
            return;
        var physics = World.Current.Physics;
        physics.IgnoreLayers(Layers.Enemy, Layers.Player);
        Tween.Delay(null, 1, () => physics.IgnoreLayers(Layers.Enemy, Layers.Player, false));
        fighter.DeadToResetAnimator();
        attacker.DeadToResetAnimator();
        attacker.Hold();
        attacker.animatorHandler?.Set("OnStab", true);
        attacker.animatorHandler?.Set("CounterAttackType", 1);
        attacker.animatorHandler?.Play("CounterAttack_Dying");
        attacker.savedAttacker = fighter;
        animator.Play("CounterAttack");
        Owner.LookAt(attacker.Owner.Position);
        attacker.Owner.LookAt(Owner.Position);
        PSEffectManager.PSEffect("CounterAttack_Success", Owner.Position);
        View?.ShakeCamera(0.05f);
    }

    /// <summary>The button of the weapon's great skill, once rage has filled up.</summary>
    public void SkillButton()
    {
        if (!onInput || !HasEnergy() || fighter.IsDead() || fighter.currentSkillSlot < 1 || onSkill)
            return;
        if (fighter.IsAttackAnimation() ? !fighter.CanNextAttack : !fighter.isSprintAttack && !fighter.Plays("Idle", "Run", "Working"))
            return;
        onSkill = true;
        fighter.CloseShield();
        animator.Set("Skill", true);
        if (fighter.IsAttackAnimation())
            animator.CrossFade("Skill", 0.1f);
        animator.Set("SprintAttack", false);
        animator.Set("Reloading", false);
        if (EnemyTargetHandler.instance is { onAimAssist: true, target: { } target })
            Owner.LookAt(target.Owner.Position);
    }

    /// <summary>The button of the potion.</summary>
    public void SubActionButton()
    {
        if (!onInput || fighter.currentHpPotionCarry <= 0 || !fighter.Plays("Idle", "Run"))
            return;
        animator.Set("SubActionType", (int)SubActionButtonMode.HpPotion);
        if (Clock.Now < drinksAgainAt)
        {
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(7417), Style.Refusal);
            return;
        }
        drinksAgainAt = Clock.Now + DrinkTime + DrinkPause;
        DrinkPotion();
    }

    /// <summary>Drinks a potion, if the mission allows one more.</summary>
    public void DrinkPotion()
    {
        if (BattleManager.IsPlayedAlone && fighter.currentHpPotionCarry > 0)
            fighter.DoDrinkPotion();
    }

    /// <summary>Sprinting costs energy for every sixtieth of a second, but not at home.</summary>
    private void CheckOnSprint()
    {
        if (!onSprint || !HasEnergy())
            return;
        if (onLockSprintButton)
            onSprint = false;
        if (!BattleManager.IsAtHome)
            fighter.currentFP = MathF.Max(0, fighter.currentFP - fighter.sprintFpValue / 2);
    }
}
