using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Combines upgrade stones into those of the next tier.</summary>
public sealed class UIUpgradeMaterialHandler : DialogPage
{
    private readonly Element recipe = new Row(22, Align.Centre, Align.Centre),
        tiers = new Row(Style.Space, Align.Centre);
    private readonly AmountStepper stepper;
    private readonly PriceButton upgradeButton;
    private readonly bool closesAfterCombine;
    private int stone;

    /// <summary>The dialog, on the stone that is to be combined.</summary>
    public UIUpgradeMaterialHandler(int stone, bool closesAfterCombine = false)
        : base(ForgeTexts.CombineStones, width: 500)
    {
        (this.stone, this.closesAfterCombine) = (stone, closesAfterCombine);
        foreach (var each in Enumerable.Range(stone - UpgradeMaterialManager.TierOf(stone), UpgradeMaterialManager.Tiers))
            tiers.Add(new UICardUpgrade(DisplayItems.Of(each + 1), 62) { Clicked = () => Choose(each), Sound = Style.TabSound });
        Content =
        [
            new Row(0, Align.Centre) { Children = [new Purse(Currency.Coins)] },
            tiers,
            new Section { Colour = Style.Sunk, Children = [recipe] },
            stepper = new AmountStepper(1) { Changed = Refresh },
        ];
        Buttons =
        [
            FirstFocus = upgradeButton =
                new PriceButton(ForgeTexts.Combine)
                {
                    IsMain = true,
                    DisabledReason = WhyNot,
                    Clicked = Combine,
                },
        ];
    }

    private Cost Stones => Cost.Item(stone, UpgradeMaterialManager.StonesPerProduct * stepper.Amount);

    /// <inheritdoc/>
    public override void Refresh()
    {
        stepper.Most = UpgradeMaterialManager.MostProducts(stone);
        foreach (var cell in tiers.Children.OfType<UICardUpgrade>())
            (cell.IsSelected, cell.Caption) = (
                cell.cacheItem!.itemId == stone + 1,
                $"{InventoryDataManager.GetNumberOfCarry(cell.cacheItem.itemId):n0}"
            );
        recipe.SetChildren([
            new MaterialCell(Stones, 96),
            new Image(Icons.Right, Style.Accent, 30),
            new Column(4, across: Align.Centre)
            {
                Children =
                [
                    new QP_LiteIcon(DisplayItems.Of(stone + 1)!, 96) { Caption = "" },
                    new Heading($"+{stepper.Amount:n0}", Style.Small) { Wraps = false },
                ],
            },
        ]);
        upgradeButton.Cost = UpgradeMaterialManager.getCostOfCombineMaterial(stone, stepper.Amount);
    }

    [PageSample]
    private static void Sample() => new UIUpgradeMaterialHandler(StaticWeaponData.WEAPONSTONE_RARITY1 + 1).Open();

    private Text WhyNot() => Shortage.Of(Stones) > 0 ? GameLanguageManager.Format(ForgeTexts.NotEnoughOf, ("<ITEM>", (Text)stone)) : "";

    private void Choose(int chosen) => (stone, stepper.Amount) = (chosen, 1);

    private void Combine()
    {
        var count = stepper.Amount;
        if (!UpgradeFeedback.Report(UpgradeMaterialManager.HandleUpgradeMaterial(stone, count)))
            return;
        Choose(stone);
        if (closesAfterCombine)
            Close();
        UIItemInfoBox.ShowInfo(DisplayItems.Of(stone + 1, count)!);
    }
}
