/*
 * Checks how weapons and gear get their add-ons and levels, and what missions, enemies and chests
 * drop. Scripted rolls are placed on both sides of a limit to pin it exactly. Drops depend on
 * shared static state: a mission's loot must be prepared before anything is drawn, InitCountMap
 * starts the drop counts anew, and the profile tells which missions are done.
 */
namespace GreyBastion.Tests;

public sealed class GearTests : IDisposable
{
    private readonly World world = new();

    /// <summary>
    /// Field initializers run before the constructor body, so the empty profile is set when the
    /// World already exists.
    /// </summary>
    public GearTests() => SaveDataManager.SetProfile(new UserProfile());

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_lowest_rarity_weapon_gets_no_add_ons_but_uses_its_rolls()
    {
        // The second roll decides itemResearchLv: 751 gives 1 here, while 750 gives 0 in the next
        // test. The third roll is used up although this rarity has no add-ons.
        var rolls = new ScriptedRandom(6, 751, 99);
        var pistol = New<GameWeapon>(11001, rolls);
        Assert.Equal((1, 0, 8, 0), (pistol.itemResearchLv, pistol.addOnEffect.Count, pistol.maxLevelCap, rolls.Left));
        Assert.Equal(EquipGrowth.CalculateNewAttackForWeapon(pistol), pistol.weaponAttack);
    }

    [Fact]
    public void A_heroic_weapon_has_five_different_add_ons_with_one_locked()
    {
        // The rolls: the last add-on is locked, the socket stays closed, the first set of effects, and a strength for each open add-on.
        var pistol = New<GameWeapon>(11019, new ScriptedRandom(5, 750, 0, 24, 25, 72, 88));
        Assert.Equal(0, pistol.itemResearchLv);
        Assert.Equal(5, pistol.addOnEffect.Select(addon => addon.effectType).Distinct().Count());
        // The strength rolls 24, 25, 72 and 88 give the grades 1, 2, 3 and 5. XPPlus and
        // PickCoinUp store the grade itself, the other effects eight times as much.
        Assert.Equal(
            [1, 2, 3, 5],
            pistol
                .addOnEffect.SkipLast(1)
                .Select(addon => addon.effectType is EffectType.XPPlus or EffectType.PickCoinUp ? addon.effectValue : addon.effectValue / 8)
        );
        // A locked add-on knows its effect, but its other members keep their defaults.
        Assert.Equivalent(new AddonEffectClass { effectType = EffectType.ApUp }, pistol.addOnEffect[^1]);

        MissionItemGenerator.random = new ScriptedRandom(0, 99);
        var kept = pistol.addOnEffect.ToList();
        // A set bit keeps the add-on at that place, counted from the lowest bit. Here bit 1 is
        // clear, so the second add-on is rolled anew.
        MissionItemGenerator.ScrubAddOn(pistol, 0b11101);
        Assert.Equal([0, 2, 3, 4], Enumerable.Range(0, 5).Where(place => pistol.addOnEffect[place] == kept[place]));
        // The strength roll of 99 gives grade 5, and 5 times 8 is 40.
        Assert.Equal((EffectType.AttackUp, 40), (pistol.addOnEffect[1].effectType, pistol.addOnEffect[1].effectValue));
    }

    /// <summary>
    /// There is one number to roll, so a second roll would fail the test.
    /// </summary>
    [Theory]
    [InlineData(15001, 0)]
    [InlineData(168001, 1)]
    [InlineData(168002, 0)]
    public void Cloaks_and_skins_are_never_rolled(int id, int addons) =>
        Assert.Equal(addons, New<GameEquip>(id, new ScriptedRandom(0)).addOnEffect.Count);

    [Theory]
    [InlineData(100701, 14, 33)]
    [InlineData(110305, 8, 21)]
    [InlineData(111505, 44, 90)]
    public void Loot_gets_better_with_the_floor(int mission, int dropLevel, int chestLevel) =>
        Assert.Equal(
            (dropLevel, chestLevel),
            (MissionLoot.ReturnDropItemLevel(mission), MissionItemGenerator.GenerateLvForSpecialChest(mission))
        );

    /// <summary>
    /// Floor 103 holds four times the gold of floor 3.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 2, 420)]
    [InlineData(0, 103, 2, 1680)]
    public void Chests_hold_gold(int difficulty, int floor, int session, int gold) =>
        Assert.Equal(gold, MissionItemGenerator.GenerateGold(difficulty, floor, session));

    [Fact]
    public void A_new_ring_has_the_skill_damage_of_its_level()
    {
        var ring = StaticWeaponData.equipMap.Values.First(static gear => gear.equipType == EquipmentType.Ring).itemId;
        Assert.Equal(
            EquipGrowth.CalculateNewSkillDamageForEquip(ring, 30, 0),
            Assert.IsType<GameEquip>(Goods.MakeGear(ring, level: 30)).equipSkillDamage
        );
    }

