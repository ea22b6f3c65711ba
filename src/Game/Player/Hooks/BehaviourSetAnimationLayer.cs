/*
 * Picks a target weight for the upper layers each tick from layerType, camera, lock and running,
 * and passes them to BlendLayer. With layerType 0 it stands back while the unit is busy, so that
 * attacks, rolls and skills keep the weights they set themselves.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Sets the weights of the upper animation layers while standing or running: raised gun, shots, free arms.</summary>
public sealed class BehaviourSetAnimationLayer : FighterHook
{
    private const int Carrying = 1,
        RaisedGun = 2,
        Flinching = 3,
        Shots = 4,
        FreeArms = 5;

    /// <summary>0 follows camera and gun; 1 keeps the gun raised, 2 the weapon carried, 3 shows nothing, 4 frees the arms.</summary>
    public int layerType { get; set; }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        // Just type 0 gives way; the other types go on setting weights during an attack or a roll.
        if (layerType == 0 && IsBusy(unit, animator))
            return;
        var view = v3rdPersonCamera.instance;
        var (isShooting, isLocked, isRunning) = (
            view?.cameraMode == CameraMode.Shooting,
            view?.lockCamera == true && Target != null,
            animator.GetBool(Parameters.Run)
        );
        // The guarded case for 4 must stand before the plain one. A player locked on an enemy
        // fails its guard and falls to the second: running gives (0, 1, 0, 0, 0), standing gives
        // zeros. Anyone else gets free arms.
        var (carry, gun, flinch, shots, arms) = layerType switch
        {
            0 => (0, isShooting && isRunning ? 1 : 0, 0, isShooting && unit.isShooting ? 1 : 0, 0),
            1 => (0, 1, 0, 0, 0),
            2 => (1, 0, 1, 0, 0),
            4 when !unit.IsPlayer || !isLocked => (0, 0, 0, 0, 1),
            4 => (0, isRunning ? 1 : 0, 0, 0, 0),
            _ => (0, 0, 0, 0, 0),
        };
        BlendLayer(animator, Carrying, carry);
        BlendLayer(animator, RaisedGun, gun);
        BlendLayer(animator, Flinching, flinch);
        BlendLayer(animator, FreeArms, arms);
        if (!unit.IsGameEnemy())
            BlendLayer(animator, Shots, shots);
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        // Layers 1, 2 and 4 keep their last weight for the next state to change.
        animator.SetLayerWeight(Flinching, 0);
        animator.SetLayerWeight(FreeArms, 0);
    }

    private static bool IsBusy(DetectorHandler unit, Animator animator) =>
        unit.isAttack
        || unit.isRolling
        || animator.GetBool(Parameters.CombatSkill)
        || PlayerInput(unit)?.onSkill == true
        || BattleManager.instance?.isPauseBattle == true;
}
