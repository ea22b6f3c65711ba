namespace GreyBastion.Game;

/// <summary>A steady shot: he faces the locked enemy.</summary>
public sealed class BehaviourShooting : FighterHook
{
    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (unit.IsPlayer && v3rdPersonCamera.instance?.lockCamera == true)
            Face(unit, Target?.Owner);
    }
}
