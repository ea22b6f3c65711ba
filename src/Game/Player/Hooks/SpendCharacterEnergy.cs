/*
 * Charges a move's energy on entry, then steers the unit while it plays. Enter stores where a blow
 * should go, or has the player's hand save the direction of a roll, and Tick turns towards that a
 * little at a time. For rolls Tick also decides when the unit can't be hit, and Leave switches the
 * breakable collider off.
 */
namespace GreyBastion.Game;

/// <summary>What a move costs, where it goes, and how long a roll protects.</summary>
public sealed class SpendCharacterEnergy : FighterHook
{
    private const float LongestProtection = 0.95f, HeavyCost = 1.6f;

    private float heading;

    public SpendEnergyType spendType { get; set; }

    public float spendEnergy { get; set; }

    private bool IsBlow => spendType is SpendEnergyType.Weapon or SpendEnergyType.WeaponHeavyAttack;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        // Gun and rifle moves clear HeavyAttack alone and leave the other three parameters
        // standing; other moves clear all four.
        foreach (var parameter in (ReadOnlySpan<string>)["Roll", "GunAttack", "RifleAttack", "HeavyAttack"])
            if (spendType is not (SpendEnergyType.Gun or SpendEnergyType.Rifle) || parameter == "HeavyAttack")
                animator.Set(parameter, false);
        if (IsBlow)
        {
            heading = Hand(unit)?.BlowHeading ?? unit.Owner.Heading;
            // With a weapon cost of 10 and spendEnergy 0, a normal blow takes 10 and a heavy one
            // 16.
            unit.currentFP -= unit.weaponReduceEnergy * (spendEnergy + 1) * (spendType == SpendEnergyType.Weapon ? 1 : HeavyCost);
            SoundHandler.instance?.PlayWeaponFly(unit.Owner, unit.currentWeaponType);
        }
        else if (spendType == SpendEnergyType.Roll && Hand(unit) is { } hand)
        {
            hand.SaveRollRotation();
            unit.bodyNode!.breakableCollider.IsActive = true;
        }
        // A flat cost, taken for values above 1 and waived in lessons.
        if (spendEnergy > 1 && spendType is not (SpendEnergyType.Gun or SpendEnergyType.Rifle) && !BattleManager.IsLesson)
            unit.currentFP -= spendEnergy;
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (spendType != SpendEnergyType.Roll)
        {
            // A move other than a roll gives no protection, so what a roll left over is taken
            // away. Heavy blows aren't turned here.
            unit.DisableRollInvincible();
            if (spendType == SpendEnergyType.Weapon && unit.IsPlayer)
                Turn(unit, heading);
            return;
        }
        if (Hand(unit) is not { } hand)
            return;
        var breaker = unit.bodyNode!.breakableCollider;
        // Flips each tick: Enter left it on, so the first tick turns it off and the second on
        // again.
        breaker.IsActive = !breaker.IsActive;
        Turn(unit, hand.rollRotation);
        var time = animator.StateSeconds;
        // The dodge lesson protects throughout. Otherwise times of 0.5 and 0.6 add up to 1.1, but
        // protection still ends at 0.95; at time 0 there is none yet.
        unit.isRollInvincible = BattleManager.questType == QuestType.LearnDodge || time > 0 && time <= LongestProtection && time < unit.dodgeEffectiveTime + unit.dodgeAddonTime;
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (spendType == SpendEnergyType.Roll && Hand(unit) != null)
            unit.bodyNode!.breakableCollider.IsActive = false;
    }

    /// <summary>Comes round within a few ticks, so that no frame shows a jump.</summary>
    private static void Turn(DetectorHandler unit, float heading) => unit.Owner.Heading += Angles.Between(unit.Owner.Heading, heading) * 0.45f;
}
