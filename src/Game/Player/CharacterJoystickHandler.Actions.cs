namespace GreyBastion.Game;

/// <summary>Rolling, sprinting, turning blows back, the great skill, and drinking.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float SprintStart = 5, DrinkTime = 0.8f, DrinkPause = 3, SecondThought = 0.3f;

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

    /// <summary>The roll button. Out of a blow or another roll it begins as soon as they let him go.</summary>
    public void RollButton()
    {
        if (!onInput || !canClickRoll || !HasEnergy() || fighter.Plays("Knock_StandUp") || fighter.isRolling && Clock.Now < fighter._nextCanClickRollTime - SecondThought)
            return;
        hasRollDirection = GetInput() != Vector3.Zero;
        fighter.onClickedRoll = true;
        animator.Set("Roll", true);
        rollEnds.Cancel();
        rollEnds = Tween.Delay(Owner, fighter.Plays("Roll") ? 0.4f : 0.8f, () =>
        {
            fighter.onClickedRoll = false;
            animator.Set("Roll", false);
        });
        Ask(RollOutOf);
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
    public void CounterAttackButton() => Ask(() =>
    {
        if (!HasEnergy() || fighter.IsDead())
            return true;
        if (!fighter.Plays("Idle", "Run", "Working"))
            return false;
        animator.Set("CounterAttack", true);
        ResetAttackCombo();
        return fighter.isAttack = true;
    });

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
        UIImageTextEffect.StartEffect(ImageTextEffectType.CounterAttack);
        View?.ShakeCamera(0.05f);
    }

    /// <summary>The button of the weapon's great skill, once rage has filled up.</summary>
    public void SkillButton() => Ask(() =>
    {
        if (!HasEnergy() || fighter.IsDead() || fighter.currentSkillSlot < 1 || onSkill)
            return true;
        if (fighter.IsAttackAnimation() ? !fighter.CanNextAttack : !fighter.isSprintAttack && !fighter.Plays("Idle", "Run", "Working"))
            return false;
        onSkill = true;
        fighter.CloseShield();
        animator.Set("Skill", true);
        if (fighter.IsAttackAnimation())
            animator.CrossFade("Skill", 0.1f);
        animator.Set("SprintAttack", false);
        animator.Set("Reloading", false);
        if (EnemyTargetHandler.instance is { onAimAssist: true, target: { } target })
            Owner.LookAt(target.Owner.Position);
        return true;
    });

    /// <summary>The button of the potion.</summary>
    public void SubActionButton() => Ask(() =>
    {
        if (fighter.currentHpPotionCarry <= 0)
            return true;
        if (Clock.Now < drinksAgainAt || fighter.IsDead())
        {
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(7417), Style.Refusal);
            return true;
        }
        if (!fighter.Plays("Idle", "Run"))
            return false;
        animator.Set("SubActionType", (int)SubActionButtonMode.HpPotion);
        drinksAgainAt = Clock.Now + DrinkTime + DrinkPause;
        DrinkPotion();
        return true;
    });

    /// <summary>Drinks a potion, if the mission allows one more.</summary>
    public void DrinkPotion()
    {
        if (BattleManager.IsPlayedAlone && fighter.currentHpPotionCarry > 0)
            fighter.DoDrinkPotion();
    }

    /// <summary>Out of a blow or a roll he can only melt into the next roll; standing and running lead there by themselves.</summary>
    private bool RollOutOf()
    {
        var isRolling = fighter.Plays("Roll");
        if (!isRolling && !fighter.isSprintAttack && !fighter.IsAttackAnimation())
            return true;
        if (Clock.Now < fighter._nextCanClickRollTime || !isRolling && !fighter.CanNextRoll)
            return false;
        hasRollDirection = GetInput() != Vector3.Zero;
        animator.CrossFade("Roll", ComboPace.Of(fighter.currentWeaponType).IntoRoll);
        return fighter.isRolling = true;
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
