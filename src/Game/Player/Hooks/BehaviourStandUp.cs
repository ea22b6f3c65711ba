namespace GreyBastion.Game;

/// <summary>He gets up slowly; there is no rolling until he stands.</summary>
public sealed class BehaviourStandUp : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => Allow(unit, false);

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => Allow(unit, true);

    private static void Allow(DetectorHandler unit, bool isAllowed)
    {
        if (Hand(unit) is not { } hand)
            return;
        hand.canClickRoll = isAllowed;
        InterfaceManager.instance?.EndBackflipOffer();
    }
}
