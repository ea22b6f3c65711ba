namespace GreyBastion.Domain;

/// <summary>Reward and shop timers of the profile.</summary>
public enum RewardTimer
{
    pvp = 0,
    pvpShopRefreshTime = 1,
    pvpRankingGetReward = 2,
    pvpDailyRewardTime = 3,
    specialShop_purchased_base = 1200,
}
