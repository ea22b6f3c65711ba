namespace GreyBastion.Tests;

/// <summary>A fighter with numbers of his own, without a body.</summary>
internal sealed class Fighter : AbilitiesData
{
    public Fighter(RoleType role, int level = 1, WarriorInfo? numbers = null)
    {
        roleType = role;
        stats = numbers ?? new WarriorInfo();
        warrior = new UserWarrior { warriorLv = level };
    }

    public WeaponType Weapon { get; init; }

    /// <summary>What his cards were asked to steal health for.</summary>
    public ConditionType? StoleFor { get; private set; }

    public override WeaponType currentWeaponType => Weapon;

    public override void LifeSteal(ConditionType trigger, float damage) => StoleFor = trigger;
}
