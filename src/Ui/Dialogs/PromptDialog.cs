namespace GreyBastion.Ui;

/// <summary>A dialog with a message and answer buttons. An answer closes it first and runs at most once.</summary>
public abstract class PromptDialog : DialogPage
{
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

    /// <summary>Whether a price is worth a second thought, even if the player came to pay. Coins and materials are earned every day.</summary>
    public static bool IsPrecious(Cost cost) => cost.Amount > 0 && cost.Currency == Currency.Gems;

    private static bool IsPressedOn => World.Current.Interface is { HasFocusMovedOn: true, Focused: Button { AsksFirst: true } };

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
    /// The main button. The focus starts on it, as the player came for what it does. Only if it costs gems or loses him something does the
    /// focus start beside it; then the price or its colour says so. The same holds if the player has only pressed on.
    /// </summary>
    protected TextButton ConfirmButton(Text text, Action? answer, Cost cost = default, bool isLoss = false) =>
        new(text)
        {
            IsMain = true,
            IsCostly = isLoss || IsPrecious(cost) || IsPressedOn || cost.Amount > 0 && !World.Current.Interface.HasSteered,
            Colour = isLoss ? Style.Error * 0.5f : null,
            Clicked = () => Answer(answer),
        };

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (!IsOpen)
            return;
        Close();
        Cancelled?.Invoke();
    }
}
