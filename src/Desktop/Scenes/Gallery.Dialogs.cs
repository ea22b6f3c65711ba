/*
 * Fills the Dialogs tab with buttons that call the game's real message, payment, loading and
 * notice managers with sample values. Dialogs lays out six cards, five of them built by Commands
 * from pairs of a name and an action. Small helpers such as Toast, Briefly and OnTheHud return
 * actions instead of running them, so they can serve as button handlers and as the callbacks of a
 * dialog. Nothing is raised until a button is pressed.
 */
namespace GreyBastion.Desktop;

/// <content>Buttons that raise every dialog, notice, overlay and power effect.</content>
internal static partial class Gallery
{
    /// <summary>
    /// Item ids for the samples. Sword has to exist in StaticWeaponData, because the acquire effect
    /// uses the looked-up item directly.
    /// </summary>
    private const int Sword = 11109,
        Armour = 14010,
        Stone = 9913,
        SkillCard = 24107;

    /// <summary>
    /// Reads the manager anew at each use, so building the page does not need it to exist yet.
    /// </summary>
    private static UILoadingManager Loading => UILoadingManager.instance!;

    private static Group Dialogs() =>
        new()
        {
            Children =
            [
                Card("Questions", 0, 0, Questions()),
                Card("Costs", 1, 0, Costs()),
                Card("Overlays", 2, 0, Overlays()),
                Card("Notices", 0, 1, Notices()),
                Card("Power effects", 1, 1, PowerEffects()),
                Card("Balances", 2, 1, Balances()),
            ],
        };

    private static Grid Questions() =>
        Commands(
            ("Yes or no", static () => UIMessageManager.MakeYesNoBox("Sell the Ember Warden?", PressCost.Loss, Toast("Sold"))),
            ("Notice", static () => UIActionMessageManager.ActionMessage("The store opens after floor 2.")),
            (
                "Action",
                static () =>
                    UIActionMessageManager.ActionMessage("Return to base?", PressCost.Nothing, Toast("Confirmed"), Toast("Cancelled"))
            ),
            ("Gem action", static () => UIActionMessageManager.ActionMessage("Reset your attempts?", Cost.Gems(50), Toast("Confirmed"))),
            ("Forced notice", static () => UIActionMessageManager.ActionForceMessage("Connection lost.", Toast("Acknowledged"))),
            (
                "Warning",
                static () =>
                    UIWarningScript.ShowWarning("Refill everything for 840 coins?", "Cancel", "Confirm", Cost.Coins(840), Toast("Refilled"))
            ),
            ("Three stacked", StackDialogs)
        );

    /// <summary>
    /// Puts the same kind of question with different prices, then the pages for a balance that
    /// falls short. Only the coin cost passes extraGems, which gives AskToPay's second callback a
    /// price of 20 gems.
    /// </summary>
    private static Grid Costs() =>
        Commands(
            (
                "Plain",
                static () =>
                    QP_PopupConfirmBox.ShowConfirmBox(
                        "Remove the rune?",
                        "The rune returns to your bag.",
                        PressCost.Nothing,
                        Toast("Confirmed")
                    )
            ),
            ("Coin cost", static () => AskToPay(Cost.Coins(2500), extraGems: 20)),
            ("Gem cost", static () => AskToPay(Cost.Gems(500))),
            ("Item cost", static () => AskToPay(Cost.Item(Stone, 3))),
            ("Pay gems", static () => UIPayGemManager.AskToPayGem(300, "New appearance", "Use this appearance?", Toast("Paid"))),
            ("Missing gems", static () => UIMessageManager.MissingGemPage(120)),
            ("Missing points", static () => UIMessageManager.MissingPvpCashPage(450)),
            ("Missing coins", static () => UIMessageManager.BuyCoinsWithGem(2500, null))
        );

    /// <summary>
    /// The server wait and the reconnection overlay have no end of their own here, so Briefly pairs
    /// each call that shows one with the call that hides it.
    /// </summary>
    private static Grid Overlays() =>
        Commands(
            ("Lift loading", static () => LoadFloor(showsTip: false)),
            ("Tip loading", static () => LoadFloor(showsTip: true)),
            ("Server wait", Briefly(static () => Loading.EnableLoadingMini(allBlack: false), static () => Loading.DisableLoadingMini())),
            (
                "Reconnect",
                Briefly(static () => Loading.EnableLoadingReconnection(false, false), static () => Loading.DisableLoadingReconnection(true))
            ),
            ("Spinner", static () => QP_LoadingLite.ShowLoading(delayCancel: 4, showAfter: 0))
        );

    private static Grid Notices() =>
        Commands(
            ("Toast", Toast("Your bag is full")),
            ("Boss name", OnTheHud(static () => UIMessageManager.ShowBossName("The Gatekeeper"))),
            ("Upgrade caption", static () => UIMessageManager.UpgradeMessage("Upgraded")),
            (
                "Ticker",
                static () => Array.ForEach(["Daily reward claimed", "Energy restored", "New mail"], VL_TopNoticeManager.instance.AddNotice)
            ),
            ("Receipts", QueueReceipts),
            ("Purchase toast", static () => Purchase_FulFillment.SuccessfulPurchaseMessage("Energy Bar", 3, isPuzzle: false))
        );

