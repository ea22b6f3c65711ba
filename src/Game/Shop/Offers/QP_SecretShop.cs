using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The secret merchant's page: eight discounted stacks, of which the last four must be unlocked.</summary>
public sealed class QP_SecretShop : FullPage
{
    private readonly Shelf shelf = new();
    private readonly Spacer belowPurse = new()
    {
        Right = 100,
        Top = 20,
        Width = 60,
        Height = 20,
    };

    /// <summary>The page with the merchant's current stock.</summary>
    public QP_SecretShop()
        : base(BattleTexts.SecretShop)
    {
        BarItem = new LiveLabel(static () => ShopNotices.EndsIn(SecretStock.TimeLeft), Style.Body) { Wraps = false, Colour = Style.Price };
        Content = [shelf, belowPurse];
    }

    /// <summary>Buys the goods of a slot.</summary>
    public static void ConfirmBuy(int slot) =>
        MessageManager.GetData(
            ActionType.BuySecretItem,
            new IntD123
            {
                int1 = SecretStock.currentSeed,
                int2 = slot,
                int3 = SecretStock.soldOut,
            }
        );

    /// <inheritdoc/>
    public override void Refresh() => shelf.Show(SecretStock.Draw(SecretStock.currentSeed, SoloPlay.IsOn).Select(OfferOf));

    [AtSpot(BasementSpot.SecretShop)]
    private static SpotLink AtMerchant() =>
        new(ShopTexts.SeeWares, static () => new QP_SecretShop().Open())
        {
            Icon = Icons.Cart,
            IsShown = static () => SecretStock.IsHere,
            Badge = static () => SecretStock.soldOut == 0 ? 1 : 0,
        };

    [PageSample]
    private static void Sample()
    {
        SecretStock.RefreshSeedAndSold();
        new QP_SecretShop().Open();
    }

    private static Offer OfferOf(BuySecretItemClass stock, int slot)
    {
        var offer = new Offer(stock.Contents.ID, [stock.Contents], () => OnClickMe(stock, slot))
        {
            Cost = stock.Cost,
            AsksFirst = true,
            Tag = stock.Cost.Amount < stock.FullPrice ? $"-{MathF.Round(100 - 100 * stock.discount)}%" : "",
            Detail = () =>
                $"×{stock.Contents.Value:n0}"
                + (
                    stock.Cost.Amount < stock.FullPrice
                        ? " · " + GameLanguageManager.Format(ShopTexts.WasPrice, ("<COST>", $"{stock.FullPrice:n0}"))
                        : ""
                ),
            Blocked = () => SecretStock.soldOut.ContainBit(slot) ? ShopTexts.SoldOut : default(Text),
        };
        var firstLocked = SecretStock.FirstLocked(SaveDataManager.GetProfile());
        return slot < firstLocked
            ? offer
            : offer with
            {
                Take = () => OnClickUnlock(slot),
                Cost = SecretStock.GetUnlockSlotCost(slot),
                Icon = Icons.Lock,
                Detail = () =>
                    GameLanguageManager.Format(
                        slot == firstLocked ? ShopTexts.LockedSlot : ShopTexts.LaterSlot,
                        ("<COST>", SecretStock.GetUnlockSlotCost(slot).Amount)
                    ),
                Blocked = () => slot > firstLocked ? ShopTexts.UnlockPreviousFirst : default(Text),
            };
    }

    private static void OnClickMe(BuySecretItemClass stock, int slot)
    {
        if (Shortage.Report(stock.Cost, () => OnClickMe(stock, slot)))
            return;
        var question = stock.Cost.Currency == Currency.Gems ? ShopTexts.BuyForGems : ShopTexts.BuyForCoins;
        UIActionMessageManager.ActionMessage(
            GameLanguageManager.Format(
                question,
                ("<COST>", $"{stock.Cost.Amount:n0}"),
                ("<ITEM>", (Text)stock.Contents.ID),
                ("<VALUE>", stock.Contents.Value)
            ),
            stock.Cost,
            () => ConfirmBuy(slot)
        );
    }

    private static void OnClickUnlock(int slot)
    {
        var cost = SecretStock.GetUnlockSlotCost(slot);
        if (!Shortage.Report(cost))
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(ShopTexts.UnlockQuestion, ("<COST>", cost.Amount)),
                cost,
                static () => MessageManager.GetData(ActionType.UnlockSecretSlot)
            );
    }

    /// <summary>Takes over a reply's totals, and floats the price up below the purse.</summary>
    private static void TakeTotals(int gems, int coins)
    {
        var profile = SaveDataManager.GetProfile();
        var spent = Math.Max((int)profile.userGem - gems, (int)profile.userCoin - coins);
        ShopReplies.TakeTotals(gems, coins);
        if (spent <= 0)
            return;
        CloudAnalyticsManager.RefreshPvpItemShop();
        if (QP_SecretShop.instance is { } page)
            SpendCashIcon.ShowSpendInfo(spent, page.belowPurse);
    }

    [ReplyHandler(ActionType.BuySecretItem)]
    private static void SuccessfulBuyItem(ForgeReturnClass reply)
    {
        var goods = Goods.Of((int)reply.long1, reply.int4);
        TakeTotals(reply.int1, reply.int2);
        SecretStock.soldOut = reply.int3;
        Goods.Give(SaveDataManager.GetProfile(), [goods]);
        RewardDisplay.Show(goods);
    }

    [ReplyHandler(ActionType.UnlockSecretSlot)]
    private static void SuccessfulUnlockSlot(ForgeReturnClass reply)
    {
        TakeTotals(reply.int1, (int)SaveDataManager.GetProfile().userCoin);
        SaveDataManager.GetProfile().SaveSecretShopUnlock = reply.int2;
        QP_SecretShop.instance?.Refresh();
    }
}
