namespace GreyBastion.Domain;

/// <content>Add-ons whose power grows with rarity. In the game all gear rolls from 1 to 5, and runes have their own table.</content>
public static partial class RuneStoneHelper
{
    /// <summary>Rolls the power of an add-on.</summary>
    public static float RandomPower(RarityType rarity, IRandom random) =>
        rarity switch
        {
            RarityType.Worn => AddonPool.RollPower(random),
            RarityType.Uncommon => random.Range(7, 13),
            RarityType.Rare => random.Range(13, 17),
            RarityType.Superior => random.Range(17, 23),
            RarityType.Legendary => random.Range(23, 27),
            RarityType.Heroic => random.Range(27, 33),
            _ => 5,
        };

    /// <summary>The power of a rune.</summary>
    public static float ConstantPowerForStone(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 3,
            RarityType.Uncommon => 5,
            RarityType.Rare => 7,
            RarityType.Superior => 10,
            RarityType.Legendary => 15,
            RarityType.Heroic => 20,
            _ => 5,
        };

    /// <summary>Gives a new rune its effect; the game reads it from the rune's row: <see cref="StaticRuneData"/>.</summary>
    public static void GenerateAddOnEffect(GameStone stone) =>
        stone.addOnEffect[stone.effectType] = ConstantPowerForStone(stone.itemRarity);
}
