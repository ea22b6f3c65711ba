namespace GreyBastion.Domain;

/// <summary>Text ids of Common.txt: words that many pages share.</summary>
public static class CommonTexts
{
    public const int Yes = 163;
    public const int No = 164;
    public const int Ok = 4217;
    public const int Confirm = 7015;
    public const int Cancel = 7016;
    public const int Buy = 7023;
    public const int Coins = 1001;
    public const int Gems = 1002;
    public const int Experience = 1003;
    public const int Level = 1019;
    public const int LevelPrefix = 3110;
    public const int DefaultPlayerName = 1048;
    public const int MetresUnit = 3107;
    public const int DaysUnit = 7026;
    public const int NoChange = 1084;

    /// <summary>The id of a rarity's name.</summary>
    public static int Rarity(RarityType rarity) => 2000 + (int)rarity;

    /// <summary>The id of a weapon type's name.</summary>
    public static int Weapon(WeaponType type) => 188100 + (int)type;

    /// <summary>The id of the name of the stat that an effect raises.</summary>
    public static int Effect(EffectType effect) => 30000 + (int)effect;
}
