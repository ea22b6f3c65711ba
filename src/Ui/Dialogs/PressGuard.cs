namespace GreyBastion.Ui;

/// <summary>
/// Keeps whoever only presses on from paying. His press on something that costs asks first; once he has pressed on through that question as
/// well, he is told how to choose.
/// </summary>
public static class PressGuard
{
    private static readonly WorldLocal<FocusMark> declined = new(static () => new FocusMark());

    /// <summary>How to choose with what the player holds in his hands.</summary>
    internal static Text Hint => World.Current.Input.UsesPad ? PageTexts.ChooseByPad : PageTexts.ChooseByKeys;

    /// <summary>Whether the player has only pressed on since the page opened.</summary>
    internal static bool IsPressingOn => World.Current is { Input.UsesKeys: true, Interface.HasSteered: false };

    /// <inheritdoc cref="Interface.ShowWay"/>
    public static void ShowWay()
    {
        if (World.Current.Input.UsesKeys)
            UIMessageManager.StartMessage(Hint);
    }

    /// <inheritdoc cref="Interface.HoldBack"/>
    public static bool HoldBack(Button button, Action press)
    {
        if (!IsPressingOn || button.IsRefusing || button.Root.Tier == Tier.Hud)
            return false;
        var cost = (button as IPriced)?.PressCost ?? PressCost.Goods;
        // No question is asked about a question, nor one that leads on to a purchase for money.
        var isLast = button.IsCostly && (cost == PressCost.Money || button.Root is PromptDialog);
        if (isLast || ReferenceEquals(declined.Value.Find(button.Root), button))
        {
            ShowWay();
            return true;
        }
        // What he can't pay says so by itself.
        if (!button.IsCostly || Shortage.Of(cost.Price) > 0)
            return false;
        QP_PopupConfirmBox.ShowConfirmBox(NameOf(button), default, cost, press);
        return true;
    }

    /// <summary>Begins anew on a page, where the player has chosen nothing yet.</summary>
    /// <param name="isChosen">Whether he has asked for just this page.</param>
    internal static void Begin(bool isChosen)
    {
        World.Current.Interface.HasSteered = isChosen || !World.Current.Input.UsesKeys;
        declined.Value = new();
    }

    /// <summary>Notes that the player has pressed on through the question that a control asked.</summary>
    internal static void NoteDeclined(Element? asker)
    {
        if (IsPressingOn && asker is { IsDestroyed: false })
            declined.Value.Set(asker, hasMovedOn: false);
    }

    private static Text NameOf(Button button) =>
        button is TextButton { Label.Text.IsEmpty: false } named ? named.Label.Text
        : button.Tooltip.IsEmpty ? AccountTexts.AreYouSure
        : button.Tooltip;
}
