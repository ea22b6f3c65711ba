using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Handles a move's energy cost and heading, and a roll's invincibility.</summary>
public sealed class SpendCharacterEnergy : FighterHook<Hooks.SpendEnergy>
{
    private const float MaxInvincibleTime = 0.95f,
        HeavyCost = 1.6f;

    /// <summary>What is left of a blow's power when the energy doesn't suffice for it.</summary>
    private const float TiredPower = 0.5f;

    private float protectionLeft;

    private bool IsAttack => Values.Type is SpendEnergyType.Weapon or SpendEnergyType.WeaponHeavyAttack;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        foreach (
            var parameter in (ReadOnlySpan<ParameterKey>)
                [Parameters.Roll, Parameters.GunAttack, Parameters.RifleAttack, Parameters.HeavyAttack]
        )
            if (Values.Type is not (SpendEnergyType.Gun or SpendEnergyType.Rifle) || parameter == Parameters.HeavyAttack)
                animator.Set(parameter, false);
        if (IsAttack)
        {
            var cost = unit.Stats.weaponReduceEnergy * (Values.Cost + 1);
            if (Values.Type == SpendEnergyType.WeaponHeavyAttack)
                cost *= HeavyCost;
            if (unit.Stats.currentFP < cost)
                unit.Stats.SetDamagePower(unit.Stats.damagePower * TiredPower);
            unit.Stats.currentFP -= cost;
        }
        else if (Values.Type == SpendEnergyType.Roll && PlayerInput(unit) is { } controller)
        {
            controller.SaveRollRotation();
            unit.bodyNode!.breakableCollider.IsActive = true;
        }
        if (Values.Cost > 1 && Values.Type is not (SpendEnergyType.Gun or SpendEnergyType.Rifle) && !BattleManager.IsLesson)
            unit.Stats.currentFP -= Values.Cost;
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (Values.Type != SpendEnergyType.Roll)
        {
            unit.Action.DisableRollInvincible();
            if (IsAttack && PlayerInput(unit) is { } input)
                Turn(unit, input.AttackHeading);
            return;
        }
        if (PlayerInput(unit) is not { } controller)
            return;
        var breaker = unit.bodyNode!.breakableCollider;
        breaker.IsActive = !breaker.IsActive;
        if (controller.IsSteeredAnew)
            controller.SaveRollRotation();
        Turn(unit, controller.rollRotation);
        var time = animator.StateSeconds;
        protectionLeft = MathF.Min(MaxInvincibleTime, unit.Stats.dodgeEffectiveTime + unit.Stats.dodgeAddonTime) - time;
        unit.Action.isRollInvincible = BattleManager.questType == QuestType.LearnDodge || time > 0 && protectionLeft > 0;
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (Values.Type != SpendEnergyType.Roll || PlayerInput(unit) == null)
            return;
        unit.bodyNode!.breakableCollider.IsActive = false;
        // The protection lasts equally long whether the player runs on after the roll or stops.
        Tween.Delay(unit.Owner, MathF.Max(0, protectionLeft), unit.Action.DisableRollInvincible);
    }

    /// <summary>Turns over a few ticks, so the rotation does not snap.</summary>
    private static void Turn(DetectorHandler unit, float heading) =>
        unit.Owner.Heading += Angles.Between(unit.Owner.Heading, heading) * 0.45f;
}
