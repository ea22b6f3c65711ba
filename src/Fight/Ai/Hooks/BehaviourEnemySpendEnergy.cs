using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// Runs during an armed enemy's attack, roll or counter stance. It costs no energy, but counts attacks and makes rolls invincible.
/// </summary>
public sealed class BehaviourEnemySpendEnergy : FighterHook<Hooks.EnemyMove>
{
    private const float InvincibleFrom = 0.01f,
        InvincibleTo = 0.5f,
        FaceTargetAt = 0.85f,
        TurnPerTick = 22;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (unit.Controller is not EnemyAIHumanController controller)
            return;
        if (Values.Type == SpendEnergyType.Roll)
            unit.Action.EnableRollInvincible();
        if (Values.Type == SpendEnergyType.Weapon)
        {
            controller.comboAttackIndex = Values.Step;
            controller.AddAttackCount();
        }
        unit.bodyNode?.breakableCollider.IsActive = true;
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (unit.Controller is not EnemyAIHumanController controller)
            return;
        var time = animator.StateTime * (animator.CurrentClip?.Length ?? 0);
        if (Values.Type == SpendEnergyType.Roll)
        {
            unit.bodyNode?.breakableCollider.IsActive ^= true;
            var heading =
                time >= FaceTargetAt && controller.Destination is { } target
                    ? Angles.Of(target.Position - unit.Owner.Position)
                    : controller.RollHeading;
            unit.Owner.Heading = Angles.Towards(unit.Owner.Heading, heading, TurnPerTick);
        }
        unit.Action.isRollInvincible = Values.Type == SpendEnergyType.Roll && time is > InvincibleFrom and < InvincibleTo;
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (unit.Controller is not EnemyAIHumanController)
            return;
        unit.bodyNode?.breakableCollider.IsActive = false;
        unit.Action.DisableRollInvincible();
    }
}
