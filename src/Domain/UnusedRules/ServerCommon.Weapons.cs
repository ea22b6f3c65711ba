namespace GreyBastion.Domain;

/// <content>What a server that sells and raises items by its own tables would count.</content>
public static partial class ServerCommon
{
    /// <summary>
    /// A weapon's main effect at a level and rank; the game uses <see cref="EquipGrowth.CalculateNewAttackForWeapon(GameWeapon)"/>.
    /// </summary>
    public static int CalNextMainEffectForWeapon(float baseValue, float level, RarityType rarity, float rank) =>
        Rounding.Down(
            (rank * 0.1f + 1) * ((level - 1) * Rounding.Power(1.05f, CommonUtil.ConvertRarityToInt(rarity)) * baseValue / 10 + baseValue)
        );

    /// <summary>A weapon's element at a level and rank; the game uses <see cref="GameWeapon.getEquipSecondaryValue"/>.</summary>
    public static int CalNextElementEffectForWeapon(float baseValue, float level, RarityType rarity, float rank) =>
        CalNextMainEffectForWeapon(baseValue, level, rarity, rank);

    /// <summary>Coins for which an item is sold; the game pays <see cref="CommonUtil.CostOfSell"/>.</summary>
    public static float CostOfSell(GameItem item)
    {
        var price = GetRaritySellPower(item.itemRarity);
        if (item.itemType != ItemType.EquipRune)
            price *= item.itemMainLevel * 0.04f + 0.5f;
        if (item.itemType is ItemType.Equipment or ItemType.Weapon or ItemType.Accessory)
            price *= item.quality * 0.3f + 1;
        return Rounding.Nearest(price);
    }

    /// <summary>What the rarity of a sold item is worth.</summary>
    public static float GetRaritySellPower(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 30,
            RarityType.Uncommon => 50,
            RarityType.Rare => 100,
            RarityType.Superior => 200,
            RarityType.Legendary => 300,
            RarityType.Heroic => 500,
            _ => 1,
        };

    /// <summary>Coins for which an accessory chip is sold.</summary>
    /// <param name="bonus">The share that the player gets on top of it.</param>
    public static int CostOfSellAccessory(GameChip chip, float bonus = 0)
    {
        var price = Rounding.Nearest(chip.chipPurchaseCost * 0.125f);
        return Math.Max(1, price + Rounding.Nearest(bonus * price));
    }

    /// <summary>Coins for which a rune is sold, by its rarity; the game pays <see cref="CommonUtil.CostOfSell"/>.</summary>
    public static int CostOfSellStone(GameItem stone) => (int)stone.itemRarity * 100;

    /// <summary>Coins for which a rune is sold, by the square of its rarity.</summary>
    public static int CalStoneSellValue(GameItem stone) =>
        CommonUtil.ConvertRarityToInt(stone.itemRarity) * CommonUtil.ConvertRarityToInt(stone.itemRarity) * 100;

    /// <summary>Accessory slots of a warrior of a rank; the game uses <see cref="CommonUtil.MapWarriorRankToAccessoryLimit"/>.</summary>
    public static int MapWarriorRankToAccessoryLimit(int rank) => rank is >= 0 and <= 7 ? rank + 1 : 2;
}
