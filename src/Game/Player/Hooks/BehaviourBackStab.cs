namespace GreyBastion.Game;

/// <summary>Somebody strikes him down.</summary>
public sealed class BehaviourBackStab : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => animator.Set("OnStab", true);
}
