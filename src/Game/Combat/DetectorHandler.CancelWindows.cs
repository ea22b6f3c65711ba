using GreyBastion.Art;

namespace GreyBastion.Game;

public partial class DetectorHandler
{
    /// <summary>Allows a roll.</summary>
    [On(AnimationEvent.SetNextRollTrue)]
    public void SetNextRollTrue()
    {
        if (IsPlayer && characterJoystickHandler is not { cannotSetRoll: true })
            CanNextRoll = true;
    }

    /// <summary>Allows running.</summary>
    [On(AnimationEvent.SetNextRunTrue)]
    public void SetNextRunTrue()
    {
        if (IsPlayer)
            CanNextRun = true;
    }

    /// <summary>Allows the next attack; a buffered one starts now.</summary>
    [On(AnimationEvent.SetNextAttackTrue)]
    public void SetNextAttackTrue()
    {
        if (IsPlayer)
            (CanNextRun, CanNextAttack, CanNextRoll) = (false, true, true);
    }

    /// <summary>Forbids attacking, rolling and running.</summary>
    public void SetNextAttackFalse()
    {
        if (IsPlayer)
            CanNextRun = CanNextAttack = CanNextRoll = false;
    }

    /// <summary>Starts the roll's invincibility.</summary>
    public void EnableRollInvincible() => isRollInvincible = true;

    /// <summary>Ends the roll's invincibility.</summary>
    public void DisableRollInvincible() => isRollInvincible = false;
}
