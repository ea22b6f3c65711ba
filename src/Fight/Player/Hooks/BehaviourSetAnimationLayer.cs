using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Sets the weights of the upper animation layers while standing or running: raised gun, shots, free arms.</summary>
public sealed class BehaviourSetAnimationLayer : FighterHook<Hooks.UpperLayers>
{
    private const int Carrying = 1,
        RaisedGun = 2,
        Flinching = 3,
        Shots = 4,
        FreeArms = 5;

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (IsBusy(unit, animator))
            return;
        var isShooting = v3rdPersonCamera.instance?.cameraMode == CameraMode.Shooting;
        BlendLayer(animator, Carrying, 0);
        BlendLayer(animator, RaisedGun, isShooting && animator.GetBool(Parameters.Run) ? 1 : 0);
        BlendLayer(animator, Flinching, 0);
        BlendLayer(animator, FreeArms, 0);
        if (!unit.IsGameEnemy())
            BlendLayer(animator, Shots, isShooting && unit.Action.isShooting ? 1 : 0);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        animator.SetLayerWeight(Flinching, 0);
        animator.SetLayerWeight(FreeArms, 0);
    }

    private static bool IsBusy(DetectorHandler unit, Animator animator) =>
        unit.Action.isAttack
        || unit.Action.isRolling
        || animator.GetBool(Parameters.CombatSkill)
        || PlayerInput(unit)?.onSkill == true
        || BattleManager.instance?.isPauseBattle == true;
}
