/*
 * Buys draws as a player would and compares the purse, the bag and the intro step before and
 * after. Most tests go through the message handler by way of Draw; those for odds and ads call
 * WeaponShopCenter directly, where null means success. The profile is shared state, so the
 * constructor sets it to known amounts first.
 */
namespace GreyBastion.Tests;

/// <summary>The prices, limits and odds of the stores' draws.</summary>
public sealed class StoreDrawTests : RequestFixture
{
    private const int DrawARuneQuest = 60030000;

    /// <summary>
    /// With 10,000 of each currency, a price is 10,000 minus what is left. The draw counters start
    /// at 1 because a counter of 0 would make the first draw a free gift.
    /// </summary>
    public StoreDrawTests()
    {
        // Its reward would hide what a draw costs.
        Profile.userFinishQuest.Add(DrawARuneQuest);
        (Profile.userCoin, Profile.userGem, Profile.userIntroStep) = (10_000, 10_000, 20);
        (Profile.userWeaponShopTime, Profile.userEquipShopTime, Profile.numberOfGemRuneDraw) = (1, 1, 1);
        Profile.setPvpCash(10_000);
    }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>
    /// Runes are held in stacks, so their carry numbers are summed instead of counting entries.
    /// </summary>
    private static int Owned => Warrior.warriorGearSlot.Count + ItemTab.Runes.Source(Warrior).Sum(static rune => rune.carryNumber);

    [Theory]
    [InlineData(BuyShopType.Weapon, DrawKind.Normal, 20, 10, 3500, 0, 0, 20)]
    [InlineData(BuyShopType.Armour, DrawKind.Premium, 20, 10, 0, 1800, 0, 20)]
    [InlineData(BuyShopType.Weapon, DrawKind.SpecialPool, 20, 10, 0, 2000, 0, 20)]
    [InlineData(BuyShopType.Accessory, DrawKind.Normal, 20, 5, 0, 0, 2500, 20)]
    [InlineData(BuyShopType.Accessory, DrawKind.Premium, 20, 5, 0, 1000, 0, 20)]
    [InlineData(BuyShopType.Accessory, DrawKind.NormalRune, 20, 5, 0, 0, 5000, 20)]
    [InlineData(BuyShopType.Accessory, DrawKind.PremiumRune, 20, 5, 0, 250, 0, 20)]
    public void The_largest_purchase_is_charged_and_granted_once(
        BuyShopType shop,
        DrawKind kind,
        int step,
        int prizes,
        int coins,
        int gems,
        int points,
        int nextStep
    )
    {
        Profile.userIntroStep = step;
        var before = Owned;
        // Asks for 25 to show the cap: ten prizes for weapons and armour, five at the accessory
        // store. Price and prizes must both follow the capped number.
        var loot = Draw(new(shop, kind), 25);
        Assert.Equal((prizes, before + prizes, nextStep), (loot.Count, Owned, Profile.userIntroStep));
        Assert.Equal(
            (coins, gems, points),
            (10_000 - (int)Profile.userCoin, 10_000 - (int)Profile.userGem, 10_000 - Profile.getUserPvpPoint())
        );
        // Premium runes carry no such promise, so they are not checked.
        if (kind is DrawKind.Premium or DrawKind.SpecialPool)
            Assert.Contains(loot, static prize => prize.itemRarity >= RarityType.Legendary);
    }

    [Theory]
    [InlineData(BuyShopType.Weapon, DrawKind.Normal, 1, 1)]
    [InlineData(BuyShopType.Weapon, DrawKind.Normal, 6, 6)]
    [InlineData(BuyShopType.Armour, DrawKind.Normal, 3, 4)]
    [InlineData(BuyShopType.Armour, DrawKind.Normal, 8, 8)]
    [InlineData(BuyShopType.Accessory, DrawKind.PremiumRune, 8, 9)]
    [InlineData(BuyShopType.Accessory, DrawKind.PremiumRune, 12, 12)]
    public void The_first_draw_is_one_gift_whenever_it_is_taken(BuyShopType shop, DrawKind kind, int step, int nextStep)
    {
        (Profile.userWeaponShopTime, Profile.userEquipShopTime, Profile.numberOfGemRuneDraw) = (0, 0, 0);
        // The gift moves the intro on only from the step that waits for it: 3 becomes 4 for armour
        // and 8 becomes 9 for runes. Other steps stay as they are.
        Profile.userIntroStep = step;
        var (purse, offer) = ((Profile.userCoin, Profile.userGem), new DrawOffer(shop, kind));
        // Ten are asked for, but the free draw gives one.
        Assert.Single(Draw(offer, 10));
        Assert.Equal((purse, nextStep), ((Profile.userCoin, Profile.userGem), Profile.userIntroStep));
        // The gift is used up now, so the same offer must cost something.
        Draw(offer, 1);
        Assert.NotEqual(purse, (Profile.userCoin, Profile.userGem));
    }

