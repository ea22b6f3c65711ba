namespace GreyBastion.Domain;

/// <summary>The stores' normal, premium and free gear draws. A refusal changes nothing.</summary>
public static class WeaponShopCenter
{
    /// <summary>How many draws ads pay for in a day.</summary>
    public const int AdDrawsPerDay = 5;

    /// <summary>The countdown key of the last free draw.</summary>
    internal const int FreeDrawKey = 8888;

    private const int FreeArmorTimeInterval = 22,
        StepAfterArmourDraw = 4;

    /// <summary>The draws that ads can still pay for today.</summary>
    public static int AdDrawsLeft => Math.Max(0, AdDrawsPerDay - Profile.dailyWeaponViewCount);

    /// <summary>The time until the next free draw; zero or less when it is ready.</summary>
    public static TimeSpan FreeDrawWait =>
        new DateTime(Profile.userCountDown.GetValueOrDefault(FreeDrawKey)).AddHours(FreeArmorTimeInterval) - Clock.UtcNow;

    /// <summary>Whether the free draw can be taken.</summary>
    public static bool IsFreeDrawReady => FreeDrawWait <= TimeSpan.Zero;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static IRandom Random => StaticWeaponData.random;

    /// <summary>Why an ad can't pay for an offer now; null when it can.</summary>
    public static Refusal? WhyNoAdDraw(DrawOffer offer) =>
        offer.Kind == DrawKind.DailyFree && !IsFreeDrawReady ? new(DrawTexts.FreeDrawNotReady)
        : offer.Kind != DrawKind.DailyFree && AdDrawsLeft == 0 ? new(ShopTexts.AdLimitReached)
        : InventoryDataManager.HasRoomFor(1) ? null
        : Refusal.BagFull;

    /// <summary>Takes the price of a normal or premium draw and puts the prizes into the bag.</summary>
    public static Refusal? HandleDraw(DrawOffer offer, int count, out List<GameItem> loot)
    {
        (loot, count) = ([], offer.CountFor(Profile, count));
        if (count < 1 || offer.Kind is not (DrawKind.Normal or DrawKind.Premium))
            return Refusal.Failed;
        var price = offer.PriceOf(Profile, count);
        if (Payment.Take(Profile, price, newItems: count) is { } refusal)
            return refusal;
        if (price.Currency == Currency.PvpPoints)
            Profile.numberOfPVPPointUse += price.Amount;
        loot = Draw(offer, count);
        return null;
    }

    /// <summary>Gives the premium or the free draw that an ad has paid for.</summary>
    public static Refusal? HandleAdDraw(DrawOffer offer, out List<GameItem> loot)
    {
        loot = [];
        if (WhyNoAdDraw(offer) is { } refusal)
            return refusal;
        Profile.dailyWeaponViewCount++;
        if (offer.Kind == DrawKind.DailyFree)
        {
            Profile.userCountDown[FreeDrawKey] = Clock.UtcNow.Ticks;
            StoryLadder.Reach(Profile, StepAfterArmourDraw);
        }
        loot = Draw(offer, 1);
        return null;
    }

    private static List<GameItem> Draw(DrawOffer offer, int count)
    {
        var (loot, introStep) = (new List<GameItem>(), offer.IntroStepAfter(Profile));
        StoryLadder.Reach(Profile, introStep ?? 0);
        while (loot.Count < count)
        {
            // The guaranteed prize is drawn last, but hidden among the first ones.
            var isGuaranteed = offer.IsPremium && count is 5 or 10 && loot.Count == count - 1;
            var prize = Grant(offer, DrawOneCard(offer, isGuaranteed, introStep));
            loot.Insert(isGuaranteed ? Random.Range(0, loot.Count - 2) : loot.Count, prize);
        }
        Count(offer, count);
        DailyTasks.AddDailyMileStone(Profile, DailyMission.BuyWeapon, count);
        return loot;
    }

    /// <summary>The intro's draw is what its keeper promises: a weapon from the smith, armour from the armourer.</summary>
    private static GameItem DrawOneCard(DrawOffer offer, bool isGuaranteed, int? introStep) =>
        (introStep != null ? offer.Shop - BuyShopType.Weapon : Random.Range(0, 3)) switch
        {
            0 or 1 when offer.Shop == BuyShopType.Accessory => StaticWeaponData.instance.DrawJewelry(offer.IsPremium, isGuaranteed),
            0 => StaticWeaponData.instance.DrawWeapon(
                offer.IsPremium,
                introStep ?? Profile.userIntroStep,
                isGuaranteed,
                introStep != null,
                offer.RateUpScale
            ),
            1 => StaticWeaponData.instance.DrawEquip(offer.IsPremium, isGuaranteed, offer.Kind == DrawKind.DailyFree, rateUpScale: 1),
            _ => StaticRuneData.DrawStone(offer.IsPremium, isGuaranteed),
        };

    private static GameItem Grant(DrawOffer offer, GameItem template)
    {
        if (!template.IsGear)
        {
            InventoryDataManager.AddItemToInventory(template.itemId, 1);
            return StaticRuneData.CloneItem(template.itemId)!;
        }
        var piece = InventoryDataManager.AddItemToInventory(Profile, template.itemId, 1)!;
        var (lowest, highest) = offer.LevelsFor(StaticHelper.GetCurrentWarrior());
        piece.setItemMainLevel(Random.Range(lowest, highest + 1));
        MissionItemGenerator.InitBasicAndAddOn(piece, Random, isLock: offer.Kind != DrawKind.Premium).SetBackStaticContent();
        return piece;
    }

    private static void Count(DrawOffer offer, int count) =>
        _ = (offer.Kind, offer.Shop) switch
        {
            (DrawKind.Normal, BuyShopType.Weapon) => Profile.userWeaponShopTime += count,
            (DrawKind.Normal, BuyShopType.Armour) => Profile.userEquipShopTime += count,
            (DrawKind.Normal, _) => Profile.userChipShopTime += count,
            (DrawKind.Premium, BuyShopType.Weapon) => Profile.numberOfGemWeaponDraw += count,
            (DrawKind.Premium, BuyShopType.Armour) => Profile.numberOfGemEquipDraw += count,
            _ => 0,
        };
}
