/*
 * Compares growth curves, prices, rewards and text formats with literal values, so that a changed
 * formula shows up as a failed number. Small local functions turn a few arguments into the items
 * or profiles the formulas expect, and Same then compares whole lists of expected and actual
 * values. Name checks and weighted draws are theories with a row per case. The draws use a shared
 * generator that must be seeded first.
 */
using static GreyBastion.Domain.RarityType;
using static GreyBastion.Domain.WeaponType;

namespace GreyBastion.Tests;

/// <summary>Guards the agreed growth curves and prices by known values.</summary>
public sealed class NumberTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Gear_grows()
    {
        // The literals depend on kind, rarity, level and stars alone; other properties of the
        // weapon keep their defaults.
        static int Attack(WeaponType kind, RarityType rarity, int level, int stars = 0) =>
            EquipGrowth.CalculateNewAttackForWeapon(
                new GameWeapon
                {
                    weaponType = kind,
                    itemRarity = rarity,
                    itemMainLevel = level,
                    quality = stars,
                }
            );
        static float Defence(EquipmentType slot, RarityType rarity, int level, int stars = 0) =>
            EquipGrowth.CalculateNewDefForEquip(
                new GameEquip
                {
                    equipType = slot,
                    itemRarity = rarity,
                    itemMainLevel = level,
                    quality = stars,
                }
            );

        Same(
            (28, Attack(Gun, Worn, 1)),
            (37, Attack(Gun, Worn, 11)),
            (1455, Attack(TwoHandSword, Legendary, 50, 2)),
            (5435, Attack(HeavyToolWeapon, Heroic, 90)),
            (101, Attack(TwoHandRifle, Rare, 30, 1)),
            (56, Attack(Punch, Uncommon, 20))
        );
        Same(
            (6, Defence(EquipmentType.Glasses, Worn, 1)),
            (16, Defence(EquipmentType.Glasses, Worn, 11)),
            (120, Defence(EquipmentType.Chest, Rare, 40)),
            (284, Defence(EquipmentType.Helmet, Legendary, 50, 2)),
            (1155, Defence(EquipmentType.Legs, Heroic, 90))
        );
        // Here the stars are passed as the second argument, unlike in the attack and defence
        // calls, which read them from the item's quality.
        Same(
            (
                64,
                EquipGrowth.CalculateNewSkillDamageForEquip(
                    new()
                    {
                        equipType = EquipmentType.Chest,
                        itemRarity = Worn,
                        itemMainLevel = 1,
                    },
                    0
                )
            ),
            (
                970,
                EquipGrowth.CalculateNewSkillDamageForEquip(
                    new()
                    {
                        equipType = EquipmentType.Helmet,
                        itemRarity = Legendary,
                        itemMainLevel = 50,
                    },
                    2
                )
            )
        );
        // Levels far out of range, such as -3 and 500, must still give an amount instead of
        // failing. The quality value is the difference rounded to a whole number, with halves
        // going to the even one: 3.5 gives 4 but 2.5 gives 2.
        Same(
            (50, EquipGrowth.getPotionByLevel(-3)),
            (8000, EquipGrowth.getPotionByLevel(500)),
            (0, EquipGrowth.ExtraEquipmentQualityValue(100, 100.4f)),
            (4, EquipGrowth.ExtraEquipmentQualityValue(100, 103.5f)),
            (2, EquipGrowth.ExtraEquipmentQualityValue(100, 102.5f))
        );
    }

    [Fact]
    public void Levels_take_longer_and_longer()
    {
        // A level below 1 counts as level 1, so -5 needs 140 too. Level 2 needs a tenth more, 154.
        Same(
            (140, CommonUtil.CalNextExp(-5)),
            (140, CommonUtil.CalNextExp(1)),
            (154, CommonUtil.CalNextExp(2)),
            (2452, CommonUtil.CalNextExp(30))
        );
        // The values fit 8 plus half the level: 8 + 1 = 9 at level 2 and 8 + 5 = 13 at level 10.
        Same((8, CommonUtil.CalEnemyExp(0)), (9, CommonUtil.CalEnemyExp(2)), (13, CommonUtil.CalEnemyExp(10)));
    }

    [Fact]
    public void Everything_has_its_price()
    {
        // A plain weapon without stars is the default, so a call names only what its price should
        // depend on.
        static GameItem Item(RarityType rarity, int level, ItemType type = ItemType.Weapon, int quality = 0) =>
            new()
            {
                itemRarity = rarity,
                itemMainLevel = level,
                itemType = type,
                quality = quality,
            };

        // Coins cost one gem plus one for each full hundred, and never less than one, even for -5.
        // Time is free below 300 seconds. At one gem per 300 seconds, 600000 would cost 2000, but
        // 1000 is expected, so long waits are cheaper or capped.
        Same(
            (1, CommonUtil.CalculateGemForCoin(-5)),
            (1, CommonUtil.CalculateGemForCoin(99)),
            (2, CommonUtil.CalculateGemForCoin(100)),
            (0, CommonUtil.CalculateGemForTime(299)),
            (1, CommonUtil.CalculateGemForTime(300)),
            (1000, CommonUtil.CalculateGemForTime(600000))
        );
        Same(
            (1056, CommonUtil.CostOfSell(Item(Rare, 10, quality: 2))),
            (40, CommonUtil.CostOfSell(Item(Worn, 0, ItemType.Material))),
            (1500, CommonUtil.CostOfSell(Item(Heroic, 7, ItemType.EquipRune)))
        );
        // The price depends on the whole content of the chest, and it steps up from 23 to 28
        // between levels 20 and 21.
        Same(
            (10, ServerCommon.CostOfUnlockChest([Item(Rare, 1)])),
            (23, ServerCommon.CostOfUnlockChest([Item(Rare, 20)])),
            (28, ServerCommon.CostOfUnlockChest([Item(Rare, 21)])),
            (50, ServerCommon.CostOfUnlockChest([Item(Rare, 30), Item(Rare, 1)]))
        );
        Same(
            (1, ServerCommon.EnergyCostOfMission(QuestType.Kill, 91)),
            (1, ServerCommon.EnergyCostOfMission(QuestType.Kill, 101)),
            (8, ServerCommon.EnergyCostOfMission(QuestType.KillBoss, 11)),
            (5, ServerCommon.EnergyCostOfMission(QuestType.Adventure, 9))
        );
        Same((50, StaticGemData.getRespawnTotalGem(0)), (320, StaticGemData.getRespawnTotalGem(10)));
        Assert.Equal(5, FormulaManager.getAchievementNextLevelExp(AchievementType.Pvp_War_FinishedCount, 3));
    }

    [Fact]
    public void Facilities_need_better_material_every_three_levels()
    {
        // Returns the item's id, how many are needed and the coins. The formula reads the level
        // from the profile, so a profile holding just this facility is built for the call.
        static (int, int, int) Need(FacilityType facility, int level)
        {
            var item = GearUpgradeHelper.CalculateRequireItemForFacility(
                new() { userFacilityLevel = { [facility] = level } },
                facility,
                out var count,
                out var coins
            );
            return (item, count, coins);
        }

        // At level 0 an item is named but nothing is asked for, while a facility that needs no
        // item gives three zeros. The expected item differs between levels 1, 4 and 9, and again
        // between 12 and 14.
        Assert.Equal(
            [(8026, 0, 0), (8026, 3, 1200), (8047, 3, 4000), (8048, 9, 9000), (8054, 9, 6000), (8055, 6, 7000), (0, 0, 0)],
            new[]
            {
                Need(FacilityType.DrinkCap, 0),
                Need(FacilityType.DrinkCap, 1),
                Need(FacilityType.DrinkLevel, 4),
                Need(FacilityType.DrinkLevel, 9),
                Need(FacilityType.AmmoCap, 12),
                Need(FacilityType.RifleAmmoCap, 14),
                Need(FacilityType.ForgeWeapon, 3),
            }
        );
    }

    [Fact]
    public void Kills_pay_by_level_and_role()
    {
        // Mission 0 means a kill outside a mission, and then the quest type has to be null as
        // well; any other mission is treated as KillBoss.
        static int Experience(RoleType role, int level, int killer, int mission = 0, float bonus = 0) =>
            FormulaManager.CalculateExperienceByKilledEnemy(
                StaticMapMissionData.GetMissionById(mission),
                role,
                level,
                killer,
                ZombieType.None,
                0,
                mission == 0 ? null : QuestType.KillBoss,
                bonus
            );
        static int Coins(int mission) => FormulaManagerNew.CalculateDropCoinByMissionEnemy(StaticMapMissionData.GetMissionById(mission)!);

        // A level 1 enemy is worth 8, so a bonus of 0.5 makes 12, and a zombie pays half, 4. The
        // boss's 20 is doubled by mission 100505 and multiplied by six in 100504. A killer far
        // above his victim still gets 1.
        Same(
            (17, Experience(RoleType.Enemy_Normal, 20, 22)),
            (12, Experience(RoleType.Enemy_Normal, 1, 1, bonus: 0.5f)),
            (4, Experience(RoleType.Enemy_Zombie, 1, 1)),
            (20, Experience(RoleType.Enemy_Boss, 1, 1)),
            (40, Experience(RoleType.Enemy_Boss, 1, 1, 100505)),
            (120, Experience(RoleType.Enemy_Boss, 1, 1, 100504)),
            (1, Experience(RoleType.Enemy_Normal, 1, 90))
        );
        Same(
            (0, FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Normal, 0, 0)),
            (48, FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Normal, 66, 0)),
            (64, FormulaUtils.CalculateMaxAmountOfDropCoinByEnemy(RoleType.Enemy_Boss, 66, 0.1f))
        );
        Same((1, Coins(100101)), (4, Coins(100105)), (50, Coins(101405)));
    }

    [Fact]
    public void Numbers_and_durations_are_formatted()
    {
        // The colour tag is written even when there is no unit, so amounts below a million end in
        // an empty tag.
        const string plain = "<color=red></color>",
            million = "<color=red>m</color>";
        // Decimals are cut, not rounded, in 1,999,999, which shows as 1.99; yet 99,999,999 shows
        // as 100.00. The last element of the input must keep its type name, because the array and
        // the short new(...) entries take their type from it.
        Assert.Equal(
            [
                "0" + plain,
                "1,234" + plain,
                "999,999" + plain,
                "1.00" + million,
                "1.99" + million,
                "12.34<color=red>B</color>",
                "123.45<color=red>T</color>",
                "100.00" + million,
            ],
            new[]
            {
                new(0),
                new(1234),
                new(999_999),
                new(1_000_000),
                new(1_999_999),
                new(12_345_678_901d),
                new(123_456_789_012_345d),
                new UnitValue(99_999_999),
            }.Select(amount => amount.value)
        );
        // Hours appear only from 3600 seconds on; 3599 still fits into minutes and seconds.
        Assert.Equal(["00:00", "59:59", "01:00:00"], new[] { 0, 3599, 3600 }.Select(seconds => CommonUtil.ConvertSecToTimeString(seconds)));
        // Tenths are cut, so 9.96 gives 9.9 and not 10.0, and whole minutes are dropped: 65.3
        // reads 5.3.
        Assert.Equal(["5.3", "9.9", "5.3"], new[] { 5.34, 9.96, 65.3 }.Select(CommonUtil.ConvertSecToTimeStringNervous));
        // The input is in centimetres and inches are cut: 180 is 70.87 inches, so 5'10". The
        // values 30.48 and 152.4 are exact feet, where a small float error would show 11 inches of
        // the foot below.
        Assert.Equal(["0'0\"", "1'0\"", "5'0\"", "5'10\""], new[] { 0, 30.48f, 152.4f, 180 }.Select(CommonUtil.GenerateFeetInch));
        // The second argument is the spread around the weapon's bare value, and the third is the
        // value it is compared with: 94 gives 84 to 104 and a note of +6, while equal values give
        // no note.
        Assert.Equal(
            ["90 ~ 110", "84 ~ 104 <color=yellow>( +6 )</color>"],
            new[] { 100, 94 }.Select(bare => FormulaManager.WeaponQualityText(bare, 10, 100))
        );
    }

    /// <summary>
    /// An accented letter passes, but characters that cannot be seen, that turn the direction of
    /// the text or that are Hebrew count as symbols.
    /// </summary>
    [Theory]
    [InlineData("Ash-Fall_7 \"X\".", false, false)]
    [InlineData("Ash*Fall", true, false)]
    [InlineData("Ash,Fall", true, false)]
    [InlineData("xx{0}xx", false, true)]
    [InlineData("Zoë 3", false, false)]
    [InlineData("\u3164\u3164\u3164", true, false)]
    [InlineData("Ash\u200BFall", true, false)]
    [InlineData("Ash\u202EllaF", true, false)]
    [InlineData("\u05D0\u05D1\u05D2", true, false)]
    public void Names_are_checked_for_symbols_and_bad_words(string name, bool hasSign, bool hasBadWord)
    {
        // A {0} in a row is replaced by a word from the list in capitals, which shows that the
        // check ignores case and looks inside longer names. Other braces in a row would break
        // string.Format.
        name = string.Format(name, StaticBadWordsData.badWordsMap[0].ToUpperInvariant());
        Assert.Equal((hasSign, hasBadWord), (CommonUtil.CheckPlayerNameHaveSymbol(name), CommonUtil.CheckHasBadWords(name)));
    }

    /// <summary>
    /// At session -1 the rates hold as written. Session 1 picks index 1 in about 5 % of draws
    /// although its rate is 0, and session 2 picks it in about 70 % although its rate is 100. An
    /// empty list gives index 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { 100, 0 }, -1, 0)]
    [InlineData(new[] { 100, 0 }, 1, 500)]
    [InlineData(new[] { 0, 100 }, 2, 7000)]
    [InlineData(new int[0], -1, 0)]
    public void Draws_follow_their_rates(int[] rates, int session, int expected)
    {
        // A fixed seed makes the draws the same on each run, so the test cannot fail by chance now
        // and then.
        SeededRandom.Shared.Seed(1);
        // The lists have at most two entries, so the sum of the drawn indexes is simply how often
        // index 1 came up.
        var drawn = Enumerable.Range(0, 10000).Sum(_ => FormulaManager.RandomIndexByRatesList(rates, session));
        Assert.InRange(drawn, expected - 150, expected + 150);
    }

    /// <summary>
    /// Numbers are compared as doubles without tolerance, so a float result must hit the expected
    /// value exactly. The first mismatch ends the test, and its message counts from 1.
    /// </summary>
    internal static void Same(params ReadOnlySpan<(double Expected, double Actual)> values)
    {
        for (var i = 0; i < values.Length; i++)
            Assert.True(
                values[i].Expected == values[i].Actual,
                $"Value {i + 1} of this list is {values[i].Actual}, not {values[i].Expected}. If the rule was changed on purpose, change the value here too."
            );
    }
}
