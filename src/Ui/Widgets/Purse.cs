namespace GreyBastion.Ui;

/// <summary>The player's balances in a row. It follows the profile by itself.</summary>
public sealed class Purse : Row
{
    private readonly List<(Currency Currency, CountingLabel Label)> entries = [];
    private int coinsFound;

    /// <summary>A purse of some currencies.</summary>
    public Purse(params IReadOnlyList<Currency> currencies)
        : base(14, across: Align.Centre) => Show(currencies);

    /// <summary>Whether a balance leads to the store that sells the currency.</summary>
    public bool LeadsToStore
    {
        get;
        init
        {
            field = value;
            Show([.. entries.Select(static entry => entry.Currency)]);
        }
    } = true;

    /// <summary>Shows other currencies.</summary>
    public void Show(IReadOnlyList<Currency> currencies)
    {
        entries.Clear();
        coinsFound = 0;
        SetChildren(currencies.Select(MakeEntry));
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        ShowCoinsFound(PageStack.Fight?.CoinsFound ?? 0);
        foreach (var (currency, label) in entries)
            if (BalanceOf(currency) is var balance && balance != label.Value)
            {
                if (currency == Currency.Coins && balance < label.Value)
                    SoundHandler.Play("PurchaseCoin");
                label.CountTo(balance);
            }
        return true;
    }

    /// <summary>The HUD counts what was found in the running mission, which can't be spent yet.</summary>
    private void ShowCoinsFound(int coins)
    {
        if (coins == coinsFound || entries.Find(static entry => entry.Currency == Currency.Coins).Label is not { } label)
            return;
        coinsFound = coins;
        label.Format = coins > 0 ? $"{{0:n0}} <color=#93A1B5>+{coins:n0}</color>" : "{0:n0}";
    }

    private static double BalanceOf(Currency currency) => SaveDataManager.HasProfile ? currency.BalanceOf(SaveDataManager.GetProfile()) : 0;

    private PurseEntry MakeEntry(Currency currency)
    {
        var label = new CountingLabel
        {
            TextSize = 18,
            IsBold = true,
            Wraps = false,
            Value = BalanceOf(currency),
        };
        if (currency == Currency.Energy && SaveDataManager.HasProfile)
            label.Format = $"{{0:n0}}/{SaveDataManager.GetProfile().getPlayerEnergyMax()}";
        entries.Add((currency, label));
        return new(currency, label, LeadsToStore);
    }
}