    /// <summary>
    /// The third argument of PlayPowerEffect is the new power minus the old: 13105 - 12480 = 625,
    /// and 13068 - 13105 = -37. Keep the three numbers consistent when changing one.
    /// </summary>
    private static Grid PowerEffects() =>
        Commands(
            ("Power up", static () => UIPowerEffect.instance.PlayPowerEffect(12480, 13105, 625)),
            ("Power down", static () => UIPowerEffect.instance.PlayPowerEffect(13105, 13068, -37)),
            ("Same power", static () => UIPowerEffect.instance.PlayEquipSamePowerEffect(13068)),
            ("Progress effect", static () => UIPowerEffect.instance.PlayProgressEffect("Stage 3 complete")),
            ("Acquire item", static () => UIPowerEffect.instance.PlayAcquireEffect(StaticWeaponData.instance.GetItemById(Sword)!, 1)),
            ("Acquire coins", static () => UIPowerEffect.instance.PlayAcquireCoin(5000)),
            ("Staying gems", static () => UIPowerEffect.instance.PlayAcquireGemAndStay(100, needAutoOff: false))
        );

    /// <summary>
    /// The button is created before its handler is assigned because the handler passes the button
    /// itself to ShowSpendInfo.
    /// </summary>
    private static Column Balances()
    {
        var spend = new TextButton("Spend 30 coins");
        spend.Clicked = () =>
        {
            // The balance takes a signed change while the spend notice takes the positive amount,
            // so both 30s must change together.
            ServerCommon.AddCoin(-30);
            SpendCashIcon.ShowSpendInfo(30, spend);
        };
        return new(Style.Gap)
        {
            Children =
            [
                new Purse(Currency.Gems, Currency.Coins),
                spend,
                new TextButton("Add 100 gems") { Clicked = static () => ServerCommon.AddGem(100) },
            ],
        };
    }

    private static Grid Commands(params (string Name, Action Run)[] commands) =>
        new(2) { Children = [.. commands.Select(static command => new TextButton(command.Name) { Clicked = command.Run })] };

    /// <summary>
    /// Returns an action that shows the text later; calling Toast alone shows nothing.
    /// </summary>
    private static Action Toast(string text) => () => UIMessageManager.StartMessage(text);

    /// <summary>
    /// Joins two delegates that run in order: show first, then a two-second delay that ends in
    /// hide. If show throws, hide is never scheduled. Each press schedules its own hide.
    /// </summary>
    private static Action Briefly(Action show, Action hide) => show + (() => Tween.Delay(null, 2, hide));

    /// <summary>Hides the gallery for a moment, since it covers the HUD's layer.</summary>
    private static Action OnTheHud(Action show) =>
        () =>
        {
            // The page is looked up when the button is pressed, since it is not yet part of the
            // interface while the buttons are being built. First throws if no page of that tier is
            // open. The same page is captured for both steps, so the one hidden is the one shown
            // again two seconds later.
            var gallery = World.Current.Interface.Pages.First(static page => page.Tier == Tier.Page);
            Briefly(show + (() => gallery.IsShown = false), () => gallery.IsShown = true)();
        };

    private static void AskToPay(Cost cost, int extraGems = 0) =>
        QP_PopupConfirmBox.ShowConfirmBox(
            "Unlock the socket?",
            "A socket holds one rune.",
            cost,
            Toast("Paid"),
            extraGems,
            Toast("Paid in gems")
        );

    /// <summary>
    /// The question that says it closes first has to be opened last, as the newest dialog is the
    /// one Escape closes.
    /// </summary>
    private static void StackDialogs()
    {
        AskToPay(Cost.Gems(500));
        UIMessageManager.MissingGemPage(380);
        UIMessageManager.MakeYesNoBox("Escape closes this first.", PressCost.Loss, null);
    }

    /// <summary>
    /// One flag picks the variant: true skips the lift animation and leaves the tip screen. It is
    /// set before the overlay is enabled, the progress is put at 1 at once, and the overlay goes
    /// away after 1.5 seconds.
    /// </summary>
    private static void LoadFloor(bool showsTip)
    {
        Loading.isSkipLiftAnimation = showsTip;
        Loading.EnableLoadingFloor();
        Loading.RefreshLoadingFloorProgress(1, GameLanguageManager.GetStringById(LoadingTexts.Loading));
        Tween.Delay(null, 1.5f, Loading.DisableLoadingFloor);
    }

    /// <summary>
    /// Queues four receipts in a row to show how differing kinds follow each other: coins with id 0
    /// and an amount, a locked level 7 armour, a skill card and an emoji.
    /// </summary>
    private static void QueueReceipts()
    {
        var receipts = UIReceiveItemNotice.instance;
        receipts.AddNotice(GameValueType.Coin, 0, 12345);
        receipts.AddNotice(GameValueType.GameItem, Armour, 1, level: 7, ItemType.Equipment, isLock: true);
        receipts.AddNotice(GameValueType.GameItem, SkillCard, 1);
        receipts.AddNotice(GameValueType.Emoji, 4, 1);
    }
}
