using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A name field with a button for a random name, which is also how a gamepad fills it.</summary>
internal sealed class NameEntry : Column
{
    private readonly Action renamed;

    /// <param name="renamed">Runs once the name is stored.</param>
    public NameEntry(Action renamed)
        : base(12)
    {
        this.renamed = renamed;
        Add(
            Field = new TextField
            {
                Height = 54,
                TextSize = Style.Heading,
                Hint = CustomizationTexts.NameHint,
                MaxLength = PlayerNames.MaxLength,
                EditStarted = static () => GameStartUpManager.NeedPause = false,
                Entered = _ => Confirm(),
            }
        );
        Add(
            RandomButton = new TextButton(CustomizationTexts.RandomName, Icons.Retry)
            {
                Sound = Style.TabSound,
                TakesQuickPresses = true,
                Clicked = Suggest,
            }
        );
    }

    public TextField Field { get; }

    public Button RandomButton { get; }

    /// <summary>Runs when a random name was filled in.</summary>
    public Action? Suggested { get; init; }

    /// <summary>Takes the keyboard, so that the player can go on writing, unless the key that he presses buttons with would write as well.</summary>
    public void Write()
    {
        var (keys, canWrite) = (KeyBindings.Current, !World.Current.Input.Pad.IsConnected);
        canWrite &= !keys.IsDown(PlayerAction.Use) && !keys.WasReleased(PlayerAction.Use);
        World.Current.Interface.Focus(canWrite ? Field : RandomButton);
    }

    private void Suggest()
    {
        Field.Text = PlayerNames.Random();
        Suggested?.Invoke();
    }

    /// <summary>Checks the price and the name, asks, and renames the player. Who has written nothing is offered a random name.</summary>
    public void Confirm()
    {
        if (string.IsNullOrWhiteSpace(Field.Text))
            Field.Text = PlayerNames.Random();
        var (name, price) = (Field.Text.Trim(), MessageCustomizationHandler.NamePrice);
        if (price.Amount > 0 && name == SaveDataManager.GetProfile().userDisplayName)
        {
            Refuse(new Refusal(CustomizationTexts.SameName));
            return;
        }
        if (Shortage.Report(price))
            return;
        if (PlayerNames.Check(name) is { } refusal)
        {
            Refuse(refusal);
            return;
        }
        // Whoever has answered from the keyboard writes on; the gamepad comes back to the button.
        Action? writeOn = World.Current.Interface.IsTyping ? Write : null;
        var question = GameLanguageManager.Format(CustomizationTexts.UseName, ("<NAME>", $"<color=yellow>{name}</color>"));
        UIActionMessageManager.ActionMessage(question, price, Rename, writeOn);

        void Refuse(Refusal refusal)
        {
            refusal.Show();
            Write();
        }

        void Rename()
        {
            if (MessageCustomizationHandler.SendRequestChangeName(name))
                renamed();
        }
    }
}
