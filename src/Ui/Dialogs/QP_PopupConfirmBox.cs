namespace GreyBastion.Ui;

/// <summary>
/// Asks to confirm something that has a cost. The action runs only when the player can pay, and takes the payment itself;
/// otherwise the popup stays open and tells what is missing.
/// </summary>
public sealed class QP_PopupConfirmBox : PromptDialog
{
    private QP_PopupConfirmBox(
        Action? confirmed,
        Text title,
        Text content,
        Cost? cost,
        bool isLoss,
        int extraGem = 0,
        Action? extraAction = null
    )
        : base(title, content)
    {
        (OpenSound, CloseSound) = (Style.SelectSound, "SoundEffect/CloseMenu");
        if (cost is { } price)
            Body.Add(new CostDisplay(price, showsBalance: IsItem(price)));
        Buttons = [CancelButton(CommonTexts.Cancel)];
        if (extraGem >= 1)
            AddButton(
                new TextButton
                {
                    IsCostly = true,
                    Children = [new Price(Cost.Gems(extraGem))],
                    Clicked = () => Confirm(Cost.Gems(extraGem), extraAction),
                    Sound = null,
                }
            );
        var confirm = ConfirmButton(CommonTexts.Confirm, null, cost ?? default, isLoss);
        (confirm.Clicked, confirm.Sound) = (() => Confirm(cost ?? default, confirmed), null);
        AddButton(confirm);
    }

    /// <summary>Asks for a confirmation without a cost.</summary>
    /// <param name="isLoss">Whether the player loses something that he doesn't get back.</param>
    public static void ShowConfirmBox(Action? confirmed, Text title, Text content, bool isLoss = false) =>
        new QP_PopupConfirmBox(confirmed, title, content, null, isLoss).Open();

    /// <summary>Asks whether to destroy something, which has a cost as well.</summary>
    public static void ShowLossBox(Action? confirmed, Text title, Text content, Cost cost) =>
        new QP_PopupConfirmBox(confirmed, title, content, cost, isLoss: true).Open();

    /// <summary>Asks to pay a cost. With an extra gem price, a second button offers <paramref name="extraAction"/> for those gems.</summary>
    public static void ShowConfirmBox(
        Action? confirmed,
        Text title,
        Text content,
        Cost cost,
        int extraGem = 0,
        Action? extraAction = null
    ) => new QP_PopupConfirmBox(confirmed, title, content, cost, isLoss: false, extraGem, extraAction).Open();

    private static bool IsItem(Cost cost) => cost.Currency != Currency.Gems && cost.Currency != Currency.Coins;

    [PageSample]
    private static void Coins() => ShowConfirmBox(null, CommonTexts.Buy, AccountTexts.AreYouSure, Cost.Coins(2500), extraGem: 20);

    [PageSample]
    private static void Item() => ShowConfirmBox(null, CommonTexts.Buy, AccountTexts.AreYouSure, Cost.Item(StaticWeaponData.CARDTICKET, 3));

    private void Confirm(Cost cost, Action? action)
    {
        if (!IsOpen)
            return;
        var isShort = Shortage.Of(cost) > 0;
        SoundHandler.Play(isShort ? Style.ErrorSound : "MenuEffect/ZuzezovivStyleSelect");
        if (!isShort)
            Answer(action);
        else if (IsItem(cost))
            UIMessageManager.StartMessage(Shortage.Describe([cost]));
        else
            Shortage.Report(cost, retry: () => Confirm(cost, action));
    }
}
