/*
 * Sets the chosen animator parameter to false on entry and on each tick, so that one raised again
 * during the state is cleared too.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Clears the animator parameter that led to this state.</summary>
public sealed class ResetParameter : FighterHook
{
    /// <summary>
    /// Types other than Skill, CounterAttack and Roll clear nothing.
    /// </summary>
    public SpendEnergyType animationType { get; set; } = SpendEnergyType.Roll;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => Reset(unit, animator);

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Reset(unit, animator);

    /// <summary>
    /// A player's Roll is left alone here; BehaviourRoll clears it on entry.
    /// </summary>
    private void Reset(DetectorHandler unit, Animator animator)
    {
        if (animationType == SpendEnergyType.Skill)
            animator.Set(Parameters.Skill, false);
        else if (animationType == SpendEnergyType.CounterAttack)
            animator.Set(Parameters.CounterAttack, false);
        else if (animationType == SpendEnergyType.Roll && !unit.IsPlayer)
            animator.Set(Parameters.Roll, false);
    }
}
