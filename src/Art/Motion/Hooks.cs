namespace GreyBastion.Art;

/// <summary>What runs while a state plays. The code is the <see cref="StateHook{T}"/> for the record.</summary>
public static class Hooks
{
    // Of every fighter.
    public sealed record Run : Hook;

    public sealed record Attack : Hook;

    public sealed record GetHit : Hook;

    public sealed record KnockDown : Hook;

    /// <summary>A finisher hits the unit.</summary>
    public sealed record BackStab : Hook;

    /// <summary>Turns the unit to the victim of its finisher.</summary>
    public sealed record LookAtVictim : Hook;

    public sealed record CounterAttack : Hook;

    /// <param name="OpensAt">The fraction of the stance from which it counters; enemies start later, to warn the player.</param>
    public sealed record CounterStance(float OpensAt = 0.1f) : Hook;

    public sealed record UpperLayers : Hook;

    public sealed record Mass : Hook;

    /// <summary>Clears the parameter that led to the state.</summary>
    public sealed record ResetParameter(ParameterKey Parameter) : Hook;

    // Of the warrior.
    public sealed record Idle : Hook;

    public sealed record Roll : Hook;

    public sealed record Backflip : Hook;

    public sealed record StandUp : Hook;

    public sealed record SprintAttack : Hook;

    public sealed record Shooting : Hook;

    public sealed record CombatSkill : Hook;

    public sealed record SubAction : Hook;

    public sealed record Emoji : Hook;

    public sealed record NoEnergy : Hook;

    public sealed record CounterBossBreak : Hook;

    public sealed record FreezePosition : Hook;

    public sealed record ResetCombo : Hook;

    /// <param name="WhileSprinting">Whether energy also regenerates while sprinting.</param>
    public sealed record RegenEnergy(bool WhileSprinting = true) : Hook;

    /// <param name="Type">What the energy is for.</param>
    /// <param name="Cost">What a roll costs.</param>
    public sealed record SpendEnergy(SpendEnergyType Type, float Cost = 0) : Hook;

    /// <summary>Spends the rage of a weapon skill.</summary>
    public sealed record SpendRage : Hook;

    /// <param name="Power">Multiplies the damage of the state.</param>
    /// <param name="IsFurtherHit">Whether it is a hit of a combo after the first.</param>
    public sealed record Damage(float Power, bool IsFurtherHit = false) : Hook;

    // Of enemies.
    public sealed record ResetEnemy : Hook;

    public sealed record ResetEnemyGetHit : Hook;

    /// <param name="Type">What the state is.</param>
    /// <param name="Step">The step of the combo.</param>
    public sealed record EnemyMove(SpendEnergyType Type, int Step = 0) : Hook;

    /// <param name="Speed">Degrees a second.</param>
    public sealed record TurnSpeed(float Speed) : Hook;

    public sealed record TrackTarget : Hook;

    public sealed record SkillEffect : Hook;

    public sealed record AfterAppear : Hook;

    // Of followers.
    public sealed record FollowerIdle : Hook;

    public sealed record FollowerSpecialEnd : Hook;

    /// <summary>Picks one of several clips for people who wait.</summary>
    public sealed record RandomVariant(int Count) : Hook;
}
