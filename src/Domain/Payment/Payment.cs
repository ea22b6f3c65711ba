namespace GreyBastion.Domain;

/// <summary>The one way to charge the player: everything is taken, or nothing.</summary>
public static class Payment
{
    /// <inheritdoc cref="Take(UserProfile, IReadOnlyList{Cost}, int)"/>
    public static Refusal? Take(UserProfile profile, Cost cost, int newItems = 0) => Take(profile, [cost], newItems);

    /// <summary>Takes a price from a profile, and counts spent coins and gems for events and achievements.</summary>
    /// <param name="newItems">How many pieces of gear the purchase adds; the bag must have room for them.</param>
    /// <returns>Null when it was paid; otherwise why not, and nothing was taken.</returns>
    public static Refusal? Take(UserProfile profile, IReadOnlyList<Cost> costs, int newItems = 0)
    {
        if (costs.Any(cost => cost.Amount < 0))
            return Refusal.Failed;
        if (newItems > 0 && InventoryDataManager.WhyNoRoomFor(newItems) is { } noRoom)
            return noRoom;
        if (costs.Any(cost => cost.Currency == Currency.Energy))
            EnergyManager.RestoreProfileEnergy(profile);

        foreach (var total in costs.GroupBy(cost => cost.Currency, cost => (long)cost.Amount))
            if (total.Sum() > Math.Max(0, total.Key.BalanceOf(profile)))
                return Refusal.NotEnough(total.Key);

        foreach (var (currency, amount) in costs.Where(cost => cost.Amount > 0))
            Deduct(profile, currency, amount);
        return null;
    }

    /// <summary>Takes over a total from a reply, and counts the difference as spent.</summary>
    /// <returns>What was spent.</returns>
    public static int SpendDownTo(this UserProfile profile, Currency currency, long total)
    {
        var spent = (int)(currency.BalanceOf(profile) - total);
        Deduct(profile, currency, spent);
        return spent;
    }

    private static void Deduct(UserProfile profile, Currency currency, int amount)
    {
        if (currency == Currency.Coins)
        {
            profile.userCoin -= amount;
            profile.AddCounter(CounterType.CoinUsedTotal, amount);
        }
        else if (currency == Currency.Gems)
        {
            profile.userGem -= amount;
            profile.AddCounter(CounterType.GemUsedTotal, amount);
        }
        else if (currency == Currency.PvpPoints)
            profile.AddPvpCash(-amount);
        else if (currency == Currency.Energy)
            profile.playerEnergy -= amount;
        else
        {
            var stacks = profile.userWarriorMap[1].warriorItemSlot;
            if ((stacks[currency.ItemId].carryNumber -= amount) == 0)
                stacks.Remove(currency.ItemId);
        }
    }
}
