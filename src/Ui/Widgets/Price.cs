namespace GreyBastion.Ui;

/// <summary>A cost with its currency's icon. It turns red, and its icon is crossed out, while the player can't afford it.</summary>
public sealed class Price : Row
{
    private static readonly Colour plate = Colour.Hex(0x0A0F17, 0.82f);

    private readonly CurrencyIcon icon;
    private readonly Label amount;

    /// <summary>A price; one of 0 reads "Free".</summary>
    public Price(Cost cost = default, float textSize = Style.Body)
        : base(6, Align.Centre, Align.Centre)
    {
        Padding = new(7, 2);
        icon = Add(new CurrencyIcon(Currency.Coins, textSize + 2));
        amount = Add(
            new Label
            {
                TextSize = textSize,
                IsBold = true,
                Wraps = false,
            }
        );
        Cost = cost;
    }

    /// <summary>What it shows.</summary>
    public Cost Cost
    {
        get;
        set
        {
            (field, icon.IsActive) = (value, value.Amount > 0);
            amount.Text = value.Amount > 0 ? (Text)$"{value.Amount:n0}" : ShopTexts.Free;
            if (icon.IsActive)
                icon.Show(value.Currency);
        }
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        // On a bright button, gold and red would be hard to read.
        painter.Fill(new(0, 0, Size.X, Size.Y), plate, null, 6);
        icon.IsMissing = Cost.Amount > 0 && Shortage.Of(Cost) > 0;
        amount.Colour =
            Cost.Amount <= 0 ? Style.Gain
            : icon.IsMissing ? Style.Error.Mix(Colour.White, 0.15f)
            : Style.Price;
    }
}
