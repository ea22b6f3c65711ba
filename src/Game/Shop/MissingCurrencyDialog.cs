using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Tells how much of a currency is missing, and offers the ways to get it: gems for coins, ads, the store or daily tasks.</summary>
public sealed class MissingCurrencyDialog : PromptDialog
{
    private readonly Action? waiting;

    /// <summary>A dialog for a missing amount.</summary>
    /// <param name="missing">The currency and how much of it is missing.</param>
    /// <param name="waiting">Runs after missing coins were bought; for other currencies, on the way to the store.</param>
    public MissingCurrencyDialog(Cost missing, Action? waiting)
        : base(TitleOf(missing.Currency), default)
    {
        this.waiting = waiting;
        var isCoins = missing.Currency == Currency.Coins;
        var isDear = isCoins && IsCheaperInStore(missing.Amount);
        Content =
        [
            new Row(10, Align.Centre, Align.Centre)
            {
                Children =
                [
                    new Note(ShopTexts.Missing, Style.Body) { Wraps = false },
                    new CurrencyIcon(missing.Currency, 30),
                    new Label($"{missing.Amount:n0}", Style.Title) { IsBold = true, Wraps = false },
                ],
            },
        ];
        if (isDear)
            Body.Add(new Note(ShopTexts.CheaperInStore, Style.Body) { Align = Align.Centre });
        var cancel = CancelButton(CommonTexts.Cancel);
        if (missing.Currency != Currency.PvpPoints)
        {
            var free = Body.Add(new NewBuyGemAndCoin(missing.Currency) { Rewarded = Close });
            FirstFocus = AdRewards.ViewsLeft(missing.Currency) > 0 ? free.AdButton : cancel;
        }
        Buttons =
        [
            cancel,
            missing.Currency == Currency.PvpPoints
                ? new TextButton(HubTexts.DailyTasks, Icons.Tick) { IsMain = true, Clicked = () => Answer(waiting + OpenDailyTasks) }
                : new TextButton(ShopTexts.GoToStore, Icons.Cart)
                {
                    IsMain = !isCoins || isDear,
                    Clicked = () => Answer(isCoins ? GemShop.GoShopBuyCoinPage : waiting + GemShop.GoShopBuyGemPage),
                },
        ];
        if (isCoins)
            AddButton(BuyButton(missing.Amount, isMain: !isDear));
    }

    /// <summary>Closes the dialog and runs the action that waited for the coins.</summary>
    public void WaitBuyCoinActionAndDoOtherAction() => Answer(waiting);

    private static int TitleOf(Currency currency) =>
        currency == Currency.Coins ? BattleTexts.NotEnoughCoins
        : currency == Currency.Gems ? ShopTexts.NotEnoughGems
        : DialogTexts.NotEnoughPvpPoints;

    /// <summary>Whether the store gives no fewer coins for the gems that these cost here.</summary>
    private static bool IsCheaperInStore(int coins) =>
        CommonUtil.CalculateGemForCoin(coins) >= GemShopItem.All.First(static item => item.Type == GemShopItem.Kind.Coins).Cost.Amount;

    private static TextButton BuyButton(int coins, bool isMain)
    {
        var price = Cost.Gems(CommonUtil.CalculateGemForCoin(coins));
        var button = new TextButton(CommonTexts.Buy)
        {
            IsMain = isMain,
            IsCostly = true,
            Clicked = Buy,
        };
        button.Add(new Price(price));
        return button;

        void Buy()
        {
            if (Shortage.Of(price) > 0)
                UIMessageManager.StartMessage(GameLanguageManager.GetStringById(ShopTexts.NotEnoughGems));
            else
                CommonStoreManager.HandleBuyCoinsWithGem(new() { int1 = coins });
        }
    }

    [PageSample]
    private static void Gems() => new MissingCurrencyDialog(Cost.Gems(120), null).Open();

    [PageSample]
    private static void Coins() => new MissingCurrencyDialog(Cost.Coins(2500), null).Open();

    [PageSample]
    private static void ManyCoins() => new MissingCurrencyDialog(Cost.Coins(8000), null).Open();

    /// <summary>The store sells no PvP points, but the daily tasks pay them.</summary>
    private static void OpenDailyTasks() => HubButtons.Find(HubSlot.DailyTasks)?.Open();
}
