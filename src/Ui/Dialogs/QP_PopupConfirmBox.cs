namespace GreyBastion.Ui;

/// <summary>
/// Asks to confirm something that may have a cost. The action runs only when the player can pay, and takes the payment itself;
/// otherwise the popup stays open and tells what is missing.
/// </summary>
public sealed class QP_PopupConfirmBox : PromptDialog
{
    private QP_PopupConfirmBox(Text title, Text content, PressCost cost, Action? confirmed, int extraGem, Action? extraAction)
        : base(title, content)
    {
        (OpenSound, CloseSound) = (Style.SelectSound, "SoundEffect/CloseMenu");
        if (cost.Price.Amount > 0)
            Body.Add(new CostDisplay(cost.Price, showsBalance: IsItem(cost.Price)));
        Buttons = [CancelButton(CommonTexts.Cancel)];
        if (extraGem >= 1)
            AddButton(
                new PayButton(default, Cost.Gems(extraGem))
                {
                    IsCostly = true,
                    Children = [new Price(Cost.Gems(extraGem))],
                    Clicked = () => Confirm(Cost.Gems(extraGem), extraAction),
                    Sound = null,
                }
            );
        AddButton(
            AsMain(new PayButton(CommonTexts.Confirm, cost.Price) { Clicked = () => Confirm(cost.Price, confirmed), Sound = null }, cost)
        );
    }

    /// <summary>Asks to confirm what a press takes. With an extra gem price, a second button offers <paramref name="extraAction"/> for those gems.</summary>
    public static void ShowConfirmBox(
        Text title,
        Text content,
        PressCost cost,
        Action? confirmed,
        int extraGem = 0,
        Action? extraAction = null
    ) => new QP_PopupConfirmBox(title, content, cost, confirmed, extraGem, extraAction).Open();

    private static bool IsItem(Cost cost) => cost.Currency != Currency.Gems && cost.Currency != Currency.Coins;

    [PageSample]
    private static void Coins() => ShowConfirmBox(CommonTexts.Buy, AccountTexts.AreYouSure, Cost.Coins(2500), null, extraGem: 20);

    [PageSample]
    private static void Item() => ShowConfirmBox(CommonTexts.Buy, AccountTexts.AreYouSure, Cost.Item(StaticWeaponData.CARDTICKET, 3), null);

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

    /// <summary>An answer whose price stands above it. Who can't pay is told so at a tap.</summary>
    private sealed class PayButton(Text text, Cost price) : TextButton(text)
    {
        /// <inheritdoc/>
        public override Text PriceText => PressHints.Describe(price);

        /// <inheritdoc/>
        protected override bool CanPay => Shortage.Of(price) == 0;
    }
}
