using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Coins, gems and energy with their plus buttons, and the time to the next point of energy.</summary>
internal sealed class HubBanner : Row
{
    private readonly Purse energy = new(Currency.Energy) { LeadsToStore = false };
    private readonly Label countdown = new()
    {
        Area = new(0.5f, 1, 0, 0),
        Top = 4,
        TextSize = Style.Tiny,
        Outline = 1.5f,
        Wraps = false,
    };
    private int shownMax = -1;

    public HubBanner()
        : base(10)
    {
        Children =
        [
            Entry(
                new(Currency.Coins) { LeadsToStore = false },
                HubTexts.FreeCoins,
                static () => new FreeCurrencyDialog(Currency.Coins).Open()
            ),
            Entry(
                new(Currency.Gems) { LeadsToStore = false },
                HubTexts.FreeGems,
                static () => new FreeCurrencyDialog(Currency.Gems).Open()
            ),
            Entry(energy, HubTexts.AddEnergy, HubButtons.Find(HubSlot.AddEnergy)?.Open),
        ];
        Children[^1].Add(countdown);
    }

    /// <summary>Grants the energy that is due, and shows when the next point comes.</summary>
    public void RefreshEnergy()
    {
        var profile = SaveDataManager.GetProfile();
        EnergyManager.RestoreProfileEnergy(profile);
        if (shownMax != (shownMax = profile.getPlayerEnergyMax()))
            energy.Show([Currency.Energy]);
        countdown.Text = EnergyManager.TimeToNextPoint(profile) is { } left ? $"{(Text)HubTexts.NextEnergy}: {left:mm':'ss}" : "";
    }

    private static Panel Entry(Purse purse, Text offer, Action? add) =>
        new()
        {
            Height = 44,
            Corner = 22,
            Padding = new(14, 0, add == null ? 18 : 5, 0),
            Layout = Layout.Row(8, across: Align.Centre),
            Children = add == null ? [purse] : [purse, new IconButton(Icons.Plus, offer, add, 34)],
        };
}
