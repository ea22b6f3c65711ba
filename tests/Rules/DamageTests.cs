/*
 * Checks the damage formulas by feeding them chosen rolls and comparing the outcome with fixed
 * numbers. A test that depends on rolls puts a ScriptedRandom into the static
 * FormulaManagerNew.MethodRandom, builds two fighters from the Strong and Tough sheets and then
 * calls FormulaManager. The rolls must be in place before the call and listed in the order the
 * formula draws them: the damage roll first, then the critical check. The generator is shared
 * static state, so rolls left by one call would be used by the next. Skills go through
 * StaticGetHitHelper in a PlayerArena instead, and the last test measures memory rather than
 * damage.
 */
using static GreyBastion.Domain.RoleType;
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Tests;

public sealed class DamageTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of this class for each case, so a case starts with a world of
    /// its own and cannot inherit ticks from another.
    /// </summary>
    private readonly World world = new();

    /// <summary>A roll of 1300 leaves a player 1000 damage, and a defence of 1000 takes half of that.</summary>
    private static WarriorInfo Strong =>
        new()
        {
            attack = 1300,
            currentWeaponVariance = 10,
            weaponAtk = 100,
            criticalChangeRate = 40,
            criticalDamageRate = 50,
            rageDamage = 1.2f,
            sprintAttackDamage = 1.2f,
            backstabAttackDamage = 1.2f,
            fireDamage = 300,
        };

    /// <summary>
    /// Defence 1000 halves a hit, criticalResist 50 halves the attacker's critical chance, and
    /// fireResist 200 is taken off fire damage. Against Strong that turns a chance of 40 into 20
    /// and 300 fire into 100.
    /// </summary>
    private static WarriorInfo Tough =>
        new()
        {
            defense = 1000,
            weaponAtk = 100,
            criticalResist = 50,
            fireResist = 200,
        };

    /// <summary>
    /// xUnit calls this after each case, even when an assertion failed.
    /// </summary>
    public void Dispose() => world.Dispose();

    /// <summary>
    /// The second roll decides a critical hit: the chance is 40 halved to 20, so 20 stays normal
    /// and 19 is critical, worth 500 × 1.5 = 750. With Strong's 1.2 the special attacks stand at
    /// 600, and the expected 1020, 1500 and 900 are 1.7, 2.5 and 1.5 times that. Their rows script
    /// a damage roll only.
    /// </summary>
    [Theory]
    [InlineData(SkillTreeType.None, DamageType.Normal, 500, ConditionType.Normal, 1300, 20)]
    [InlineData(SkillTreeType.None, DamageType.Critical, 750, ConditionType.Normal, 1300, 19)]
    [InlineData(isGunFire, DamageType.Critical, 750, ConditionType.Normal, 1300, 0)]
    [InlineData(Backstab, DamageType.Backstab, 1020, ConditionType.BackStab, 1300)]
    [InlineData(RageAttack, DamageType.Skill, 1500, ConditionType.Rage, 1300)]
    [InlineData(SprintAttack, DamageType.SprintAttack, 900, ConditionType.Dash, 1300)]
    [InlineData(Skill_Grenade, DamageType.Normal, 500, null, 1300)]
    public void Each_move_has_its_damage(SkillTreeType move, DamageType type, int damage, ConditionType? stealsFor, params int[] rolls)
    {
        FormulaManagerNew.MethodRandom = new ScriptedRandom(rolls);
        var player = new TestFighter(Player, 10, Strong);
        var hit = FormulaManager.CalculateRealDamage(player, new TestFighter(Enemy_Normal, 10, Tough), move);
        // The condition is read back from the player after the hit; null in the grenade row means
        // that the hit asked for no life steal.
        Assert.Equal((type, damage, stealsFor), (hit.type, hit.damage, player.LifeStealTrigger));
    }

    /// <summary>
    /// A player's roll of 1300 counts as 1000 before defence, but an enemy boss keeps the full
    /// 1300, hence 650; neither weapon nor level changes that between its two rows. Enemy_Normal
    /// does a quarter of it, 162.5, given as 162. Penetration 0.5 leaves 500 of the 1000 defence:
    /// 1000 × 1000 / 1500 = 667. A player's sword loses strength as the boss's level rises from 60
    /// to 200.
    /// </summary>
    [Theory]
    [InlineData(Player, Enemy_Boss, 10, WeaponType.Gun, 225)]
    [InlineData(Player, Enemy_Boss, 10, WeaponType.TwoHandRifle, 65)]
    [InlineData(Player, Enemy_Zombie, 10, WeaponType.Gun, 1875)]
    [InlineData(Player, Enemy_Boss, 60, WeaponType.TwoHandSword, 400)]
    [InlineData(Player, Enemy_Boss, 200, WeaponType.TwoHandSword, 333)]
    [InlineData(Enemy_Boss, Player, 60, WeaponType.TwoHandSword, 650)]
    [InlineData(Enemy_Boss, Player, 10, WeaponType.Gun, 650)]
    [InlineData(Enemy_Normal, Player, 10, WeaponType.Gun, 162)]
    [InlineData(Player, Enemy_Normal, 10, WeaponType.TwoHandSword, 667, 0.5f)]
    public void Weapons_and_levels_count_by_who_fights_whom(
        RoleType from,
        RoleType to,
        int level,
        WeaponType weapon,
        int damage,
        float penetration = 0
    )
    {
        // The 99 lies above the critical chance of 20, so these numbers stay free of critical
        // damage.
        FormulaManagerNew.MethodRandom = new ScriptedRandom(1300, 99);
        var hit = FormulaManager.CalculateRealDamage(
            new TestFighter(from, 10, Strong with { DefPenetration = penetration }) { Weapon = weapon },
            new TestFighter(to, level, Tough),
            SkillTreeType.None
        );
        Assert.Equal(damage, hit.damage);
    }

    /// <summary>
    /// Each shot keeps three quarters of the one before: 1125, then 843.75 rounded to 844, then
    /// 632.8 rounded to 633.
    /// </summary>
    [Fact]
    public void Handgun_rage_wears_off_and_is_back_a_second_later()
    {
        // The same two fighters serve all four shots, because the wear has to carry over from one
        // call to the next.
        var (player, boss) = (new TestFighter(Player, 10, Strong) { Weapon = WeaponType.Gun }, new TestFighter(Enemy_Normal, 10, Tough));
        int Shoot()
        {
            // A script is used up by its shot, so each shot needs a new one; with the same roll
            // each time, only the wear can change the damage.
            FormulaManagerNew.MethodRandom = new ScriptedRandom(1300);
            return FormulaManager.CalculateRealDamage(player, boss, RageAttack).damage;
        }

        Assert.Equal([1125, 844, 633], new[] { Shoot(), Shoot(), Shoot() });
        // Clock.Rate ticks make one second of game time; no real time passes.
        for (var tick = 0; tick < Clock.Rate; tick++)
            world.Tick();
        Assert.Equal(1125, Shoot());
    }

    [Theory]
    [InlineData(WeaponType.Gun, Enemy_Normal, SkillTreeType.None)]
    [InlineData(WeaponType.Gun, Enemy_Zombie, SkillTreeType.None)]
    [InlineData(WeaponType.TwoHandRifle, Enemy_Zombie, isGunFire)]
    [InlineData(WeaponType.TwoHandRifle, Enemy_Zombie, RageAttack)]
    [InlineData(WeaponType.Gun, Enemy_Boss, RageAttack)]
    public void A_shot_with_all_elements_is_stronger_than_a_plain_one(WeaponType gun, RoleType target, SkillTreeType move)
    {
        // Fires one shot with the given cards waiting under GunUp. Without cards the list is empty
        // and the shot is the plain one to compare with.
        int Shoot(params PassiveSkill[] cards)
        {
            var player = new TestFighter(Player, 10, Strong) { Weapon = gun };
            player.available[ConditionType.GunUp] = [.. cards];
            // The script has a different shape for the two shots: a card gets a 0 and there is no
            // damage roll of 1300, while the plain shot starts with 1300. Both end with 99 to rule
            // out a critical hit.
            FormulaManagerNew.MethodRandom = new ScriptedRandom([
                .. cards.Select(static _ => 0),
                .. cards.Length == 0 ? [1300] : Array.Empty<int>(),
                99,
            ]);
            return FormulaManager.CalculateRealDamage(player, new TestFighter(target, 10, Tough), move).damage;
        }

        // The cast to float matters, since dividing two ints would cut the ratio to a whole number
        // before the lower limit of 1.2 is checked.
        Assert.InRange(Shoot(new PassiveSkill { effectValue = 1 }) / (float)Shoot(), 1.2f, 6);
    }

    /// <summary>
    /// Without resistance a chance of 100 is capped at 60: roll 59 is critical and 60 is not.
    /// Resistance 50 halves the chance to 50, which lies under the cap, so 49 is critical and 50 is
    /// not.
    /// </summary>
    [Theory]
    [InlineData(60, 100, 0, false)]
    [InlineData(59, 100, 0, true)]
    [InlineData(49, 100, 50, true)]
    [InlineData(50, 100, 50, false)]
    public void Critical_hits_have_their_limits(int roll, float chance, float defence, bool isCritical)
    {
        FormulaManagerNew.MethodRandom = new ScriptedRandom(1300, roll);
        var attacker = new TestFighter(Player, 10, Strong with { criticalChangeRate = chance });
        var hit = FormulaManager.CalculateRealDamage(
            attacker,
            new TestFighter(Enemy_Normal, 10, Tough with { criticalResist = defence }),
            SkillTreeType.None
        );
        Assert.Equal(isCritical, hit.type == DamageType.Critical);
    }

    /// <summary>
    /// Fire 300 less resistance 200 leaves 100, and a target of the Light element takes 160 while
    /// one of Ice still takes 100. Strong has no ice damage, so that row expects 0. A GunUp hit is
    /// reported as fire.
    /// </summary>
    [Theory]
    [InlineData(ElementType.Fire, Enemy_Normal, ElementType.None, DamageType.Element_Fire, 100)]
    [InlineData(ElementType.Fire, Enemy_Boss, ElementType.Light, DamageType.Element_Fire, 160)]
    [InlineData(ElementType.Fire, Enemy_Boss, ElementType.Ice, DamageType.Element_Fire, 100)]
    [InlineData(ElementType.Ice, Enemy_Normal, ElementType.None, DamageType.Element_Ice, 0)]
    [InlineData(ElementType.GunUp, Enemy_Normal, ElementType.None, DamageType.Element_Fire, 897)]
    [InlineData(ElementType.Fire, Player, ElementType.None, DamageType.Element_Fire, 200, Enemy_Boss)]
    public void Elements_travel_with_a_hit(
        ElementType element,
        RoleType role,
        ElementType own,
        DamageType type,
        int damage,
        RoleType from = Player
    )
    {
        var attacker = new TestFighter(from, 10, Strong);
        // The power of 2 shows in the last row, where the boss's 100 fire doubles to 200; the
        // player's plain fire hits stay at 100 in spite of it.
        attacker.SetDamagePower(2);
        var hit = FormulaManager.CalculateElementDamage(attacker, new TestFighter(role, 10, Tough) { element = own }, element);
        Assert.Equal((type, damage), (hit.type, hit.damage));
    }

    /// <summary>The player's rifle is no part of his skills.</summary>
    [Theory]
    [InlineData(Skill_Molotov, Player, DamageType.Normal, 16)]
    [InlineData(Skill_Grenade, Player, DamageType.Follower, 299, 300)]
    [InlineData(Skill_Grenade, Enemy_Normal, DamageType.Normal, 239, 262)]
    public void Skills_count_by_who_uses_them(SkillTreeType skill, RoleType from, DamageType type, int damage, params int[] rolls)
    {
        using var arena = new PlayerArena(WeaponType.TwoHandRifle, skill);
        var (player, enemy) = (arena.Player, arena.Dummy(new(0, 0, 3)));
        (enemy.Stats.MaxHp, FormulaManagerNew.MethodRandom) = (1000, new ScriptedRandom(rolls));
        // The arena's player is always the one with the rifle, so the enemy's row swaps the two
        // rather than building another arena. CalculateDamage takes the target before the
        // attacker.
        var (attacker, target) = from == Player ? (player, enemy) : (enemy, player);
        StaticGetHitHelper.CalculateDamage(out var hit, out _, target, attacker, new(100, type) { skillType = skill });
        Assert.Equal(damage, hit.damage);
    }

    [Fact]
    public void Every_hit_does_at_least_one_damage()
    {
        // One script serves both calls below, so their order matters: a call that drew more or
        // fewer rolls would shift the rest.
        FormulaManagerNew.MethodRandom = new ScriptedRandom(0, 99, 0);
        var weak = new TestFighter(Player, 1, new() { attack = 1, currentWeaponVariance = 20 });
        Assert.Equal(1, FormulaManager.CalculateRealDamage(weak, new TestFighter(Enemy_Normal), SkillTreeType.None).damage);
        // A value of 0 handed in directly is raised to 1 as well, even against a defence of 1000.
        Assert.Equal(1, FormulaManager.CalculateRealDamageByValue(weak, new TestFighter(Enemy_Normal, 1, Tough), 0).damage);
    }

    [Fact]
    public void Hits_allocate_nothing()
    {
        var (player, boss) = (new TestFighter(Player, 10, Strong), new TestFighter(Enemy_Boss, 10, Tough));

        // The runtime allocates a little now and then while it compiles or collects; allocations of hits would show in every round.
        Assert.Equal(
            0,
            Enumerable
                .Range(0, 5)
                .Min(_ =>
                {
                    // The counter covers this thread only, so tests running beside this one cannot
                    // disturb it. The fighters are built before it is read and do not count.
                    var before = GC.GetAllocatedBytesForCurrentThread();
                    for (var i = 0; i < 1000; i++)
                    {
                        FormulaManager.CalculateRealDamage(player, boss, SkillTreeType.None);
                        FormulaManager.CalculateElementDamage(player, boss, ElementType.Fire);
                    }
                    return GC.GetAllocatedBytesForCurrentThread() - before;
                })
        );
    }
}
