namespace GreyBastion.Game;

public partial class DetectorHandler
{
    /// <summary>From here on a roll may begin.</summary>
    public void SetNextRollTrue()
    {
        if (IsPlayer && characterJoystickHandler is not { cannotSetRoll: true })
            CanNextRoll = true;
    }

    /// <summary>From here on no roll may begin.</summary>
    public void SetNextRollFalse()
    {
        if (IsPlayer)
            CanNextRoll = false;
    }

    /// <summary>From here on he may run on.</summary>
    public void SetNextRunTrue()
    {
        if (IsPlayer)
            CanNextRun = true;
    }

    /// <summary>From here on he stays where he is.</summary>
    public void SetNextRunFalse()
    {
        if (IsPlayer)
            CanNextRun = false;
    }

    /// <summary>The next blow may begin; one that was asked for too early begins now.</summary>
    public void SetNextAttackTrue()
    {
        if (IsPlayer)
            (CanNextRun, CanNextAttack, CanNextRoll) = (false, true, true);
    }

    /// <summary>He is in the middle of something.</summary>
    public void SetNextAttackFalse()
    {
        if (IsPlayer)
            CanNextRun = CanNextAttack = CanNextRoll = false;
    }

    /// <summary>From here on blows pass through him.</summary>
    public void EnableRollInvincible() => isRollInvincible = true;

    /// <summary>From here on blows hurt him again.</summary>
    public void DisableRollInvincible() => isRollInvincible = false;
}
