using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>
/// A balance with its currency's icon. Where a store sells the currency, pressing it leads there and back; an item says what it is for.
/// </summary>
internal sealed class PurseEntry : Button
{
    private static readonly Dictionary<Currency, Action> stores = AttributedMethods
        .With<CurrencyStoreAttribute>()
        .ToDictionary(static store => store.Attribute.Currency, static store => store.Method.CreateDelegate<Action>());

    private readonly Image plus = new(Icons.Plus, Style.Dim, 13);

    public PurseEntry(Currency currency, CountingLabel balance, bool leadsToStore)
    {
        var store = leadsToStore ? stores.GetValueOrDefault(currency) : null;
        Clicked = store ?? (leadsToStore && IsItem(currency) ? () => UIItemInfoBox.ShowInfo(currency.ItemId) : null);
        (Height, Padding, Layout) = (34, new(6, 0), Layout.Row(8, across: Align.Centre));
        IsFocusable = Clicked != null;
        plus.IsActive = store != null;
        Bounces = Clicked != null;
        IsAside = true;
        Tooltip = store == null ? CurrencyIcon.NameOf(currency) : $"{CurrencyIcon.NameOf(currency)}: {(Text)ShopTexts.GoToStore}";
        Children = [new CurrencyIcon(currency, 21), balance, plus];
    }

    private static bool IsItem(Currency currency) => StaticWeaponData.itemMap.ContainsKey(currency.ItemId);

    /// <inheritdoc/>
    protected override bool TakesPointer => Clicked != null;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (Clicked == null)
            return;
        plus.Tint = IsHovered || IsFocused ? Style.TextColour : Style.Dim;
        if (IsHovered)
            painter.Fill(new(0, 0, Size.X, Size.Y), Colour.White.Fade(0.08f), null, Style.SmallCorner);
    }
}
