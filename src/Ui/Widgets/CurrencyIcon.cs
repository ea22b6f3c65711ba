/*
 * Coins, gems and energy get a tinted icon, and any other currency the sprite of its item id. Show
 * sets icon, tint, picture and scale together, so that nothing of the previous currency stays
 * behind.
 */
using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The icon of a currency; for an item, its picture.</summary>
public sealed class CurrencyIcon : CrossableIcon
{
    /// <summary>A square icon.</summary>
    public CurrencyIcon(Currency currency, float size)
    {
        (Width, Height) = (size, size);
        Show(currency);
    }

    /// <summary>
    /// PvP points have a name here, though Show draws them by item id. What has no name passes its
    /// item id on as the text.
    /// </summary>
    public static Text NameOf(Currency currency) =>
        currency == Currency.Coins ? CommonTexts.Coins
        : currency == Currency.Gems ? CommonTexts.Gems
        : currency == Currency.Energy ? PageTexts.Energy
        : currency == Currency.PvpPoints ? PageTexts.PvpPoints
        : currency.ItemId;

    /// <summary>Shows another currency.</summary>
    public void Show(Currency currency)
    {
        (Icon, Tint) =
            currency == Currency.Coins ? (Icons.Coin, Style.Price)
            : currency == Currency.Gems ? (Icons.Gem, Style.Accent)
            : currency == Currency.Energy ? (Icons.Energy, Style.Price)
            : ((Icon?)null, Colour.White);
        (Picture, Scale) = Icon == null ? (Sprites.GetSpriteDirectly(currency.ItemId), 1.4f) : (null, 1);
    }
}
