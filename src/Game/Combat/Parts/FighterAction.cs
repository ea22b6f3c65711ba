using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What a fighter does now, and what he may do next.</summary>
public sealed class FighterAction : FighterPart
{
    // What he does now.
    public bool isAttack;
    public bool isSprintAttack;
    public bool isRolling;
    public bool isShooting;
    public bool onBite;
    public bool combatCannotMove;

    /// <summary>Whether an incoming attack is parried now.</summary>
    public bool isCounterAttack;

    /// <summary>A roll was asked for and has not ended.</summary>
    public bool onClickedRoll;

    /// <summary>The moment from which the next roll may begin.</summary>
    public double _nextCanClickRollTime;

    // Why no hit reaches him.
    public bool isInvincible;
    public bool isBuffInvincible;
    public bool isRollInvincible;

    // What input may start next.
    public bool CanNextRun = true;
    public bool CanNextAttack = true;
    public bool CanNextRoll = true;

    /// <summary>Allows a roll.</summary>
    [On(AnimationEvent.SetNextRollTrue)]
    public void SetNextRollTrue()
    {
        if (fighter.IsPlayer && fighter.characterJoystickHandler is not { cannotSetRoll: true })
            CanNextRoll = true;
    }

    /// <summary>Allows running.</summary>
    [On(AnimationEvent.SetNextRunTrue)]
    public void SetNextRunTrue()
    {
        if (fighter.IsPlayer)
            CanNextRun = true;
    }

    /// <summary>Allows the next attack; a buffered one starts now.</summary>
    [On(AnimationEvent.SetNextAttackTrue)]
    public void SetNextAttackTrue()
    {
        if (fighter.IsPlayer)
            (CanNextRun, CanNextAttack, CanNextRoll) = (false, true, true);
    }

    /// <summary>Forbids attacking, rolling and running.</summary>
    public void SetNextAttackFalse()
    {
        if (fighter.IsPlayer)
            CanNextRun = CanNextAttack = CanNextRoll = false;
    }

    /// <summary>Starts the roll's invincibility.</summary>
    public void EnableRollInvincible() => isRollInvincible = true;

    /// <summary>Ends the roll's invincibility.</summary>
    public void DisableRollInvincible() => isRollInvincible = false;
}
