namespace GreyBastion.Game;

/// <summary>Renames the player for gems.</summary>
public sealed class UIChangeName : DialogPage
{
    /// <summary>A dialog with an empty name field.</summary>
    public UIChangeName()
        : base(CustomizationTexts.Rename)
    {
        var entry = new NameEntry(Finish);
        Content = [entry];
        Buttons =
        [
            new PriceButton(CommonTexts.Confirm, MessageCustomizationHandler.NamePrice)
            {
                IsMain = true,
                AsksFirst = true,
                Clicked = entry.Confirm,
            },
        ];
        FirstFocus = World.Current.Input.Pad.IsConnected ? entry.RandomButton : entry.Field;
    }

    private void Finish()
    {
        UIMessageManager.StartMessage((Text)CustomizationTexts.NameChanged);
        Close();
    }
}
