namespace GreyBastion.Fight;

/// <summary>A hit that a fighter took, with the damage that it really did.</summary>
/// <param name="Target">Who was hit. His health is already reduced.</param>
/// <param name="Attacker">Who struck; null for traps, poison and falls.</param>
/// <param name="Damage">The physical damage, and what caused it.</param>
/// <param name="Elements">The fire, ice and lightning damage.</param>
/// <param name="Position">The point of contact.</param>
/// <param name="WasDead">Whether it struck a corpse.</param>
public readonly record struct Hit(
    DetectorHandler Target,
    DetectorHandler? Attacker,
    DamageInfo Damage,
    ElementDamages Elements,
    Vector3 Position,
    bool WasDead
)
{
    /// <summary>Whether a boomer blew itself up, which is nobody's kill. One that burns to death is the player's.</summary>
    public bool IsSelfDestruct => Attacker == null && Target.Controller is EnemyAIZombieBoomerController { HasBurst: true };
}