    [Fact]
    public void A_weapon_drawn_before_the_first_mission_skips_no_talk()
    {
        (Profile.userWeaponShopTime, Profile.userIntroStep) = (0, 0);
        Draw(new(BuyShopType.Weapon, DrawKind.Normal), 1);
        Assert.Equal(0, Profile.userIntroStep);
        Profile.userMissionData[MissionIds.First] = 1;
        StoryLadder.Advance(Profile);
        // A single call takes the step from 0 to 2 once the first mission is done.
        Assert.Equal(2, Profile.userIntroStep);
    }

    [Theory]
    [InlineData(BuyShopType.Armour, DrawKind.Normal)]
    [InlineData(BuyShopType.Armour, DrawKind.Premium)]
    [InlineData(BuyShopType.Armour, DrawKind.DailyFree)]
    [InlineData(BuyShopType.Accessory, DrawKind.Premium)]
    public void The_odds_and_prizes_shown_are_those_drawn(BuyShopType shop, DrawKind kind)
    {
        const int draws = 10_000;
        var (offer, drawn) = (new DrawOffer(shop, kind), new List<GameItem>());
        while (drawn.Count < draws)
        {
            // Money, waiting times and the bag are reset before each draw, since any of them could
            // otherwise stop the loop with a refusal.
            Profile.userCoin = Profile.userGem = 1000;
            Profile.userCountDown.Clear();
            Warrior.warriorGearSlot.Clear();
            Warrior.holdIsNewItem.Clear();
            Assert.Null(
                kind == DrawKind.DailyFree
                    ? WeaponShopCenter.HandleAdDraw(offer, out var loot)
                    : WeaponShopCenter.HandleDraw(offer, 1, out loot)
            );
            drawn.AddRange(loot);
        }
        foreach (var rarity in drawn.GroupBy(static prize => prize.itemRarity))
        {
            // The tolerance is in percentage points. For 10,000 independent draws the standard
            // error is at most 0.5, so 2.5 leaves room for chance.
            Assert.Equal(offer.CountDrawChance(rarity.Key), 100.0 * rarity.Count() / draws, tolerance: 2.5);
            // Whatever remains after removing the shown prizes was drawn without being on show.
            Assert.Empty(rarity.Select(static prize => prize.itemId).Except(offer.Prizes(rarity.Key).Select(static prize => prize.itemId)));
        }
    }

    [Theory]
    [InlineData(DrawKind.Premium)]
    [InlineData(DrawKind.SpecialPool)]
    public void A_bag_without_room_for_all_is_not_charged(DrawKind kind)
    {
        // Stops with at most nine free places, so ten prizes must be refused as a whole instead of
        // being granted in part.
        while (InventoryDataManager.HasRoomFor(10))
            SampleGear.Add(11105);
        Assert.Empty(Draw(new(BuyShopType.Weapon, kind), 10));
        Assert.Equal(10_000, Profile.userGem);
        Assert.True(Shows(RequestTexts.NoRoomForSoMany));
    }

    [Theory]
    [InlineData(DrawKind.Premium, 5)]
    [InlineData(DrawKind.DailyFree, 1)]
    public void Ads_pay_for_only_so_many_draws_a_day(DrawKind kind, int limit)
    {
        for (var day = 0; day < 2; day++)
        {
            DayStamp.ResetAdViews(Profile);
            // Seven attempts exceed both limits, and counting the successes shows where the
            // refusals begin.
            Assert.Equal(
                limit,
                Enumerable.Range(0, 7).Count(attempt => WeaponShopCenter.HandleAdDraw(new(BuyShopType.Armour, kind), out _) == null)
            );
            // The clock moves by less than a full day, and the second pass must still allow the
            // whole limit again.
            TestClock.Advance(TimeSpan.FromHours(22));
        }
    }

    /// <summary>
    /// The loot arrives through a callback, so the screen runs for half a second before the list is
    /// returned. An empty list means that nothing was granted.
    /// </summary>
    private List<GameItem> Draw(DrawOffer offer, int count)
    {
        List<GameItem> drawn = [];
        MessageWeaponStoreHandler.SendDraw(offer, count, drawn.AddRange);
        Screen.Wait(0.5f);
        return drawn;
    }
}
