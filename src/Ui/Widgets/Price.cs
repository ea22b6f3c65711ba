using System.Numerics;

namespace GreyBastion.Ui;

/// <summary>A cost with its currency's icon. It turns red by itself while the player can't afford it.</summary>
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

    private bool IsMissing => Cost.Amount > 0 && Shortage.Of(Cost) > 0;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        // On a bright button, gold and red would be hard to read.
        painter.Fill(new(0, 0, Size.X, Size.Y), plate, null, 6);
        amount.Colour =
            Cost.Amount <= 0 ? Style.Gain
            : IsMissing ? Style.Error.Mix(Colour.White, 0.15f)
            : Style.Price;
    }

    /// <summary>Crosses the currency out when the player hasn't enough of it, as not everybody can tell red from gold.</summary>
    protected override void DrawOver(Painter painter)
    {
        if (!IsMissing)
            return;
        var (left, top) = (Padding.Left, (Size.Y - icon.Size.Y) / 2);
        var (from, to) = (new Vector2(left + icon.Size.X, top), new Vector2(left, top + icon.Size.Y));
        painter.Stroke(from, to, plate with { A = 1 }, 6);
        painter.Stroke(from, to, Colour.White, 2.5f);
    }
}
