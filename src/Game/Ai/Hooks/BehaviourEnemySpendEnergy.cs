/*
 * Drives an armed enemy through a blow, a roll or another state that spends energy. Enter turns on
 * the body's breakable collider and counts a weapon blow with the mind, Tick steers a roll and
 * sets its protection, and Leave ends both. Each of them does nothing unless the mind is an
 * EnemyAIHumanController.
 */
namespace GreyBastion.Game;

/// <summary>An armed enemy strikes, rolls or waits for a blow. It costs him nothing, but his mind counts it, and a roll protects him.</summary>
public sealed class BehaviourEnemySpendEnergy : FighterHook
{
    private const float ProtectedFrom = 0.01f, ProtectedTo = 0.5f, LooksUpAt = 0.85f, TurnInTick = 22;

    /// <summary>The number of the blow in its combo.</summary>
    public int index { get; set; }

    public SpendEnergyType spendType { get; set; }

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (unit.Mind is not EnemyAIHumanController mind)
            return;
        if (spendType == SpendEnergyType.Roll)
            unit.EnableRollInvincible();
        if (spendType == SpendEnergyType.Weapon)
        {
            mind.comboAttackIndex = index;
            mind.AddAttackCount();
        }
        unit.bodyNode?.breakableCollider.IsActive = true;
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (unit.Mind is not EnemyAIHumanController mind)
            return;
        // Without a clip this is 0, which lies outside the protected window and before the moment
        // he looks up.
        var time = animator.StateTime * (animator.CurrentClip?.Length ?? 0);
        if (spendType == SpendEnergyType.Roll)
        {
            // Flips on each tick, so a roll may end with it on or off; Leave turns it off either
            // way.
            unit.bodyNode?.breakableCollider.IsActive ^= true;
            var way = time >= LooksUpAt && mind.Destination is { } target ? Angles.Of(target.Position - unit.Owner.Position) : mind.RollHeading;
            unit.Owner.Heading = Angles.Towards(unit.Owner.Heading, way, TurnInTick);
        }
        // Written on each tick, so blows and waiting clear it too. Both bounds are exclusive: in a
        // roll 0.3 protects, 0.5 no longer does.
        unit.isRollInvincible = spendType == SpendEnergyType.Roll && time is > ProtectedFrom and < ProtectedTo;
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (unit.Mind is not EnemyAIHumanController)
            return;
        unit.bodyNode?.breakableCollider.IsActive = false;
        unit.DisableRollInvincible();
    }
}
