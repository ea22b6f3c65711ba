namespace GreyBastion.Game;

/// <summary>The player's balances in a row. It follows the profile by itself.</summary>
public sealed class Purse : Row
{
    private readonly List<(Func<UserProfile, double> Read, CountingLabel Label)> entries = [];

    /// <summary>A purse of some currencies.</summary>
    public Purse(params IReadOnlyList<Currency> currencies)
        : base(26, across: Align.Centre) => Show(currencies);

    /// <summary>Shows other currencies.</summary>
    public void Show(IReadOnlyList<Currency> currencies)
    {
        entries.Clear();
        SetChildren(currencies.Select(MakeEntry));
    }

    /// <summary>Adds a profile value that is no <see cref="Currency"/>.</summary>
    public void AddCounter(Image icon, Text name, Func<UserProfile, double> read) => Add(MakeEntry(icon, name, read));

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        foreach (var (read, label) in entries)
            if (BalanceOf(read) is var balance && balance != label.Value)
                label.CountTo(balance);
        return true;
    }

    private static double BalanceOf(Func<UserProfile, double> read) =>
        SaveDataManager.HasProfile ? Math.Floor(read(SaveDataManager.GetProfile())) : 0;

    private Row MakeEntry(Currency currency)
    {
        var entry = MakeEntry(new CurrencyIcon(currency, 21), CurrencyIcon.NameOf(currency), profile => currency.BalanceOf(profile));
        if (currency == Currency.Energy && SaveDataManager.HasProfile)
            entries[^1].Label.Format = $"{{0:n0}}/{SaveDataManager.GetProfile().getPlayerEnergyMax()}";
        return entry;
    }

    private Row MakeEntry(Image icon, Text name, Func<UserProfile, double> read)
    {
        var label = new CountingLabel
        {
            TextSize = 18,
            IsBold = true,
            Wraps = false,
            Value = BalanceOf(read),
        };
        entries.Add((read, label));
        return new(8, across: Align.Centre) { Tooltip = name, Children = [icon, label] };
    }
}
