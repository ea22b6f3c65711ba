using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>An NPC whom the player protects.</summary>
public sealed class NPCDetectorHandler : ProtectedDetectorHandler
{
    /// <inheritdoc/>
    public override void DeadToResetAnimator()
    {
        animatorHandler?.Set(Parameters.Run, false);
        animatorHandler?.SetLayerWeight(1, 0);
    }

    /// <inheritdoc/>
    public override void RespawnCharacter(bool changeSP)
    {
        base.RespawnCharacter(changeSP);
        PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        (roleType, Owner.Tag) = (RoleType.NPC, "ProtectedObject");
    }

    /// <inheritdoc/>
    protected override void OnWounded(DetectorHandler attacker, Vector3 hitPosition)
    {
        PSEffectManager.BloodEffect(attacker.currentWeaponType, hitPosition);
        if (Stats.currentHp > 0)
            animatorHandler?.Play(States.Injured_Hurt, layer: 1);
    }

    /// <inheritdoc/>
    protected override void OnBroken(bool isBroken)
    {
        animatorHandler?.Set(Parameters.Dead, isBroken);
        if (isBroken)
            DeadToResetAnimator();
        else
            animatorHandler?.SetLayerWeight(1, 1);
    }
}
