namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>A rarity as a number from 1 to 6.</summary>
    public static int ConvertRarityToInt(RarityType rarity) => rarity is >= RarityType.Worn and <= RarityType.Heroic ? (int)rarity : 1;

    /// <summary>The rarity behind a number; worn for any that is none.</summary>
    public static RarityType ConvertIntToRarity(int number) => number is >= 1 and <= 6 ? (RarityType)number : RarityType.Worn;

    /// <summary>The medal of a rarity: 0 bronze, 1 silver, 2 gold.</summary>
    public static int ConvertRarityToGoldSilverBrozen(RarityType rarity) => rarity switch
    {
        RarityType.Uncommon or RarityType.Rare => 1,
        RarityType.Superior or RarityType.Legendary or RarityType.Heroic => 2,
        _ => 0,
    };

    /// <summary>The word for a rarity.</summary>
    public static string ConvertRarityToTitle(RarityType rarity) => GameLanguageManager.GetStringById(2000 + (int)rarity);

    /// <summary>The letter of a grade.</summary>
    /// <param name="isForPlayer">A player without a grade is a novice; a thing simply has none.</param>
    public static string ConvertIntToGrade(int grade, bool isForPlayer) => grade switch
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

    /// <summary>The school of fighting that a weapon kind belongs to.</summary>
    public static WeaponMainType ConvertWeapoTypeToMainWeaponClass(WeaponType type) => WeaponKind.Of(type).MainType;

    /// <summary>How far a weapon kind reaches, in metres.</summary>
    public static float RangeForWeapon(WeaponType type) => WeaponKind.Of(type).Range;

    /// <summary>Whether an item is a card of any kind.</summary>
    public static bool IsCheckCard(GameItem item) => (int)item.itemType is >= 101 and <= 107;

    /// <summary>The rarity of a draw that costs gems.</summary>
    public static RarityType RandomRarityForGem() => Chance.Shared.Range(1, 1000) switch
    {
        <= 700 => RarityType.Rare,
        <= 850 => RarityType.Superior,
        _ => RarityType.Legendary,
    };

    /// <summary>The rarity of a plain draw.</summary>
    public static RarityType RandomRarity() => Chance.Shared.Range(1, 1000) switch
    {
        <= 650 => RarityType.Worn,
        <= 850 => RarityType.Uncommon,
        _ => RarityType.Rare,
    };

    /// <summary>The rarity of a draw that looks at how high a player has climbed.</summary>
    public static RarityType RandomRarityByFloor(int reachedFloor) =>
        reachedFloor >= 3 && Chance.Shared.Range(1, 1000) > (reachedFloor < 7 ? 820 : 750) ? RarityType.Uncommon : RarityType.Worn;

    /// <summary>The full item behind the short record of one that waits in a queue. It takes over the record's add-ons and runes.</summary>
    public static GameItem SimpleGameItemToGameItem(SimpleGameItemClass simple)
    {
        var item = StaticWeaponData.instance.CloneItem(simple.itemId)!;
        item.quality = simple.quailty;
        item.setItemMainLevel(simple.level);
        item.itemResearchLv = simple.researchLv;
        if (item is GameWeapon weapon)
            (weapon.stone, weapon.addOnEffect) = (new(simple.stone), simple.addOnEffect);
        else if (item is GameEquip gear)
            (gear.stone, gear.addOnEffect) = (new(simple.stone), simple.addOnEffect);
        item.SetBackStaticContent();
        return item;
    }
}
