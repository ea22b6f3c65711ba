namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>A rarity as a number from 1 to 6.</summary>
    public static int ConvertRarityToInt(RarityType rarity) => rarity is >= RarityType.Worn and <= RarityType.Heroic ? (int)rarity : 1;

    /// <summary>Converts a number to a rarity; Worn when out of range.</summary>
    public static RarityType ConvertIntToRarity(int number) => number is >= 1 and <= 6 ? (RarityType)number : RarityType.Worn;

    /// <summary>The word for a rarity.</summary>
    public static string ConvertRarityToTitle(RarityType rarity) => GameLanguageManager.GetStringById(CommonTexts.Rarity(rarity));

    /// <summary>The metal of a rarity's cards: 0 bronze, 1 silver, 2 gold.</summary>
    public static int ConvertRarityToGoldSilverBrozen(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon or RarityType.Rare => 1,
            RarityType.Superior or RarityType.Legendary or RarityType.Heroic => 2,
            _ => 0,
        };

    /// <summary>The letter of a grade.</summary>
    /// <param name="isForPlayer">Whether grade 0 shows as novice; items without a grade show a dash.</param>
    public static string ConvertIntToGrade(int grade, bool isForPlayer) =>
        grade switch
        {
            0 when isForPlayer => "N",
            1 => "E",
            2 => "D",
            3 => "C",
            4 => "B",
            5 => "A",
            6 => "S",
            7 => "SR",
            8 => "UR",
            _ => "-",
        };

    /// <summary>Whether an item is a card of any kind.</summary>
    public static bool IsCheckCard(GameItem item) => (int)item.itemType is >= 101 and <= 107;

    /// <summary>Builds the full item from a queued short record, keeping its add-ons and runes.</summary>
    public static GameItem SimpleGameItemToGameItem(SimpleGameItemClass simple)
    {
        var item = StaticWeaponData.instance.CloneItem(simple.itemId)!;
        item.quality = simple.quailty;
        item.setItemMainLevel(simple.level);
        item.setMaxLevelCap(simple.maxLevelCap);
        item.itemResearchLv = simple.researchLv;
        if (item is GameWeapon weapon)
            (weapon.stone, weapon.addOnEffect) = (new(simple.stone), simple.addOnEffect);
        else if (item is GameEquip gear)
            (gear.stone, gear.addOnEffect) = (new(simple.stone), simple.addOnEffect);
        item.SetBackStaticContent();
        return item;
    }
}
