namespace GreyBastion.Tests;

public class CardTests
{
    private const string Rows = """
        id  rarity     effect         value     value2     when      health  time   chance  name
        1   Worn       HpUp           15..50    -          -         -       -      -       Health
        2   Legendary  HpUp           1..3%     -20..-50%  Normal    -       -      -       Curse
        3   Superior   ReactiveArmor  50..300w  -          OnGetHit  -       -      20..40  Thorns
        4   Legendary  Poison         5..15%    -          Normal    -       15..8  20..40  Poison
        5   Worn       Ammo           5         -          UseItem   20..50  -      -       Rounds
        """;

    [Theory]
    // Health grows with star and level; a star beyond the last and a level beyond 10 count as those.
    [InlineData(1, 1, 1, 15)]
    [InlineData(1, 1, 10, 37.5)]
    [InlineData(1, 2, 1, 27.5)]
    [InlineData(1, 5, 14, 50)]
    // Two values at once, one of them falling.
    [InlineData(2, 6, 10, 0.03, -0.5)]
    // The chance grows with the star, so the damage grows with the level alone.
    [InlineData(3, 1, 1, 125, 0, 20)]
    [InlineData(3, 5, 1, 125, 0, 40)]
    [InlineData(3, 1, 10, 750, 0, 20)]
    // Poison works faster with every star.
    [InlineData(4, 1, 1, 0.05, 0, 20, 15)]
    [InlineData(4, 6, 1, 0.05, 0, 40, 8)]
    // Rounds for the gun stay the same; only the health share grows.
    [InlineData(5, 1, 1, 5, 0, 100, 0, 0.2)]
    [InlineData(5, 2, 10, 5, 0, 100, 0, 0.5)]
    public void Cards_grow(int id, int star, int level, float value, float value2 = 0, int random = 100, int time = 0, float minHp = 0)
    {
        var row = CardSkill.Read(Sheet.Read(Rows).Single(row => row.Key == id));
        var skill = row.passiveSkill(star, level, row.rarity);
        Assert.Equal(value, skill.effectValue, 4);
        Assert.Equal(value2, skill.effectValue2, 4);
        Assert.Equal((random, time), (skill.chance, skill.time));
        Assert.Equal(minHp, skill.MinHp, 4);
    }

    [Theory]
    [InlineData(4, 8, true)]
    [InlineData(5, 7, true)]
    [InlineData(5, 8, false)]
    public void No_level_is_sold_that_makes_a_card_no_stronger(int star, int level, bool isSold)
    {
        using var world = new World();
        const int lastStand = 24086;
        var refusal = CardLevels.WhyNot(
            new()
            {
                cardId = lastStand,
                cardStar = star,
                level = level,
            }
        );
        Assert.Equal(isSold, refusal == null);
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
