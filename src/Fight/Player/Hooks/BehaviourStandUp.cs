using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Standing up slowly, during which the player cannot roll.</summary>
public sealed class BehaviourStandUp : FighterHook<Hooks.StandUp>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => Allow(unit, false);

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => Allow(unit, true);

    private static void Allow(DetectorHandler unit, bool isAllowed)
    {
        if (PlayerInput(unit) is not { } controller)
            return;
        controller.canClickRoll = isAllowed;
        InterfaceManager.instance?.EndBackflipOffer();
    }
}
