/*
 * Checks what research and weapon upgrades cost in coins, time, gems and materials.
 * ResearchFormula is given plain arguments or a freshly built item, so no world or profile is set
 * up here.
 */
namespace GreyBastion.Tests;

public class ResearchTests
{
    /// <summary>
    /// The rows fit half the price more per level, cut to whole hundreds: 150 × 2.5 = 375 gives
    /// 300, and 1000 × 5.5 gives 5500.
    /// </summary>
    [Theory]
    [InlineData(150, 0, 100)]
    [InlineData(150, 3, 300)]
    [InlineData(1000, 9, 5500)]
    public void A_weapon_is_dearer_at_a_higher_level(int price, int level, int coins) =>
        Assert.Equal(coins, ResearchFormula.CostOfPurchaseWeapon(price, level));

    /// <summary>
    /// The next level costs a third of the unlock price more for each level above 1: 3000 × 5/3 =
    /// 5000, and 4000 × 4/3 is cut to 5333. Unlocking takes five times as long as an upgrade.
    /// </summary>
    [Theory]
    [InlineData(RarityType.Uncommon, 1, 3000, 3000, 900, 4500)]
    [InlineData(RarityType.Uncommon, 3, 3000, 5000, 1500, 7500)]
    [InlineData(RarityType.Rare, 2, 4000, 5333, 7200, 36000)]
    public void Research_costs_coins_and_time(RarityType rarity, int level, int unlock, int next, int seconds, int unlockSeconds)
    {
        var item = new GameItem
        {
            itemRarity = rarity,
            itemMainLevel = level,
            itemPurchaseCost = 1000,
        };
        Assert.Equal(
            (unlock, next, seconds, unlockSeconds),
            (
                ResearchFormula.CostOfUnlockItem(item),
                ResearchFormula.CostOfResearchNextMainLevel(item),
                ResearchFormula.CalculateTimeToUpgrade(item),
                ResearchFormula.GetUnlockTime(item)
            )
        );
    }

    /// <summary>
    /// A surplus of 99 blueprints stops at 0 gems instead of going negative.
    /// </summary>
    [Theory]
    [InlineData(RarityType.Legendary, 2, 50 + 20 + 360)]
    [InlineData(RarityType.Worn, 99, 0)]
    public void Spare_blueprints_lower_the_price_in_gems_but_earn_none(RarityType rarity, int blueprints, int gems) =>
        Assert.Equal(
            gems,
            ResearchFormula.CostOfBuyNowGem(
                new()
                {
                    itemRarity = rarity,
                    itemMainLevel = 1,
                    carryNumber = blueprints,
                }
            )
        );

    /// <summary>
    /// The pair is lower-level items first, then materials; the first two rarities need no items at
    /// level 10, while Legendary needs both.
    /// </summary>
    [Theory]
    [InlineData(RarityType.Uncommon, 10, 0, 7)]
    [InlineData(RarityType.Worn, 10, 0, 7)]
    [InlineData(RarityType.Legendary, 3, 4, 6)]
    public void A_step_needs_items_and_materials(RarityType rarity, int level, int items, int materials) =>
        Assert.Equal(
            (items, materials),
            (
                ResearchFormula.NumberOfLowerLevelRequire(rarity, level),
                ResearchFormula.NumberOfMaterialRequire(rarity, level, EffectType.HpUp)
            )
        );
}
