namespace GreyBastion.Domain;

/// <summary>Shared game rules: growth, limits, prices and their display texts.</summary>
public static partial class CommonUtil
{
    /// <summary>The highest level of warriors and of items.</summary>
    public const int MaxLevelWarrior = 90;

    /// <summary>What points of the attributes are worth.</summary>
    public const int StrengthToAtk = 5,
        ResistanceToDef = 5,
        VIGOR_TO_HP_RATIO = 2,
        StaminaToAP_ForPoint = 3,
        AccuracyToCritDamage = 2;

    /// <summary>The lowest value that an attribute starts with.</summary>
    public const int BaseAttribute = 5;

    /// <summary>Health that a warrior gains with each level.</summary>
    public const int LEVEL_TO_HP_RATIO = 3;

    /// <summary>Health that a point of defence is worth on health gear.</summary>
    public const float DEF_TO_HP_RATIO = 2.5f;

    /// <summary>Coins that a gem buys, and seconds that it saves.</summary>
    public const float COIN_TO_GEM_Ratio = 50,
        TIME_TO_GEM_Ratio = 300;

    /// <summary>The highest level that the player ever had, which new gear follows. A higher rank has had every level.</summary>
    public static int HighestLevelOf(UserWarrior warrior) => warrior.warriorRank > 1 ? MaxLevelWarrior : warrior.warriorLv;

    /// <summary>Gems for coins that are missing in a purchase.</summary>
    public static int CalculateGemForCoin(float coins) => Math.Max(1, (int)(coins / COIN_TO_GEM_Ratio));

    /// <summary>The gem price of skipping a wait: free for short waits, at most 1000.</summary>
    public static int CalculateGemForTime(float seconds) => Math.Clamp((int)(seconds / TIME_TO_GEM_Ratio), 0, 1000);
}
