namespace GreyBastion.Ui;

/// <summary>The action dialog: a notice, a question with confirm and cancel, or a forced notice whose action always runs.</summary>
public sealed class UIActionMessageManager : PromptDialog
{
    /// <summary>A dialog that replaces a forced notice takes over its action, so that it is never lost.</summary>
    private UIActionMessageManager(Text message)
        : base(default, message) =>
        (Closed, SurvivesScenes) = PageStack.Find(GetType()) is { } open ? (open.Closed, open.SurvivesScenes) : default;

    private UIActionMessageManager(Text message, Action? action, Action? cancel, int gems, Text confirmText, Text cancelText, bool isLoss)
        : this(message)
    {
        Cancelled = cancel;
        Buttons =
        [
            CancelButton(cancelText),
            gems < 1 ? ConfirmButton(confirmText, action, isLoss: isLoss) : GemButton(confirmText, gems, action),
        ];
    }

    /// <summary>Shows a notice with one button that closes it.</summary>
    public static void ActionMessage(Text message)
    {
        var dialog = new UIActionMessageManager(message);
        dialog.OpenWith(dialog.CancelButton(CommonTexts.Cancel));
    }

    /// <summary>Asks to confirm an action. A gem price is shown and checked, but the action has to take the gems.</summary>
    public static void ActionMessage(Text message, Action? action, int gems = 0) => ActionMessage(message, action, null, gems);

    /// <summary>Asks to confirm an action; the cancel button and the back key run <paramref name="cancel"/>.</summary>
    public static void ActionMessage(Text message, Action? action, Action? cancel, int gems = 0) =>
        new UIActionMessageManager(message, action, cancel, gems, CommonTexts.Confirm, CommonTexts.Cancel, isLoss: false).Open();

    /// <summary>Asks to confirm that the player loses something.</summary>
    public static void LossMessage(Text message, Action action) => LossMessage(message, action, CommonTexts.Confirm, CommonTexts.Cancel);

    /// <inheritdoc cref="LossMessage(Text, Action)"/>
    public static void LossMessage(Text message, Action action, Text confirmText, Text cancelText) =>
        new UIActionMessageManager(message, action, null, 0, confirmText, cancelText, isLoss: true).Open();

    /// <summary>Asks to confirm an action, with other button texts.</summary>
    public static void ActionMessage(Text message, Action? action, Text confirmText, Text cancelText) =>
        new UIActionMessageManager(message, action, null, 0, confirmText, cancelText, isLoss: false).Open();

    /// <summary>Offers something for a rewarded ad.</summary>
    public static void AdMessage(Text message, Action watched)
    {
        var dialog = new UIActionMessageManager(message);
        dialog.OpenWith(
            dialog.CancelButton(CommonTexts.Cancel),
            new AdButton(CommonTexts.Confirm) { IsMain = true, Clicked = () => dialog.Answer(() => OneAdsManager.PlayAds(watched)) }
        );
    }

    /// <summary>Shows a notice whose action runs however it is closed. It stays through scene changes, and a fight waits for it.</summary>
    public static void ActionForceMessage(Text message, Action? action)
    {
        var dialog = new UIActionMessageManager(message) { SurvivesScenes = true, PausesBattle = true };
        dialog.Closed += action;
        dialog.OpenWith(dialog.ConfirmButton(CommonTexts.Ok, null));
    }

    [PageSample]
    private static void Question() => ActionMessage(BattleTexts.ReviveQuestion, null, gems: 50);

    [PageSample]
    private static void Forced() => ActionForceMessage(AccountTexts.RequestTimedOut, null);

    private PriceButton GemButton(Text text, int gems, Action? action) =>
        new(text, Cost.Gems(gems)) { IsMain = true, Clicked = () => Answer(action) };

    private void OpenWith(params ReadOnlySpan<TextButton> buttons)
    {
        foreach (var button in buttons)
            ButtonRow.Add(button).Grow = 1;
        this.Open();
    }
}
