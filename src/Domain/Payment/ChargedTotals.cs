namespace GreyBastion.Domain;

/// <summary>Stores the balances that a reply reports after a purchase, and counts what was spent.</summary>
public static class ChargedTotals
{
    /// <summary>Sets the gems.</summary>
    public static void SpendGemsTo(this UserProfile profile, double total)
    {
        if (total < profile.userGem)
            profile.AddCounter(CounterType.GemUsedTotal, (int)(profile.userGem - total));
        profile.userGem = total;
    }

    /// <summary>Sets the coins.</summary>
    public static void SpendCoinsTo(this UserProfile profile, double total)
    {
        if (total < profile.userCoin)
            profile.AddCounter(CounterType.CoinUsedTotal, (int)(profile.userCoin - total));
        profile.userCoin = total;
    }
}
