using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Faces the locked enemy while shooting.</summary>
public sealed class BehaviourShooting : FighterHook<Hooks.Shooting>
{
    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (unit.IsPlayer && v3rdPersonCamera.instance?.lockCamera == true)
            Face(unit, Target?.Owner);
    }
}
