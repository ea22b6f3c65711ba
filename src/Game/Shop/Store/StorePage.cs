namespace GreyBastion.Game;

/// <summary>The pages of the main store.</summary>
public enum StorePage
{
    Free,
    Packs,
    Coins,
    Gems,
    Cards,
    Skins,
    Cloaks,
    DailyReward,
}
