namespace GreyBastion.Game;

/// <summary>Plays an effect that follows the unit when the state starts.</summary>
public sealed class BehaviourLaunchPSEffect : FighterHook
{
    public string psEffectName { get; set; } = "Skill_StartEffect";

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) =>
        PSEffectManager.PSEffect(psEffectName, unit.Owner.Position, unit.Owner);
}
