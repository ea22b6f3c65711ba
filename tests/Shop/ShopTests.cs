namespace GreyBastion.Tests;

/// <summary>Purchases that outlast the moment: transactions, cards, daily limits and timed windows.</summary>
public sealed class ShopTests : RequestFixture
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1);

    [Theory]
    [InlineData("diamond_100", 100)]
    [InlineData("gem2500", 2500)]
    [InlineData("diamond_ultra", 0)]
    public void A_transaction_grants_once_however_often_it_is_reported(string product, int gems)
    {
        Profile.userGem = 0;
        for (var report = 0; report < 2; report++)
        {
            ZN_PurchaseCenter.ProcessPurchase(product, "one");
            ZN_PurchaseCenter.ProcessPurchase(product, "one");
            Screen.Wait(1);
        }
        Assert.Equal(gems, Profile.userGem);
    }

    [Theory]
    [InlineData(true, "Confirm", 100)]
    [InlineData(true, "Cancel", 0)]
    [InlineData(false, null, 0)]
    public void The_demo_store_grants_only_what_was_confirmed_and_leaves_no_cover(bool isOn, string? answer, int gems)
    {
        (Profile.userGem, DemoStore.IsEnabled) = (0, isOn);
        ZN_PurchaseCenter.BuyProductID("diamond_100");
        Screen.Wait(1);
        if (answer != null)
            Screen.Click(answer);
        Screen.Wait(1);
        Assert.Equal(gems, Profile.userGem);
        Assert.Null(CorvinOverLay.instance);
    }

    [Theory]
    [InlineData(100, 105, 150)]
    [InlineData(9999, 9999, 175)]
    public void A_first_pack_brings_bag_places_or_gems_in_their_place(int places, int after, int gems)
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        (warrior.warriorMaxItemSlot, Profile.userGem) = (places, 0);
        ZN_PurchaseCenter.ProcessPurchase("first_welcome_pack", "order");
        Screen.Wait(1);
        Assert.Equal((after, gems), (warrior.warriorMaxItemSlot, (int)Profile.userGem));
    }

    [Fact]
    public void A_daily_card_mails_its_first_gift_for_tomorrow_and_starts_anew_once_it_has_ended()
    {
        Buy("daily_gem");
        Buy("daily_gem");
        Assert.InRange(Assert.Single(Profile.mailingGifts).ab - Clock.UtcNow.Ticks, day.Ticks * 0.99, day.Ticks);

        TestClock.Advance(30 * day);
        Buy("daily_gem");
        Assert.Equal(30 + 1, Profile.mailingGifts.Count(static gift => gift.gid == GiftID.DailyGemPack_Gem));
        Assert.True(Assert.Single(Profile.iapShop_MonthCard).monthCardIsValid(1));
    }

    [Theory]
    [InlineData(12, 12)]
    [InlineData(45, 30)]
    public void Who_was_away_claims_every_day_of_a_daily_card_at_once(int daysAway, int gifts)
    {
        Buy("daily_gem");
        Profile.userGem = 0;
        TestClock.Advance(daysAway * day);
        Ask(ActionType.ClaimAllGift, "");
        Assert.Equal((gifts * 100, 0), (Profile.userGem, MailBox.CountReady(Profile)));
    }

    [Fact]
    public void A_gem_card_pays_once_a_day_and_ends_with_its_last_gift()
    {
        Buy("monthcard_small");
        Profile.userGem = 0;
        for (var days = 0; days < 11; days++)
        {
            Ask(ActionType.ClaimMonthCardGift, "3001", times: 2);
            TestClock.Advance(day);
        }
        Assert.Equal(520, Profile.userGem);
        Assert.Empty(Profile.iapShop_MonthCard);
    }

    [Theory]
    [InlineData("levelpack_small", "120003", 12, 3)]
    [InlineData("levelpack_large", "120005", CommonUtil.MaxLevelWarrior, 11)]
    public void A_level_pack_pays_for_every_fifth_level_reached(string pack, string claim, int level, int times)
    {
        (StaticHelper.GetCurrentWarrior().warriorLv, Profile.userGem) = (level, 0);
        Ask(ActionType.LimitPackPurchasing, claim);
        Buy(pack);
        Ask(ActionType.LimitPackPurchasing, claim, times: 2);
        Assert.Equal(times * ShopPacks.GetTargetShopInfo(int.Parse(claim))!.Contents.Value, Profile.userGem);
    }

    [Theory]
    [InlineData(ActionType.LimitPackPurchasing, "120001", 5)]
    [InlineData(ActionType.GetFreeDailySupply, "", 1)]
    [InlineData(ActionType.RefreshLimitPurchasing_Free, "", 6)]
    public void Free_offers_run_out_and_return_the_next_day(ActionType code, string data, int perDay)
    {
        for (var days = 1; days <= 2; days++)
        {
            Ask(code, data, times: perDay + 1);
            Assert.Equal(days * perDay, Outcomes.Count(static isDone => isDone));
            TestClock.Advance(day);
            Screen.Wait(2);
        }
    }

    [Fact]
    public void Five_ads_a_day_give_energy_beyond_the_cap()
    {
        var cap = Profile.playerEnergy = Profile.getPlayerEnergyMax();
        Ask(ActionType.AdvertRecover, "", times: 6);
        Assert.Equal(cap + 5 * Math.Max(10, cap / 4), Profile.playerEnergy);
        Assert.True(Shows(ShopTexts.NoEnergyAdsLeft));
    }

    [Fact]
    public void The_secret_merchant_sells_each_open_slot_once_and_leaves_after_a_quarter_of_an_hour()
    {
        (Profile.userCoin, Profile.userGem) = (1e7, 1e4);
        Assert.Contains(Enumerable.Range(0, 200), static _ => SecretStock.TryArrive());
        foreach (var slot in new[] { 0, 0, 4, 5 })
        {
            QP_SecretShop.ConfirmBuy(slot);
            Ask(ActionType.UnlockSecretSlot, "", times: slot == 4 ? 1 : 0);
            Screen.Wait(1);
        }
        QP_SecretShop.ConfirmBuy(4);
        Screen.Wait(1);
        TestClock.Advance(TimeSpan.FromMinutes(16));
        QP_SecretShop.ConfirmBuy(1);
        Screen.Wait(1);
        Assert.Equal(0b10001, SecretStock.soldOut);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(120, true)]
    [InlineData(240, false)]
    [InlineData(365 * 5 + 150, true)]
    public void The_event_returns_every_winter(int daysAfterMidAugust, bool isRunning)
    {
        TestClock.Advance(daysAfterMidAugust * day);
        Assert.Equal(isRunning, MapGroupRef.eventDropping);
    }

    private void Buy(string product)
    {
        ZN_PurchaseCenter.ProcessPurchase(product, Guid.NewGuid().ToString());
        Screen.Wait(1);
    }

    private void Ask(ActionType code, string data, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Send(code, data);
            Screen.Wait(1);
        }
    }
}
