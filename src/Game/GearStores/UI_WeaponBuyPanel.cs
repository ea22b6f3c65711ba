namespace GreyBastion.Game;

/// <summary>The draws of a store, side by side.</summary>
public sealed class UI_WeaponBuyPanel : FullPage
{
    private readonly BuyShopType shopType;
    private bool hasTaught;

    /// <summary>The page of a store.</summary>
    public UI_WeaponBuyPanel(BuyShopType shopType)
        : base(DrawTexts.WeaponStore + (shopType - BuyShopType.Weapon))
    {
        (this.shopType, Help) = (shopType, DrawTexts.Help);
        if (shopType == BuyShopType.Accessory)
            Currencies = [Currency.PvpPoints, Currency.Gems];
    }

    /// <summary>What to tell a player who has a free draw here; empty for others.</summary>
    private Text Lesson =>
        DrawOffer.Of(shopType).All(static offer => offer.IntroStepAfter(SaveDataManager.GetProfile()) == null)
            ? default
            : shopType switch
            {
                BuyShopType.Weapon => HintTexts.PickWeapon,
                BuyShopType.Armour => HintTexts.PickArmour,
                _ => DrawTexts.FirstIsFree,
            };

    /// <inheritdoc/>
    public override void Refresh()
    {
        DayStamp.ResetAdViews(SaveDataManager.GetProfile());
        Body.SetChildren(DrawOffer.Of(shopType).Select(offer => new DrawOfferCard(offer, Reveal(offer)) { Grow = 1 }));
        // After the free draw, the one for an ad comes next; the last is the daily one.
        FirstFocus = Lesson.IsEmpty ? Body.VisibleElements().OfType<AdButton>().LastOrDefault(static draw => !draw.IsRefusing) : null;
        Teach();
    }

    /// <summary>Points a new player at the free draw, once a visit. A refresh makes new buttons, so the arrow moves to them.</summary>
    private void Teach()
    {
        if (hasTaught && !TutorialArrow2DPrefab.IsShown || Lesson is not { IsEmpty: false } lesson)
            return;
        hasTaught = true;
        var free = Body.VisibleElements().OfType<PriceButton>().First(static button => button.IsMain);
        TutorialArrow2DPrefab.CreateTutorialArrow(TutorialArrow.Down, free, lesson, free.Clicked, TutorialButton.Hole);
    }

    [HubButton(HubSlot.Supplies)]
    private static HubLink InHub() => new(Smith) { Badge = static () => GearStoreLinks.FreeDraws(BuyShopType.Weapon) };

    [PageSample]
    private static void Smith() => new UI_WeaponBuyPanel(BuyShopType.Weapon).Open();

    [PageSample]
    private static void Armourer() => new UI_WeaponBuyPanel(BuyShopType.Armour).Open();

    [PageSample]
    private static void Dealer() => new UI_WeaponBuyPanel(BuyShopType.Accessory).Open();

    private Action<List<GameItem>> Reveal(DrawOffer offer)
    {
        var isIntro = offer.IntroStepAfter(SaveDataManager.GetProfile()) != null;
        return loot => new UI_DrawCardShop(loot, offer.IsPremium) { Closed = isIntro ? WhileOpen(EndIntro) : null }.Open();
    }

    /// <summary>After the free draw of the intro, the keeper has the last word if the player came to him.</summary>
    private void EndIntro()
    {
        if (Conversation.current is not { } talk)
            return;
        Close();
        talk.Say(
            shopType switch
            {
                BuyShopType.Weapon => Enumerable.Range(DrawTexts.AfterFirstWeapon, 3),
                BuyShopType.Armour => [DrawTexts.AfterFirstArmour],
                _ => Enumerable.Range(DrawTexts.AfterFirstRune, 5),
            }
        );
    }
}
