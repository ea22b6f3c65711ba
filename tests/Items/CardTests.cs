namespace GreyBastion.Tests;

public class CardTests
{
    [Fact]
    public void The_collection_has_its_cards()
    {
        var cards = StaticCardData.cardIdList.Select(id => StaticCardData.GetCardById(id)!).ToList();
        Assert.Equal(
            [25, 31, 45, 23, 11],
            cards.CountBy(card => (int)card.itemRarity).OrderBy(count => count.Key).Select(count => count.Value)
        );
        Assert.Equal((24001, 24002, 24118), (cards[0].itemId, cards[1].itemId, cards[^1].itemId));
    }

    [Theory]
    // Health grows with star and level; a star beyond the last and a level beyond 10 count as those.
    [InlineData(24001, 1, 1, 15)]
    [InlineData(24001, 1, 10, 37.5)]
    [InlineData(24001, 2, 1, 27.5)]
    [InlineData(24001, 5, 14, 50)]
    // Two values at once, one of them falling.
    [InlineData(24080, 6, 10, 0.03, -0.5)]
    // The chance grows with the star, so the damage grows with the level alone.
    [InlineData(24084, 1, 1, 125, 0, 20)]
    [InlineData(24084, 5, 1, 125, 0, 40)]
    [InlineData(24084, 1, 10, 750, 0, 20)]
    // Poison works faster with every star.
    [InlineData(24087, 1, 1, 0.05, 0, 20, 15)]
    [InlineData(24087, 6, 1, 0.05, 0, 40, 8)]
    // Rounds for the gun stay the same; only the health share grows.
    [InlineData(24093, 1, 1, 5, 0, 100, 0, 0.2)]
    [InlineData(24093, 2, 10, 5, 0, 100, 0, 0.5)]
    public void Cards_grow(int id, int star, int level, float value, float value2 = 0, int random = 100, int time = 0, float minHp = 0)
    {
        var row = CardSkill.instance.SkillList[id];
        var skill = row.passiveSkill(star, level, row.rarity);
        Assert.Equal(value, skill.effectValue, 4);
        Assert.Equal(value2, skill.effectValue2, 4);
        Assert.Equal((random, time), (skill.chance, skill.time));
        Assert.Equal(minHp, skill.MinHp, 4);
    }

    [Fact]
    public void Values_just_below_a_multiple_of_fifty_are_lifted()
    {
        var row = new PreSkill(
            RarityType.Worn,
            ConditionType.None,
            SkillEffectType.HpUp,
            new(10, 60),
            default,
            default,
            default,
            new(100, 100),
            false,
            false
        );
        Assert.Equal(50, row.passiveSkill(2, 7, RarityType.Worn).effectValue);
    }
}