    /// <summary>
    /// Without randomness the level is exact. Mission 110305 gives 35 and mission 101505 gives 65,
    /// so a larger id does not mean a higher level.
    /// </summary>
    [Theory]
    [InlineData(100101, 1, 6)]
    [InlineData(100305, 13, 20)]
    [InlineData(100702, 27, 37)]
    [InlineData(101505, 65, 80)]
    [InlineData(110305, 35, 50)]
    public void The_balanced_item_level_is_lower_on_higher_floors(int mission, int level, int highest)
    {
        Assert.Equal(level, MissionItemGenerator.GenerateLevel(StaticMapMissionData.GetMissionById(mission)!, out var max, noRandom: true));
        Assert.Equal(highest, max);
    }

    [Fact]
    public void A_mission_drops_each_rare_item_once_and_then_stones()
    {
        var row = StaticMissionLoot.missionLootMap.Values.First(row => row.missionId > 100000 && row.dropLoot2 > 0);
        row.PrepareRandomDrop();
        // ToList draws the six items once. A lazy query would draw again in each assertion below
        // and change the counts.
        var drops = Enumerable.Range(0, 6).Select(_ => MissionLoot.GetRandomDropItem(RoleType.Enemy_Boss).itemId).ToList();
        // The two rare items may come in either order, so both sides are sorted.
        Assert.Equal(new[] { row.dropLoot1, row.dropLoot2 }.Order(), drops.Take(2).Order());
        Assert.All(drops.Skip(2), stone => Assert.InRange(stone, 9911, 9925));
    }

    [Fact]
    public void Enemies_drop_at_most_four_items_a_mission()
    {
        var mission = StaticMapMissionData.GetMissionById(100101)!;
        StaticMissionLoot.missionLootMap[mission.missionId].PrepareRandomDrop();
        Assert.False(Drops(460));
        Assert.True(Drops(461));

        // A finished mission raises the lowest winning roll from 461 to 611, which leaves 389
        // winning rolls up to 999 instead of 539.
        SaveDataManager.GetProfile().userMissionData[mission.missionId] = 1;
        Assert.False(Drops(610));
        Assert.True(Drops(611));

        // GenerateGear does the counting; the successful checks above do not use up any of the
        // four drops.
        for (var drop = 0; drop < 4; drop++)
            Assert.NotNull(MissionItemGenerator.GenerateGear(RoleType.Enemy_Normal, mission.missionId));
        // The empty script proves that the limit is checked before any roll, even for a miniboss.
        Assert.False(MissionItemGenerator.DetermineHasDropItem(RoleType.Enemy_MiniBoss, mission, new ScriptedRandom()));
        MissionItemGenerator.InitCountMap();
        Assert.True(Drops(999));

        bool Drops(int roll) => MissionItemGenerator.DetermineHasDropItem(RoleType.Enemy_Normal, mission, new ScriptedRandom(roll));
    }

    [Fact]
    public void Enemies_drop_their_missions_card_at_most_twice()
    {
        StaticMissionLoot.PrepareMissionLoot(100301);
        Assert.Null(Card(999));
        // Until mission 100205 is done, even a roll of 999 gives no card.
        SaveDataManager.GetProfile().userMissionData[100205] = 1;
        Assert.Null(Card(850));
        Assert.Equal(StaticMissionLoot.missionLootMap[100301].dropCard, Card(851)?.itemId);
        Assert.NotNull(Card(999));
        // The cards from 851 and 999 have used up the limit of two; the failed roll of 850 did not
        // count.
        Assert.Null(Card(999));

        // With the count cleared, the missing card below is due to the mission and not to the
        // limit.
        MissionItemGenerator.InitCountMap();
        StaticMissionLoot.PrepareMissionLoot(900001);
        Assert.Null(Card(999));
        Assert.Null(MissionLoot.treasureBoxLoot);

        static GameItem? Card(int roll) => MissionItemGenerator.GenerateCard(RoleType.Enemy_Normal, new ScriptedRandom(roll));
    }

    [Theory]
    [InlineData(ZombieType.None, 950, 951)]
    [InlineData(ZombieType.Boomer, 750, 751)]
    [InlineData(ZombieType.Tank, 600, 601)]
    public void Big_zombies_drop_more(ZombieType kind, int nothing, int something)
    {
        // Before the loot is prepared even the highest roll gives nothing, whatever the zombie.
        // Afterwards rolls up to 999 win from 951, 751 or 601 on, which makes 49, 249 or 399 of
        // them.
        Assert.Null(StaticRuneData.DrawZombieItem(kind, new ScriptedRandom(999)));
        StaticMissionLoot.missionLootMap[1].PrepareRandomDrop();
        Assert.Null(StaticRuneData.DrawZombieItem(kind, new ScriptedRandom(nothing)));
        Assert.NotNull(StaticRuneData.DrawZombieItem(kind, new ScriptedRandom(something)));
    }

    /// <summary>
    /// Works on a clone, so the catalogue's own item is not rolled. IsType also fails on a subclass
    /// of T.
    /// </summary>
    private static T New<T>(int id, IRandom random)
        where T : GameItem =>
        Assert.IsType<T>(MissionItemGenerator.InitBasicAndAddOn(StaticWeaponData.instance.CloneItem(id)!, random, isLock: true));
}
