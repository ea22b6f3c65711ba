using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>What a fighter does now, and what he may do next.</summary>
public sealed class FighterAction : FighterPart
{
    /// <summary>Whether he performs an attack, also a sprint attack.</summary>
    public bool isAttack { get; private set; }

    /// <summary>Whether he performs a sprint attack.</summary>
    public bool isSprintAttack { get; private set; }

    /// <summary>Whether he rolls.</summary>
    public bool isRolling { get; private set; }

    /// <summary>Whether a combat skill keeps him in place.</summary>
    public bool combatCannotMove { get; private set; }

    /// <summary>Whether he holds his gun up to shoot.</summary>
    public bool isShooting;

    /// <summary>Whether a zombie bites him.</summary>
    public bool onBite;

    /// <summary>Until when no other zombie tries to, since the last one has only just let go.</summary>
    public double biteRespite;

    /// <summary>Whether a zombie may try to bite him now.</summary>
    public bool CanBeBitten => fighter.IsPlayer && !onBite && Clock.Unpaused >= biteRespite;

    /// <summary>Whether an incoming attack is parried now.</summary>
    public bool isCounterAttack;

    /// <summary>A roll was asked for and has not ended.</summary>
    public bool onClickedRoll;

    /// <summary>The moment from which the next roll may begin.</summary>
    public double _nextCanClickRollTime { get; private set; }

    // Why no hit reaches him.
    public bool isInvincible;
    public bool isBuffInvincible;
    public bool isRollInvincible;

    // What input may start next.
    public bool CanNextRun { get; private set; } = true;
    public bool CanNextAttack { get; private set; } = true;
    public bool CanNextRoll { get; private set; } = true;

    /// <summary>He stands or runs again: whatever he did is over, and he may do anything.</summary>
    public void Free()
    {
        Interrupt();
        isSprintAttack = false;
        AllowAll();
    }

    /// <summary>A hit ends what he did.</summary>
    public void Interrupt() => isRolling = isAttack = isCounterAttack = combatCannotMove = false;

    /// <summary>Starts an attack.</summary>
    public void StartAttack() => isAttack = true;

    /// <summary>Starts a sprint attack. Nothing may cancel it yet.</summary>
    public void StartSprintAttack()
    {
        isAttack = isSprintAttack = true;
        CanNextAttack = CanNextRoll = false;
    }

    /// <summary>The sprint is over; the attack goes on until he stands again.</summary>
    public void EndSprint() => isSprintAttack = false;

    /// <summary>Breaks an attack off.</summary>
    public void EndAttack() => isAttack = false;

    /// <summary>Starts a roll. The next one has to wait a moment.</summary>
    public void StartRoll(float cooldown)
    {
        _nextCanClickRollTime = Clock.Unpaused + cooldown;
        isAttack = false;
        KeepRolling();
    }

    /// <summary>He rolls, or is about to.</summary>
    public void KeepRolling() => isRolling = true;

    /// <summary>Ends a roll.</summary>
    public void EndRoll()
    {
        isRolling = false;
        SetNextRunTrue();
    }

    /// <summary>Starts a combat skill, during which he stays in place.</summary>
    public void StartSkill()
    {
        SetNextAttackFalse();
        combatCannotMove = true;
    }

    /// <summary>Ends a combat skill.</summary>
    public void EndSkill() => isCounterAttack = combatCannotMove = false;

    /// <summary>Allows attacking.</summary>
    public void AllowAttack() => CanNextAttack = true;

    /// <summary>Allows attacking, rolling and running.</summary>
    public void AllowAll() => CanNextAttack = CanNextRun = CanNextRoll = true;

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
