using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A hit reaction, which cancels the unit's current action.</summary>
public sealed class BehaviourGetHit : FighterHook<Hooks.GetHit>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.bodyNode?.RemoveProp();
        unit.Action.Interrupt();
        unit.HitBoxes.DisableWeaponDetection();
        PlayerInput(unit)?.LockMovement();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => HideLayers(animator, 1, 5);
}
