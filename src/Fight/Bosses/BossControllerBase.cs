using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>What all boss AI shares: a move is played to its end, every blow and shot flashes a warning, and a pause follows each move.</summary>
public abstract class BossControllerBase : EnemyAIGiantController
{
    /// <summary>The power from which an attack breaks the player's guard and knocks the player down.</summary>
    public const float HeavyPower = 1.2f;

    private double recoveryEndTime;

    /// <summary>Seconds for which the boss stands open after an attack.</summary>
    public float recoveryTime = 0.6f;

    /// <summary>The percentage of its defence that the boss loses while it is open.</summary>
    public float defenceLostWhenOpen;

    /// <summary>The share of the damage that the boss takes while it is not open.</summary>
    public float damageOnGuard = 0.5f;

    /// <summary>Whether the boss is winded, roaring, countered or pausing after an attack.</summary>
    public bool IsOpen =>
        status is AIStatus.Anger or AIStatus.OtherAction
        || detectorHandler.Plays(States.Action, States.Anger, States.GetHit)
        || Clock.Unpaused < recoveryEndTime;

    /// <inheritdoc/>
    public override float AttackPower => attackPowers.ElementAtOrDefault(_selectedAttackIndex);

    /// <inheritdoc/>
    public override bool IsAttacking => detectorHandler.Plays(States.Attack, States.Shooting, States.JumpAttack);

    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode => true;

    /// <inheritdoc/>
    protected override float ChargeSpeed => 2;

    /// <summary>Whether the selected attack is a heavy one. The hardest one always is.</summary>
    protected bool IsHeavyAttack => AttackPower > 0 && AttackPower >= MathF.Min(HeavyPower, attackPowers.Max());

    /// <summary>
    /// Whether to dodge the chosen move rather than to counter it: its warning is red. No blow with a gun in hand can be countered.
    /// </summary>
    private bool IsToDodge =>
        !FormulaManager.IsMeleeWeapon(detectorHandler.currentWeaponType)
        || (status == AIStatus.Shooting ? Get<LaunchSkillController>()?.IsFromAfar(_selectedAttackIndex) != false : IsHeavyAttack);

    /// <summary>Whether the last move, stagger and pause are over.</summary>
    protected bool CanAct => detectorHandler.Plays(States.Idle, States.Run) && Clock.Unpaused >= recoveryEndTime;

    /// <summary>Being hit by the current target doesn't interrupt a boss.</summary>
    public override void FoundedTarget(DetectorHandler? target)
    {
        if (target != targetDetector || Destination == null && CanAct)
            base.FoundedTarget(target);
    }

    /// <inheritdoc/>
    protected override void Perceive()
    {
        base.Perceive();
        detectorHandler.ShareTaken = IsOpen ? 1 : damageOnGuard;
        detectorHandler.Stats.buffData.defense = IsOpen ? -defenceLostWhenOpen : 0;
    }

    /// <inheritdoc/>
    protected override void BeginMove(ParameterKey trigger)
    {
        base.BeginMove(trigger);
        if (status is AIStatus.Attack or AIStatus.JumpAttack or AIStatus.Shooting)
            Warn(IsToDodge ? "Boss_HeavyWarning" : "Boss_BlowWarning");
    }

    /// <summary>Starts the pause after an attack.</summary>
    protected void Recover(float scale = 1) => recoveryEndTime = Clock.Unpaused + recoveryTime * scale;
}
