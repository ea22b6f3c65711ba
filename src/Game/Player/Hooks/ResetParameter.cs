namespace GreyBastion.Game;

/// <summary>Clears the animator parameter that led to this state.</summary>
public sealed class ResetParameter : FighterHook
{
    public SpendEnergyType animationType { get; set; } = SpendEnergyType.Roll;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => Reset(unit, animator);

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Reset(unit, animator);

    private void Reset(DetectorHandler unit, Animator animator)
    {
        if (
            animationType is SpendEnergyType.Skill or SpendEnergyType.CounterAttack
            || animationType == SpendEnergyType.Roll && !unit.IsPlayer
        )
            animator.Set(Enum.GetName(animationType)!, false);
    }
}
