namespace GreyBastion.Ui;

/// <summary>Tells the player what is missing for a purchase, and offers the way to get it.</summary>
public static class Shortage
{
    private static readonly Dictionary<Currency, Action<Cost, Action?>> offers = AttributedMethods
        .With<OffersCurrencyAttribute>()
        .ToDictionary(offer => offer.Attribute.Currency, offer => offer.Method.CreateDelegate<Action<Cost, Action?>>());

    /// <summary>How much the player lacks for a cost; 0 when it is affordable.</summary>
    public static int Of(Cost cost) => SaveDataManager.HasProfile ? cost.Shortfall(SaveDataManager.GetProfile()) : cost.Amount;

    /// <summary>The first of some costs that the player can't pay, in words; empty when he can pay them all.</summary>
    public static Text Describe(IEnumerable<Cost> costs) =>
        costs.Select(static cost => (cost.Currency, Missing: Of(cost))).FirstOrDefault(static cost => cost.Missing > 0)
            is { Missing: > 0 } lack
            ? Describe(lack.Currency, lack.Missing)
            : default(Text);

    /// <summary>Shows what is missing and returns true; returns false when the cost is affordable.</summary>
    /// <param name="cost">The price.</param>
    /// <param name="retry">Runs after the missing coins were bought with gems.</param>
    public static bool Report(Cost cost, Action? retry = null)
    {
        if (cost.Currency == Currency.Energy && SaveDataManager.HasProfile)
            EnergyManager.RestoreProfileEnergy(SaveDataManager.GetProfile());
        var missing = Of(cost);
        if (missing == 0)
            return false;
        if (offers.TryGetValue(cost.Currency, out var offer))
            offer(cost, retry);
        else
            UIMessageManager.StartMessage(Describe(cost.Currency, missing), 2);
        return true;
    }

    private static string Describe(Currency currency, int missing) =>
        GameLanguageManager.Format(PageTexts.NotEnough, ("<ITEM>", CurrencyIcon.NameOf(currency)), ("<VALUE>", missing));
}
