using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The knocked-down state. After a moment the player can get up with the roll button.</summary>
public sealed class BehaviourKnockDown : FighterHook<Hooks.KnockDown>
{
    private const float Dazed = 0.65f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.HitBoxes.DisableWeaponDetection();
        if (PlayerInput(unit) is not { } input)
            return;
        input.LockMovement();
        input.canClickRoll = false;
        Tween.Delay(
            unit.Owner,
            Dazed,
            () =>
            {
                input.canClickRoll = true;
                if (unit.Plays(States.Knock_Down) && !unit.IsDead())
                    InterfaceManager.instance?.OfferBackflip();
            }
        );
    }
}
