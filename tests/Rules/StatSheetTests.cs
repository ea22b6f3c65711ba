/*
 * Checks how a warrior's level, gear, skills, accessories and cards become the numbers he fights
 * with. The constructor makes a profile with one bare warrior current in SaveDataManager; tests
 * then change that same warrior or profile and have FormulaManagerNew compute a new sheet. Changes
 * must be made before the sheet is computed, since a sheet does not follow later ones. Two tests
 * go on to AbilitiesData, which turns the warrior into a fighter with health, weapons and waiting
 * cards.
 */
namespace GreyBastion.Tests;

public sealed class StatSheetTests : IDisposable
{
    /// <summary>
    /// These are keys into warriorGearSlot. The weapon and equipment slots store such a key, not
    /// the item itself.
    /// </summary>
    private const int Sword = 1,
        Helmet = 2,
        Ring = 3;

    private readonly World world = new();
    private readonly UserProfile profile = new();
    /// <summary>
    /// All attributes are zero, so the expected values start from the base stats alone, such as 50
    /// health.
    /// </summary>
    private readonly UserWarrior warrior = new()
    {
        warriorLv = 1,
        warriorStrength = 0,
        warriorResistance = 0,
        warriorVigor = 0,
        warriorStamina = 0,
        warriorIntelligence = 0,
    };

    public StatSheetTests()
    {
        // The profile and the tests share this one object, so whatever a test changes on the
        // warrior is also seen through the current profile.
        profile.userWarriorMap[1] = warrior;
        SaveDataManager.SetProfile(profile);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_new_player_has_the_base_stats()
    {
        profile.userSkillTree[SkillTreeType.HpPotionLimit] = new() { level = 2 };
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        Assert.Equal((50, 100, 0, 0), (sheet.hp, sheet.fp, sheet.attack, sheet.defense));
        Assert.Equal((5, 30, 40, 3), (sheet.criticalChangeRate, sheet.criticalDamageRate, sheet.skillDamage, sheet.hpPotionLimit));
        Assert.Equal(
            (1, 5, 11, 10, 0.62f),
            (sheet.weaponAtk, sheet.weaponReduceEnergy, sheet.attackSpeed, sheet.fasterReloadSpeed, sheet.dodgeEffectiveTime)
        );

        // The skill from the first half has to go before power is computed, so that the figures
        // are those of a warrior without skills.
        profile.userSkillTree.Clear();
        sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        // Fills the power fields of the sheet passed by reference, so it needs a sheet that is
        // already computed. The total is the sum of the three parts: 0 + 50 + 140.31 = 190.31.
        FormulaManagerNew.CalculateTotalPower(ref sheet, warrior);
        Assert.Equal((0, 50, 140.31f, 190.31f), (sheet.damageDPS, sheet.toughness, sheet.skillPower, sheet.power));
    }

    /// <summary>
    /// The totals feed one another. Attack is 288.4 and holds three whole steps of 75, so fire
    /// counts 1 + 3 = 4 times; health is 313.5 and holds two steps of 150, so ice resistance counts
    /// 3 times. The fire add-on of 17 enters as 5. The sword's second rune of 90 adds nothing to
    /// the attack of 280.
    /// </summary>
    [Fact]
    public void Weapon_gear_add_ons_and_runes_add_up()
    {
        Gear();
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);

        // Own attack 50 + 10 for levels, 200 from the sword and a tenth of it from its rune, all raised by 3 %.
        Assert.Equal(280 * 1.03f, sheet.attack);
        Assert.Equal((250, 5), (sheet.weaponAtk, sheet.currentWeaponVariance));

        // Own health 150 + 30; the helmet turns 40 defence into 100 health and its rune adds a twentieth; all raised by 10 %.
        Assert.Equal(285 * 1.1f, sheet.hp, 3);

        // Fire from an add-on counts once more for every 75 attack; so does resistance for every 150 health.
        Assert.Equal((4 * 5, 3 * 7), (sheet.fireDamage, sheet.iceResist));

        // The ring strikes with bombs, and its add-on of 9 counts half, rounded up.
        Assert.Equal(2 * (10 + 20) + 64 + 5, sheet.skillDamage);
        // The coin add-on of 2.4 is expected as 3 hundredths, and the potion add-on of 20 as a
        // fifth of 0.35.
        Assert.Equal((0.03f, 100, 0.35f * 0.2f), (sheet.coinBonus, sheet.criticalResist, sheet.combatItemFinalEffect));
    }

