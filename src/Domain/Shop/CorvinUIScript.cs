namespace GreyBastion.Domain;

/// <summary>The windows of the timed offers: one day for a set of gear, seven for the three first packs. They are kept per player.</summary>
public static class CorvinUIScript
{
    private const int Offers = 8,
        FirstShopDays = 7;

    /// <summary>Whether the special offer's window was ever opened.</summary>
    public static bool HadSpecialShop => OfferMarks.Has(SpecialShopTimeKey);

    /// <summary>Whether the first packs' window was ever opened.</summary>
    public static bool HadFirstShop => OfferMarks.Has(FirstShopTimeKey);

    /// <summary>How long the special offer is still on sale; not positive when it isn't.</summary>
    public static TimeSpan SpecialShopLeft => StoredDate.Read(SpecialShopTimeKey, Clock.UtcNow.AddDays(1)) - Clock.UtcNow;

    /// <summary>How long the first packs are still on sale; not positive when they aren't.</summary>
    public static TimeSpan FirstShopLeft =>
        HasAllFirstPacks ? TimeSpan.Zero : StoredDate.Read(FirstShopTimeKey, Clock.UtcNow.AddDays(FirstShopDays)) - Clock.UtcNow;

    /// <summary>Whether all three first packs were bought.</summary>
    public static bool HasAllFirstPacks => RealMoneyPacks.All.All(static pack => pack.Kind != PackKind.First || pack.IsOwned(Profile));

    /// <summary>The special offers that the player hasn't bought.</summary>
    public static List<int> Candidates => [.. Enumerable.Range(1, Offers).Where(static offer => !HasBought(Profile, offer))];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static string SpecialShopTimeKey => KeyOf("SpecialShopTimeKey");

    private static string SpecialShopIdKey => KeyOf("SpecialShopIDKey");

    private static string FirstShopTimeKey => KeyOf("FirstShopTimeKey");

    /// <summary>The key of a preference that each player has for himself.</summary>
    public static string KeyOf(string prefix) => $"{prefix}{Profile.userGameID}";

    /// <summary>The special offer on sale, from 1 to 8.</summary>
    public static int GetSpecialShopCustId() => Math.Clamp(OfferMarks.GetInt(SpecialShopIdKey), 1, Offers);

    /// <summary>Whether a player has bought a special offer.</summary>
    public static bool HasBought(UserProfile profile, int offer) =>
        profile.userRewardTimer.GetValueOrDefault(RewardTimer.specialShop_purchased_base).ContainBit(offer);

    /// <summary>Puts an offer that wasn't bought yet on sale for a day, unless one is on sale.</summary>
    public static void OpenSpecialShop()
    {
        if (SpecialShopLeft > TimeSpan.Zero || Candidates is not [_, ..] candidates)
            return;
        OfferMarks.Set(SpecialShopIdKey, candidates[SeededRandom.Shared.Range(0, candidates.Count)]);
        StoredDate.Write(SpecialShopTimeKey, Clock.UtcNow.AddDays(1));
    }

    /// <summary>Lets a new special offer begin.</summary>
    public static void ForgetSpecialShop() => OfferMarks.Delete(SpecialShopTimeKey);

    /// <summary>Lets the first-shop offer begin again.</summary>
    public static void ForgetFirstShop() => OfferMarks.Delete(FirstShopTimeKey);

    /// <summary>Puts the first packs on sale, once.</summary>
    public static void OpenFirstShop()
    {
        if (!HasAllFirstPacks && !HadFirstShop)
            StoredDate.Write(FirstShopTimeKey, Clock.UtcNow.AddDays(FirstShopDays));
    }

    /// <summary>Marks a special offer as bought and ends the window.</summary>
    public static void finishBuying(int offer)
    {
        var timers = Profile.userRewardTimer;
        timers[RewardTimer.specialShop_purchased_base] = timers.GetValueOrDefault(RewardTimer.specialShop_purchased_base).AddBit(offer);
        StoredDate.Write(SpecialShopTimeKey, Clock.UtcNow.AddDays(-1));
    }
}
