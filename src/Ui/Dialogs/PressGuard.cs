namespace GreyBastion.Ui;

/// <summary>
/// Keeps a player who only presses on from paying. His press on something that costs asks first; once he has pressed on through that question
/// as well, he is told how to choose.
/// </summary>
public static class PressGuard
{
    private static readonly WorldLocal<History> history = new(static () => new History());

    /// <summary>How to choose with what the player holds in his hands.</summary>
    internal static Text Hint => World.Current.Input.UsesPad ? PageTexts.ChooseByPad : PageTexts.ChooseByKeys;

    /// <summary>Whether the player has only pressed on since the page opened.</summary>
    public static bool IsPressingOn => World.Current is { Input.UsesKeys: true, Interface.HasSteered: false };

    /// <summary>A line below a question that says how to choose, for as long as the player has a keyboard or a gamepad in hand.</summary>
    internal static Element MakeHint() => new LiveLabel(static () => World.Current.Input.UsesKeys ? Hint : " ");

    /// <inheritdoc cref="Interface.ShowNavigationHint"/>
    public static void ShowNavigationHint()
    {
        if (World.Current.Input.UsesKeys)
            UIMessageManager.StartMessage(Hint);
    }

    /// <inheritdoc cref="Interface.InterceptPress"/>
    public static bool InterceptPress(Button button, Action press)
    {
        if (!IsPressingOn || button.IsRefusing || button.Root.Tier == Tier.Hud)
            return false;
        var cost = (button as IPriced)?.PressCost ?? PressCost.Goods;
        // No question is asked about a question, nor one that leads on to a purchase for money.
        var isLast = button.IsCostly && (cost == PressCost.Money || button.Root is PromptDialog);
        if (isLast || ReferenceEquals(history.Value.Declined.Find(button.Root), button))
        {
            ShowNavigationHint();
            return true;
        }
        var isUnchosen = button.IsCostly || button.StartsMission && !history.Value.IsChosen;
        // What he can't pay says so by itself.
        if (!isUnchosen || Shortage.Of(cost.Price) > 0)
            return false;
        // Missions start often, so that he learns how to start them without being asked.
        QP_PopupConfirmBox.ShowConfirmBox(NameOf(button), button.IsCostly ? default : PageTexts.ChooseBefore, cost, press);
        return true;
    }

    /// <summary>Begins anew on a page, where the player has chosen nothing yet.</summary>
    /// <param name="isChosen">Whether he has asked for just this page.</param>
    internal static void Begin(bool isChosen)
    {
        var ui = World.Current.Interface;
        var hasChosenBefore = ui.HasSteered || history.Value.IsChosen && PageStack.Top is not ScenePage;
        var isFirst = PageStack.Top == null;
        history.Value = new() { IsChosen = !isFirst && hasChosenBefore };
        // Who fought with the mouse hasn't pointed at anything on the page that ends the fight.
        ui.HasSteered = isChosen || !isFirst && !World.Current.Input.UsesKeys;
    }

    /// <summary>Notes that the player has pressed on through the question that a control asked.</summary>
    internal static void NoteDeclined(Element? asker)
    {
        if (IsPressingOn && asker is { IsDestroyed: false })
            history.Value.Declined.Set(asker, hasMovedOn: false);
    }

    private static Text NameOf(Button button) =>
        button is TextButton { Label.Text.IsEmpty: false } named ? named.Label.Text
        : !button.Tooltip.IsEmpty ? button.Tooltip
        : button.VisibleElements().OfType<Heading>().FirstOrDefault()?.Text ?? AccountTexts.AreYouSure;

    /// <summary>How the player has come to the open page.</summary>
    private sealed class History
    {
        /// <summary>What he has pressed on through without agreeing.</summary>
        public FocusMark Declined { get; } = new();

        /// <summary>Whether he has chosen something on a page before it, since he left the world or the main menu.</summary>
        public bool IsChosen { get; init; }
    }
}