    /// <summary>
    /// No weapon is equipped, so the warrior fights with his fists: the 4 earned with Punch counts
    /// and the 9 earned with Gun does not.
    /// </summary>
    [Fact]
    public void What_a_weapon_skill_earned_counts_with_that_weapon_in_hand()
    {
        profile.userExpSkillMap[WeaponType.Punch] = new() { expEffect = { [EffectType.DefUp] = 4 } };
        profile.userExpSkillMap[WeaponType.Gun] = new() { expEffect = { [EffectType.DefUp] = 9 } };
        Assert.Equal(4, FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior).defense);
    }

    [Fact]
    public void Only_accessories_in_a_slot_count()
    {
        // Bag entry 5 is never put into a slot below, so its accessory must leave the sheet alone.
        foreach (var (bagId, charm) in new[] { (4, 10005), (5, 10004), (6, 10015), (7, 10065) })
            warrior.warriorAccessoryBag[bagId] = StaticWeaponData.instance.CloneItem(charm)!;
        // Slot values are bag keys, and 0 marks an empty slot.
        warrior.warriorAccessorySlot = new()
        {
            [0] = 4,
            [1] = 0,
            [2] = 6,
            [3] = 7,
        };
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        Assert.Equal((50 + Amount(10005), 5 + Amount(10015)), (sheet.hp, sheet.criticalChangeRate));
        Assert.Equal(Amount(10065) / 100f, sheet.dodgeChangeRate, 4);

        // The effect is read from the game's own table, so new values there do not break this
        // test.
        static int Amount(int charm) => StaticWeaponData.accessoryMap[charm].itemEffect;
    }

    [Fact]
    public void Skills_bought_with_stars_count_in_battle()
    {
        // Together with ReloadSpeed at 9 these five nodes at level 5 make the 34 of
        // unlockedTalents.
        foreach (
            var node in new[]
            {
                SkillTreeType.RageCharge,
                SkillTreeType.AttackSpeed,
                SkillTreeType.CombatItemLimit,
                SkillTreeType.BulletLimit,
                SkillTreeType.ExtraHP,
            }
        )
            profile.userSkillTree[node] = new() { level = 5 };
        profile.userSkillTree[SkillTreeType.ReloadSpeed] = new() { level = 9 };
        warrior.warriorEquipSlot[EquipmentType.Ring] = Ring;
        warrior.warriorGearSlot[Ring] = new GameEquip { equipType = EquipmentType.Ring, equipSkillDamage = 60 };
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        // Skill damage is the base 40 plus the ring's 60, raised by a tenth; attack speed and
        // health are their base values of 11 and 50, raised by 15 %.
        Assert.Equal((2, 11 * 1.15f, 100 * 1.1f), (sheet.spSpeed, sheet.attackSpeed, sheet.skillDamage));
        Assert.Equal((25, 13, 50 * 1.15f, 34), (sheet.bulletAddLimit, sheet.fasterReloadSpeed, sheet.hp, sheet.unlockedTalents));
    }

    [Fact]
    public void Cards_of_the_active_team_count()
    {
        // Cards are chosen by what they do rather than by id: one with no condition, which counts
        // at once, and one that waits for GunUp.
        var (lasting, waiting) = (
            FirstCard(skill => skill is { conditionType: ConditionType.None, skillEffectType: SkillEffectType.HpUp }),
            FirstCard(skill => skill.conditionType == ConditionType.GunUp)
        );
        foreach (var cardId in new[] { lasting, waiting })
            warrior.skillCard[cardId] = new()
            {
                cardId = cardId,
                level = 1,
                cardStar = 1,
            };
        // The active team's number and the card slots share one dictionary. With team 1 active,
        // slots 6 and 8 count and slot 1 does not. Slot 9 is empty, and slot 10 names a card the
        // warrior does not own; both must be passed over.
        warrior.skillCardSlot = new()
        {
            [(int)CardSlotType.CurrentCardTeam] = 1,
            [6] = lasting,
            [8] = waiting,
            [1] = waiting,
            [9] = 0,
            [10] = 24999,
        };

        var player = new AbilitiesData { warrior = warrior };
        // Refilling sets current health to the maximum, so the check below also shows that the
        // lasting card raised it.
        player.InitAbilitiesData(isRefilled: true);
        Assert.Equal(50 + CardSkill.instance.SkillList[lasting].effect1.From, player.currentHp);
        Assert.Equal(
            (int)CardSkill.instance.SkillList[waiting].rarity * 16 * 5,
            FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior).CardSpecialEffect
        );
        // Only the waiting card is kept for battle, under its condition; the lasting one is
        // already part of the stats.
        Assert.Equal(ConditionType.GunUp, Assert.Single(player.available).Key);

        static int FirstCard(Func<PreSkill, bool> fits) => CardSkill.instance.SkillList.First(card => fits(card.Value)).Key;
    }

    [Fact]
    public void Half_the_health_stays_half_when_gear_changes()
    {
        var player = new AbilitiesData { warrior = warrior };
        player.InitAbilitiesData(isRefilled: true);
        // Leaves 25 of 50 health, so the share and not the amount must survive when Gear raises
        // the maximum.
        player.currentHp /= 2;
        Gear();
        player.InitPlayerWeaponAndEquipment();
        // Of the three weapon places only the first has a sword; the others fall back to fists.
        Assert.Equal(0.5f, player.HpBarValue);
        Assert.Equal(
            [WeaponType.SingleHandWeapon, WeaponType.Punch, WeaponType.Punch],
            player.weaponList.Select(weapon => weapon.weaponType)
        );
    }

    /// <summary>
    /// Dresses the shared warrior for the tests of full equipment. The expected sums there are
    /// worked out from these numbers, so a change here means working them out again.
    /// </summary>
    private void Gear()
    {
        warrior.warriorLv = 11;
        warrior.warriorStrength = 10;
        warrior.warriorVigor = 10;
        warrior.warriorIntelligence = 10;
        warrior.warriorWeaponSlot[0] = Sword;
        // The chest slot points to 99, which is no key in warriorGearSlot, so a slot whose item is
        // missing must be skipped without an error.
        warrior.warriorEquipSlot = new()
        {
            [EquipmentType.Helmet] = Helmet,
            [EquipmentType.Ring] = Ring,
            [EquipmentType.Chest] = 99,
        };
        warrior.warriorGearSlot = new()
        {
            [Sword] = new GameWeapon
            {
                itemType = ItemType.Weapon,
                weaponType = WeaponType.SingleHandWeapon,
                weaponAttack = 200,
                addOnEffect = [Add(EffectType.AttackUp, 10), Add(EffectType.AddFireAtk, 17), Add(EffectType.PickCoinUp, 2.4f)],
                stone =
                {
                    [1] = new() { effectType = EffectType.AttackUp, itemEffect = 10 },
                    [2] = new() { effectType = EffectType.AttackUp, itemEffect = 90 },
                },
            },
            [Helmet] = new GameEquip
            {
                itemType = ItemType.Equipment,
                equipType = EquipmentType.Helmet,
                effectType = EffectType.HpUp,
                equipDef = 40,
                addOnEffect =
                [
                    Add(EffectType.HpUp, 10),
                    Add(EffectType.AddIceDef, 7),
                    Add(EffectType.CritDef, 65),
                    Add(EffectType.PotionEffectUp, 20),
                ],
                stone =
                {
                    [1] = new() { effectType = EffectType.HpUp, itemEffect = 5 },
                },
            },
            [Ring] = new GameEquip
            {
                itemType = ItemType.Equipment,
                equipType = EquipmentType.Ring,
                equipSkillDamage = 64,
                addOnEffect = [Add(EffectType.BombDamage, 9)],
            },
        };
    }

    private static AddonEffectClass Add(EffectType effect, float value) =>
        new()
        {
            effectType = effect,
            effectValue = value,
            locked = false,
        };
}
