namespace GreyBastion.Domain;

/// <summary>Claimed-reward marks and stored seeds of the profile.</summary>
public enum SaveRewardType
{
    Pvp_Rank = 0,
    Ranking = 1,
    SavePvpShopHaveNewItem = 2,
    cardMarketRandomSeed = 3,
    cardMarketSoldOut = 4,
    coopSeason = 5,
    isFreeRefreshedPvpShop = 6,
    isFreeRefreshedCardShop = 7,
    threeDayRanking = 8,
    sevenDayRanking = 9,
}
