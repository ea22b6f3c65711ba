using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The supply shop: four pages of rows, and a button that fills up all supplies.</summary>
public sealed class UIItemStoreSeller : DialogPage
{
    private readonly TabBar pages = new(HomeBaseTexts.Supplies, HomeBaseTexts.Boosters, HomeBaseTexts.Equipment, BagTexts.Materials)
    {
        Grow = 1,
    };
    private readonly Column rows = new(8);
    private readonly TextButton refill;

    /// <summary>The shop, on its first page.</summary>
    public UIItemStoreSeller()
        : base(HomeBaseTexts.SupplyShop, width: 860)
    {
        pages.Changed = _ => Refresh();
        rows.Height = 5 * UISupplyItemBar.RowHeight + 4 * 8;
        Content = [new Row(across: Align.Centre) { Children = [pages, new Purse(Currency.Coins, Currency.Gems)] }, rows];
        Buttons =
        [
            refill = new TextButton(HomeBaseTexts.RefillAll, Icons.Bag)
            {
                IsMain = true,
                Width = 280,
                DisabledReason = static () => SupplyShop.Missing(Profile).Count == 0 ? HomeBaseTexts.NothingToRefill : 0,
                Clicked = OnClickAutoFillAll,
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        EnergyManager.RestoreProfileEnergy(Profile);
        var offers = SupplyShop.Pages.ElementAtOrDefault(pages.Selected) ?? SupplyShop.Materials(Profile);
        refill.IsShown = pages.Selected == 0;
        rows.SetChildren(offers.Where(static offer => offer.IsUseful(Profile)).Select(static offer => new UISupplyItemBar(offer)));
    }

    /// <summary>Buys some packs, or as many of them as are still needed, and tells the player what came of it.</summary>
    internal static void Buy(SupplyOffer offer, int packs)
    {
        // Energy comes back by itself while the player chooses.
        EnergyManager.RestoreProfileEnergy(Profile);
        packs = Math.Min(packs, offer.CheckMaxBuyValue(Profile));
        if (packs < 1)
        {
            UIMessageManager.StartMessage(UISupplyItemBar.WhyNoMore(offer, Profile));
            return;
        }
        var units = offer.Units(Profile, packs);
        if (offer.Buy(Profile, packs) is { } refusal)
        {
            refusal.Show();
            return;
        }
        SaveDataManager.SaveUserProfile_Locally();
        SoundHandler.Play("enemy_drop_coin_1");
        UIPowerEffect.instance.PlayAcquireEffect(offer.Item, units);
    }

    [AtSpot(BasementSpot.Items)]
    private static SpotLink AtKeeper() =>
        new(HomeBaseTexts.SupplyShop, static () => new UIItemStoreSeller().Open()) { Icon = Icons.Potion, Order = 1 };

    private void OnClickAutoFillAll()
    {
        var price = SupplyShop.RefillPrice(Profile);
        if (Shortage.Report(price, WhileOpen(Refill)))
            return;
        UIWarningScript.ShowWarning(
            GameLanguageManager.Format(HomeBaseTexts.RefillQuestion, ("<VALUE>", $"{price.Amount:n0}")),
            CommonTexts.Cancel,
            CommonTexts.Buy,
            price,
            WhileOpen(Refill)
        );
    }

    private void Refill()
    {
        if (Shortage.Report(SupplyShop.RefillPrice(Profile), WhileOpen(Refill)))
            return;
        foreach (var (offer, packs) in SupplyShop.Missing(Profile))
            Buy(offer, packs);
    }
}
