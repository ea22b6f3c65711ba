namespace GreyBastion.Ui;

/// <summary>A dialog with a message and answer buttons. An answer closes it first and runs at most once.</summary>
public abstract class PromptDialog : DialogPage
{
    private readonly Element? asker = World.Current.Interface.Focused;

    /// <summary>Whether the player has to move to what the dialog offers; see <see cref="PressCost.NeedsChoice"/>.</summary>
    protected bool NeedsChoice { get; set; }

    /// <summary>A dialog without buttons; a newer one of the same type replaces it.</summary>
    protected PromptDialog(Text title, Text message)
        : base(title, width: 520)
    {
        (Tier, ReplacesOpenPage, HasCloseButton) = (Tier.Dialog, true, false);
        Body.Add(
            new Label(message, title.IsEmpty ? 19 : Style.Body)
            {
                Align = Align.Centre,
                LineSpacing = 1.15f,
                Colour = title.IsEmpty ? Style.TextColour : Style.Dim,
                IsActive = !message.IsEmpty,
            }
        );
        TitleLabel.Parent!.IsActive = !title.IsEmpty;
    }

    /// <summary>What the back key runs after closing the dialog.</summary>
    protected Action? Cancelled { get; init; }

    /// <summary>Closes the dialog and runs an answer, which may open the next dialog.</summary>
    protected void Answer(Action? answer)
    {
        if (!IsOpen)
            return;
        Close();
        PageStack.Top?.NoteChoice();
        answer?.Invoke();
    }

    /// <summary>The button that does what the back key does.</summary>
    protected TextButton CancelButton(Text text) => new(text) { Clicked = OnBack, Sound = null };

    /// <summary>
    /// The main button, with its price. The focus starts on it, as the player came for what it does, unless that calls for a choice; then the
    /// price or its colour says so.
    /// </summary>
    protected TextButton ConfirmButton(Text text, Action? answer, PressCost cost)
    {
        var button = cost.Price.Amount > 0 ? new PriceButton(text, cost.Price) { IsAsked = true } : new TextButton(text);
        button.Clicked = () => Answer(answer);
        return AsMain(button, cost);
    }

    /// <summary>Makes a button the main one, and lets the focus start on it unless what it takes calls for a choice.</summary>
    protected TextButton AsMain(TextButton button, PressCost cost)
    {
        (button.IsMain, button.IsCostly) = (true, NeedsChoice = cost.NeedsChoice);
        if (NeedsChoice && PressGuard.IsPressingOn)
            Body.Add(PressGuard.MakeHint());
        if (cost.IsLoss)
            button.Colour = Style.Error * 0.5f;
        else if (cost.IsMoney)
            button.Colour = Style.Price * 0.5f;
        return button;
    }

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (!IsOpen)
            return;
        if (NeedsChoice)
            PressGuard.NoteDeclined(asker);
        Close();
        Cancelled?.Invoke();
    }
}
