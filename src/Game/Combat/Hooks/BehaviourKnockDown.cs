namespace GreyBastion.Game;

/// <summary>He lies on the ground. After a moment a press of the roll button brings the player up at once.</summary>
public sealed class BehaviourKnockDown : FighterHook
{
    private const float Dazed = 0.65f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (Hand(unit) is not { } hand)
            return;
        hand.Plant();
        hand.canClickRoll = false;
        Tween.Delay(unit.Owner, Dazed, () =>
        {
            hand.canClickRoll = true;
            if (unit.Plays("Knock_Down") && !unit.IsDead())
                InterfaceManager.instance?.OfferBackflip();
        });
    }
}
