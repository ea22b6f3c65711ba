namespace GreyBastion.Ui;

/// <summary>The action dialog: a notice, a question with confirm and cancel, or a forced notice whose action always runs.</summary>
public sealed class UIActionMessageManager : PromptDialog
{
    /// <summary>A dialog that replaces a forced notice takes over its action, so that it is never lost.</summary>
    private UIActionMessageManager(Text message)
        : base(default, message) =>
        (Closed, SurvivesScenes) = PageStack.Find(GetType()) is { } open ? (open.Closed, open.SurvivesScenes) : default;

    private UIActionMessageManager(Text message, PressCost cost, Action? action, Action? cancel, Text confirmText, Text cancelText)
        : this(message)
    {
        Cancelled = cancel;
        Buttons = [CancelButton(cancelText), ConfirmButton(confirmText, action, cost)];
    }

    /// <summary>Shows a notice with one button that closes it.</summary>
    public static void ActionMessage(Text message)
    {
        var dialog = new UIActionMessageManager(message);
        dialog.OpenWith(dialog.CancelButton(CommonTexts.Cancel));
    }

    /// <summary>
    /// Asks to confirm an action; the cancel button and the back key run <paramref name="cancel"/>. A price is shown and checked, but the
    /// action has to take it.
    /// </summary>
    public static void ActionMessage(Text message, PressCost cost, Action? action, Action? cancel = null) =>
        new UIActionMessageManager(message, cost, action, cancel, CommonTexts.Confirm, CommonTexts.Cancel).Open();

    /// <summary>Asks to confirm an action, with other button texts.</summary>
    public static void ActionMessage(Text message, PressCost cost, Action? action, Text confirmText, Text cancelText) =>
        new UIActionMessageManager(message, cost, action, null, confirmText, cancelText).Open();

    /// <summary>Offers something for a rewarded ad.</summary>
    public static void AdMessage(Text message, Action watched)
    {
        var dialog = new UIActionMessageManager(message);
        dialog.OpenWith(
            dialog.CancelButton(CommonTexts.Cancel),
            dialog.AsMain(
                new AdButton(CommonTexts.Confirm) { Clicked = () => dialog.Answer(() => OneAdsManager.PlayAds(watched)) },
                PressCost.Nothing
            )
        );
    }

    /// <summary>Shows a notice whose action runs however it is closed. It stays through scene changes, and a fight waits for it.</summary>
    public static void ActionForceMessage(Text message, Action? action)
    {
        var dialog = new UIActionMessageManager(message) { SurvivesScenes = true, PausesBattle = true };
        dialog.Closed += action;
        dialog.OpenWith(dialog.ConfirmButton(CommonTexts.Ok, null, PressCost.Nothing));
    }

    [PageSample]
    private static void Question() => ActionMessage(BattleTexts.ReviveQuestion, Cost.Gems(50), null);

    [PageSample]
    private static void Forced() => ActionForceMessage(AccountTexts.RequestTimedOut, null);

    private void OpenWith(params ReadOnlySpan<TextButton> buttons)
    {
        foreach (var button in buttons)
            ButtonRow.Add(button).Grow = 1;
        this.Open();
    }
}
