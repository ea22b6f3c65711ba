namespace GreyBastion.Tests;

/// <summary>A stat sheet without a scene object.</summary>
internal sealed class TestFighter : AbilitiesData
{
    public TestFighter(RoleType role, int level = 1, WarriorInfo? numbers = null)
    {
        roleType = role;
        stats = numbers ?? new WarriorInfo();
        warrior = new UserWarrior { warriorLv = level };
    }

    public WeaponType Weapon { get; init; }

    /// <summary>The trigger of the last life-steal call.</summary>
    public ConditionType? LifeStealTrigger { get; private set; }

    public override WeaponType currentWeaponType => Weapon;

    public override void LifeSteal(ConditionType trigger, float damage) => LifeStealTrigger = trigger;
}
