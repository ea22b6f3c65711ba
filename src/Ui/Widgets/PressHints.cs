namespace GreyBastion.Ui;

/// <summary>Says how to press what takes something, in the words of the device in the player's hands.</summary>
public static class PressHints
{
    /// <summary>What presses the button with the focus. On pages, the mouse presses what it points at.</summary>
    public static string KeyName =>
        World.Current.Input.UsesPad
            ? PadInput.Buttons[Gamepad.Lower].Label
            : KeyBindings.LabelOf(
                Enumerable
                    .Range(0, KeyBindings.PerAction)
                    .Select(static slot => KeyBindings.Current.KeyOf(PlayerAction.Use, slot))
                    .FirstOrDefault(static key => key is > Key.None and < Key.MouseLeft, Key.Enter)
            );

    /// <inheritdoc cref="Interface.HoldHint"/>
    public static Text HoldHint(Button button, bool isPressed)
    {
        var how = GameLanguageManager.Format(
            isPressed ? PageTexts.PressAgain
                : PressesTwice ? PageTexts.PressTwice
                : PageTexts.Hold,
            ("<KEY>", KeyName)
        );
        return button.PriceText.IsEmpty ? how : $"{how}: {button.PriceText}";
    }

    /// <inheritdoc cref="Interface.PressesTwice"/>
    public static bool PressesTwice => LocalSaveManager.GetInt(LocalSaveKey.GameSetting_PressTwice) == 1;

    /// <summary>A price in words, such as "1,800 gems".</summary>
    public static Text Describe(Cost cost) =>
        cost.Amount <= 0 ? default(Text)
        : cost.Currency == Currency.Gems ? GameLanguageManager.Format(PageTexts.GemPrice, ("<VALUE>", cost.Amount))
        : cost.Currency == Currency.Coins ? GameLanguageManager.Format(PageTexts.CoinPrice, ("<VALUE>", cost.Amount))
        : GameLanguageManager.Format(GearTexts.ItemAndCount, ("<ITEM>", CurrencyIcon.NameOf(cost.Currency)), ("<VALUE>", cost.Amount));
}
