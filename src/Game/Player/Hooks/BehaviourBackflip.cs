namespace GreyBastion.Game;

/// <summary>From the ground onto the feet: nothing reaches him on the way.</summary>
public sealed class BehaviourBackflip : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.EnableRollInvincible();
        if (unit.IsPlayer)
            InterfaceManager.instance?.EndBackflipOffer();
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.DisableRollInvincible();
}
