namespace GreyBastion.Game;

/// <summary>One row of the supply shop: the item, how many the player owns, and a button with its price.</summary>
internal sealed class UISupplyItemBar : Panel
{
    public const float RowHeight = 78;

    public UISupplyItemBar(SupplyOffer offer)
    {
        var profile = SaveDataManager.GetProfile();
        var buy = new TextButton(CommonTexts.Buy)
        {
            Width = 220,
            DisabledReason = () => offer.CheckMaxBuyValue(profile) < 1 ? WhyNoMore(offer, profile) : default,
            Clicked = () => new UISupplyShopPopup(offer).Open(),
        };
        buy.AddRange(offer.Costs(profile, offer.Count).Select(static cost => new Price(cost)));
        (Height, IsFocusRow) = (RowHeight, true);
        Padding = new(12, 6);
        Layout = Layout.Row(16, Align.Start, Align.Centre);
        AddRange([
            // The text beside it says what the item is.
            new QP_LiteIcon(DisplayItems.Of(offer.ItemId, offer.Count)!, 62) { IsNew = false, BlocksTouches = false },
            new Column(2) { Grow = 1, Children = [new Heading(offer.ItemId, 18), new Note(ItemLabels.Description(offer.Item))] },
            new Note(Owned(offer, profile)) { Wraps = false },
            buy,
        ]);
    }

    /// <summary>How many the player has. A fight counts its free potions as well.</summary>
    private static string Owned(SupplyOffer offer, UserProfile profile) =>
        GameLanguageManager.Format(
            offer == SupplyShop.Potions ? HomeBaseTexts.OwnedPotions : HomeBaseTexts.Owned,
            ("<VALUE>", offer.Held(profile)),
            ("<FREE>", Rounding.Nearest(QP_WarriorHelper.SheetOf(StaticHelper.GetCurrentWarrior()).hpPotionLimit))
        );

    /// <summary>Why the player needs no more of an item.</summary>
    public static Text WhyNoMore(SupplyOffer offer, UserProfile profile) =>
        offer.Item.itemType switch
        {
            ItemType.EnergyBar when profile.playerEnergy >= profile.getPlayerEnergyMax() => MapTexts.EnergyFull,
            _ => GameLanguageManager.Format(HomeBaseTexts.CarryLimit, ("<ITEM>", (Text)offer.ItemId)),
        };
}
