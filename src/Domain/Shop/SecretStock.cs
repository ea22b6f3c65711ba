using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>The secret merchant's visits and stock. He stays for 15 minutes; page and server draw the stock from the same seed.</summary>
public static class SecretStock
{
    /// <summary>The number of slots.</summary>
    public const int Slots = 8;

    private const int OpenSlots = 4,
        FirstDearSlot = 6;
    private const string StartKey = "S_ShopTime",
        SeedKey = "S_Seed",
        SoldOutKey = "S_SoldOut";

    private static readonly TimeSpan stay = TimeSpan.FromMinutes(15);
    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The seed of the stock.</summary>
    public static int currentSeed => OfferMarks.GetInt(SeedKey);

    /// <summary>One bit for each slot that is sold out.</summary>
    public static int soldOut
    {
        get => OfferMarks.GetInt(SoldOutKey);
        set => OfferMarks.Set(SoldOutKey, value);
    }

    /// <summary>How long he still stays; negative once he has left.</summary>
    public static TimeSpan TimeLeft =>
        TimeSpan.FromTicks(
            (long.TryParse(OfferMarks.GetText(StartKey), CultureInfo.InvariantCulture, out var start) ? start : 0)
                - ClientFunction.ServerTime.Ticks
        ) + stay;

    /// <summary>Whether he is here. A clock that was set back before his arrival sends him away.</summary>
    public static bool IsHere => TimeLeft is var left && left >= TimeSpan.Zero && left <= stay;

    /// <summary>Doubles the chance of his next visit.</summary>
    public static void NoteMissionEnd() => state.Value.IsMissionEnd = true;

    /// <summary>Lets him come by chance with a new stock, unless his last visit still lasts; true when he has just arrived.</summary>
    public static bool TryArrive()
    {
        if (IsHere)
            return false;
        var current = state.Value;
        var roll = current.Chance.Next(current.IsMissionEnd ? 5 : 10);
        current.IsMissionEnd = false;
        if (roll == 0)
            RefreshSeedAndSold();
        return roll == 0;
    }

    /// <summary>Starts a visit with a new stock.</summary>
    public static void RefreshSeedAndSold()
    {
        OfferMarks.Set(StartKey, ClientFunction.ServerTime.Ticks.ToString(CultureInfo.InvariantCulture));
        OfferMarks.Set(SeedKey, state.Value.Chance.Next(99999));
        soldOut = 0;
    }

    /// <summary>The first slot that a player hasn't unlocked.</summary>
    public static int FirstLocked(UserProfile profile) => OpenSlots + profile.SaveSecretShopUnlock;

    /// <summary>The price of unlocking a slot.</summary>
    public static Cost GetUnlockSlotCost(int slot) => Cost.Gems(slot >= FirstDearSlot ? 100 : 50);

    /// <summary>
    /// The offers of all slots, locked and sold ones included. Without other players he brings no tickets to their matches, and asks no
    /// more than the supply shop does.
    /// </summary>
    public static List<BuySecretItemClass> Draw(int seed, bool isSolo)
    {
        var random = new Random(seed);
        var candidates = StaticSecretShopData
            .shopItem.Values.Where(row => row.maxValue >= 1 && !(isSolo && Goods.IsMatchTicket(row.itemId)))
            .ToList();
        var offers = new List<BuySecretItemClass>();
        for (var slot = 0; slot < Slots; slot++)
        {
            var row = candidates[random.Next(0, candidates.Count)];
            var count = random.Next(1, row.maxValue);
            var discount = 1 - random.Next(0, 3) / 10f;
            var coins = isSolo && SupplyShop.CoinPriceOf(row.itemId) is { } elsewhere ? Math.Min(row.needCash, elsewhere) : row.needCash;
            var full = row.needGem > 0 && random.Next(0, 2) == 0 ? Cost.Gems(count * row.needGem) : Cost.Coins(count * coins);

            // In double precision 0.8 × 6000 would round up to 4801.
            offers.Add(
                new(Goods.Of(row.itemId, count), full with { Amount = (int)MathF.Ceiling(discount * full.Amount) }, full.Amount, discount)
            );
        }
        return offers;
    }

    private sealed class State
    {
        public Random Chance { get; } = new(Clock.UtcNow.Ticks.GetHashCode());

        public bool IsMissionEnd { get; set; }
    }
}
