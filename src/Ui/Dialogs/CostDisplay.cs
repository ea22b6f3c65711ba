namespace GreyBastion.Ui;

/// <summary>The large price in the middle of a dialog, optionally followed by how much the player owns.</summary>
public sealed class CostDisplay : Panel
{
    /// <summary>A price on a sunken plate.</summary>
    public CostDisplay(Cost cost, bool showsBalance = false)
    {
        Height = 60;
        Colour = Style.Sunk;
        Line = Colour.Clear;
        Layout = Layout.Row(16, Align.Centre, Align.Centre);
        Tooltip = CurrencyIcon.NameOf(cost.Currency);
        Add(new Price(cost, Style.Title));
        if (showsBalance)
            Add(
                new Note(
                    GameLanguageManager.Format(
                        HomeBaseTexts.Owned,
                        ("<VALUE>", $"{cost.Currency.BalanceOf(SaveDataManager.GetProfile()):n0}")
                    )
                )
                {
                    Wraps = false,
                }
            );
    }
}
