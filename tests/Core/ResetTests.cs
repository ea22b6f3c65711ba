namespace GreyBastion.Tests;

public sealed class ResetTests
{
    private const string Monday = "2024-03-04 00:00";

    public static TheoryData<string, string, string, string> Cases =>
        new()
        {
            // last day, now, the day and the Monday that count afterwards
            { "2024-03-04 00:00", "2024-03-05 00:00", "2024-03-04 00:00", Monday },
            { "2024-03-04 00:00", "2024-03-05 00:01", "2024-03-05 00:00", Monday },
            { "2024-03-04 00:00", "2024-03-07 15:00", "2024-03-07 00:00", Monday },
            { "2024-03-10 00:00", "2024-03-11 09:00", "2024-03-11 00:00", "2024-03-11 00:00" },
            { "2025-03-04 00:00", "2024-03-10 23:59", "2024-03-10 00:00", Monday },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void DaysAndWeeksBeginAtTheirMidnights(string lastDay, string now, string day, string week)
    {
        using var world = new World();
        SaveDataManager.SetProfile(new UserProfile());
        CorvinUtils.SetCountDownValue(VL_CountItem.LastLoginDay, At(lastDay));
        CorvinUtils.SetCountDownValue(VL_CountItem.LastWeekOpen, At(Monday));
        CorvinUtils.SetCountDownValue(VL_CountItem.Campaign_StartDay, At(Monday));
        VL_TimeUtils.Set(DateTime.Parse(now));

        VL_DailyReset.CheckAllReset();
        GameStartUpManager.ProfileChecker();

        Assert.Equal(
            (At(day), At(week)),
            (CorvinUtils.GetCountDownValue(VL_CountItem.LastLoginDay), CorvinUtils.GetCountDownValue(VL_CountItem.LastWeekOpen))
        );
    }

    [Fact]
    public void ABattlePassEndsWithItsWeek()
    {
        using var world = new World();
        SaveDataManager.SetProfile(new UserProfile { haveBattlePass = true, battlePassKill = 9 });
        CorvinUtils.SetCountDownValue(VL_CountItem.Campaign_StartDay, At(Monday));

        VL_TimeUtils.Set(DateTime.Parse("2024-03-10 23:59:59"));
        VL_DailyReset.CheckAllReset();
        Assert.True(SaveDataManager.GetProfile().haveBattlePass);

        VL_TimeUtils.Set(DateTime.Parse("2024-03-11 00:00"));
        VL_DailyReset.CheckAllReset();
        Assert.Equal((false, 0), (SaveDataManager.GetProfile().haveBattlePass, SaveDataManager.GetProfile().battlePassKill));
    }

    /// <summary>A device clock that is a year ahead must not end a battle pass before the network time arrives.</summary>
    [Fact]
    public void TheLoginWaitsForTheNetworksTime()
    {
        using var world = new World();
        var answer = new TaskCompletionSource<DateTime?>();
        VL_TimeUtils.NetTime = () => answer.Task;
        GameStartUpManager.StartOnce();
        var login = GameStartUpManager.instance!.StartRoutine(GameStartUpManager.LogIn());
        world.Tick();
        Assert.False(SaveDataManager.HasProfile);

        answer.SetResult(DateTime.Parse("2024-03-05 12:00"));
        for (; !login.IsOver; world.Tick())
            Thread.Sleep(100); // The answer comes on another thread, which may be kept waiting longer than a second and a half of quick ticks.

        Assert.Equal(At("2024-03-05 00:00"), CorvinUtils.GetCountDownValue(VL_CountItem.LastLoginDay));
    }

    /// <summary>Turning the device's clock back does not give the same days again.</summary>
    [Fact]
    public void ADeviceClockBehindTheLastNetworkTimeIsIgnored()
    {
        using var world = new World();
        var networkTime = Clock.UtcNow.AddYears(1);
        VL_TimeUtils.NetTime = () => Task.FromResult<DateTime?>(networkTime);
        SyncWithNetwork(world);
        VL_TimeUtils.NetTime = () => Task.FromResult<DateTime?>(null);
        SyncWithNetwork(world);

        Assert.True(VL_TimeUtils.Now >= networkTime);
    }

    /// <summary>The offset to the network time is kept while offline.</summary>
    [Fact]
    public void ADeviceClockThatIsAheadStaysCorrectedOffline()
    {
        using var world = new World();
        var networkTime = Clock.UtcNow.AddYears(-1);
        VL_TimeUtils.NetTime = () => Task.FromResult<DateTime?>(networkTime);
        SyncWithNetwork(world);
        VL_TimeUtils.NetTime = () => Task.FromResult<DateTime?>(null);
        SyncWithNetwork(world);

        Assert.Equal(networkTime, VL_TimeUtils.Now, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void SkippedDaysRestoreEnergyResetTheDayAndEndTheVipCard()
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        var profile = SaveDataManager.GetProfile();
        (profile.playerEnergy, profile.lastEnergyRechargeTime) = (0, Clock.UtcNow.Ticks);
        profile.iapShop_MonthCard.Add(new() { listID = 17005, purchaseTime = Clock.UtcNow.Ticks });

        TestClock.Advance(TimeSpan.FromDays(30));
        Assert.True(CorvinUtils.CheckVipCar());
        TestClock.Advance(TimeSpan.FromDays(1));
        EnergyManager.RestoreProfileEnergy(profile);
        VL_DailyReset.CheckAllReset();

        Assert.Equal((false, 10), (CorvinUtils.CheckVipCar(), profile.playerEnergy));
        Assert.Equal(ClientFunction.ServerTime.Date.Ticks, CorvinUtils.GetCountDownValue(VL_CountItem.LastLoginDay));
    }

    [Fact]
    public void AClockThatWasAYearAheadLeavesTheLoginEventOfTheMonth()
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        MessageManager.Connect(new LocalServer.Responder());
        foreach (var days in (ReadOnlySpan<int>)[365, -365])
        {
            TestClock.Advance(TimeSpan.FromDays(days));
            GameStartUpManager.ProfileChecker();
            world.Tick();
            Assert.Single(PlayerEvents.Running(SaveDataManager.GetProfile()).OfType<LoginEvent>());
        }
    }

    /// <summary>A clock that was ahead for one session blocks nothing afterwards, and its days don't pay again when they come.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void AClockThatWasAheadNeitherBlocksRewardsNorRepeatsThem(int daysAhead)
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        var profile = SaveDataManager.GetProfile();
        MessageManager.Connect(new LocalServer.Responder());
        GoTo(0);
        Assert.True(ClaimAll());
        GoTo(daysAhead);
        Assert.True(ClaimAll());
        profile.saveUpgradeStarItem[default] =
        [
            new()
            {
                itemId = 11101,
                level = 3,
                quailty = 1,
                getTime = Clock.UtcNow.Ticks,
            },
        ];
        MonthCards.Start(profile, 17001);
        var gemCard = ShopMonthCardList.GetMonthListByListID(3001)!;
        MonthCards.Start(profile, gemCard.listID);
        profile.iapShop_MonthCard[1].lastClaimedTime = VL_TimeUtils.Now.DayOfYear;
        var limit = profile.userMissionBattleTimes;

        GoTo(-daysAhead);
        Assert.False(ClaimAll());
        Assert.InRange(FuseQueue.SecondsLeft(profile.saveUpgradeStarItem[default][0]), 0, 600);
        Assert.InRange(profile.mailingGifts[^1].ab - VL_TimeUtils.Now.Ticks, 1, TimeSpan.TicksPerDay);
        Assert.InRange(MonthCards.TimeLeft(profile.iapShop_MonthCard[0]), TimeSpan.FromDays(29), TimeSpan.FromDays(30));
        Assert.NotNull(gemCard.WhyNoClaim(profile));
        for (var day = 1; day <= daysAhead + 1; day++)
        {
            limit[7] = new();
            GoTo(1);
            if (day == 1)
                Assert.Null(gemCard.WhyNoClaim(profile));
            Assert.Equal((day != daysAhead, day != daysAhead), (limit.Count == 0, ClaimAll()));
        }

        void GoTo(int days)
        {
            TestClock.Advance(TimeSpan.FromDays(days));
            GameStartUpManager.ProfileChecker();
            world.Tick();
        }

        bool ClaimAll()
        {
            var (isCalendarReady, isCardReady) = (MonthlyRewardList.IsReady(profile), CardDraws.UntilFree(profile) <= TimeSpan.Zero);
            Assert.Equal((isCalendarReady, isCalendarReady), (isCardReady, WeaponShopCenter.IsFreeDrawReady));
            CorvinUtils.SetCountDownValue(VL_CountItem.DailyLogin_RefreshDay, VL_TimeUtils.Now.Date.Ticks);
            CorvinUtils.SetCountDownValue(8888, Clock.UtcNow.Ticks);
            profile.freeGetCardTime = (Clock.UtcNow + CardDraws.FreeInterval).Ticks;
            return isCalendarReady;
        }
    }

    /// <summary>Neither the newcomer's days nor the battle pass end because the clock was wrong for one start.</summary>
    [Theory]
    [InlineData(-3000)]
    [InlineData(-2)]
    [InlineData(10)]
    [InlineData(3000)]
    public void WhatComesOnlyOnceOutlastsAWrongClock(int days)
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        MessageManager.Connect(new LocalServer.Responder());
        GameStartUpManager.ProfileChecker();
        world.Tick();
        var profile = SaveDataManager.GetProfile();
        (profile.haveBattlePass, profile.battlePassKill) = (true, 60);
        foreach (var jump in (ReadOnlySpan<int>)[days, -days])
        {
            TestClock.Advance(TimeSpan.FromDays(jump));
            VL_DailyReset.CheckAllReset();
            GameStartUpManager.ProfileChecker();
            world.Tick();
        }
        Assert.Equal((true, 60), (profile.haveBattlePass, profile.battlePassKill));
        Assert.Equal(EventWeekType.NewHandDay, EventWeekGifts.Current().Week);
        var newcomer = Assert.Single(PlayerEvents.Running(profile).OfType<SpecialEvent>());
        Assert.Equal((7, 7), (newcomer.c.Count, (new DateTime(newcomer.ab) - VL_TimeUtils.Now.Date).Days + 1));
    }

    /// <summary>Earlier versions kept a pass that a clock ahead had ended in a field of its own.</summary>
    [Fact]
    public void ABattlePassThatAnEarlierVersionKeptGoesOn()
    {
        using var world = new World();
        var monday = VL_DailyReset.GetLastMondayTick();
        var profile = new UserProfile
        {
            passBefore = new()
            {
                start = monday,
                kills = 60,
                isOwned = true,
            },
        };
        profile.userCountDown[(int)VL_CountItem.Campaign_StartDay] = new DateTime(monday).AddDays(70).Ticks;
        SaveDataManager.SetProfile(profile);
        GameStartUpManager.ProfileChecker();
        Assert.Equal((true, 60, null), (profile.haveBattlePass, profile.battlePassKill, profile.passBefore));
    }

    /// <summary>Whatever was bought for days keeps them while the clock is wrong, for an evening or for days.</summary>
    [Theory]
    [InlineData(0, -400, 0)]
    [InlineData(0, -400, 1)]
    [InlineData(1, -30, 4)]
    [InlineData(1, -2, 2)]
    [InlineData(2, -1, 0)]
    [InlineData(6, -400, 2)]
    [InlineData(0, 1, 1)]
    [InlineData(1, 60, 2)]
    [InlineData(1, 60, 1, -400)]
    [InlineData(1, -400, 1, -60)]
    public void WhatWasBoughtForDaysOutlastsAWrongClock(int daysPlayed, int jump, int wrongDays, int nextJump = 0)
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        MessageManager.Connect(new LocalServer.Responder());
        var profile = SaveDataManager.GetProfile();
        for (var day = 0; day <= daysPlayed; day++)
            GoTo(day == 0 ? 0 : 1);
        foreach (var card in (ReadOnlySpan<int>)[17001, MonthCards.VipCard, 3001])
            MonthCards.Start(profile, card);
        profile.haveBattlePass = true;
        var week = VL_DailyReset.GetLastMondayTick();
        GoTo(jump);
        for (var day = 0; day < wrongDays; day++)
            GoTo(1);
        GoTo(nextJump - jump);
        GoTo(-nextJump);

        Assert.Equal(
            [30 - wrongDays, 31 - wrongDays, 10 - wrongDays],
            profile.iapShop_MonthCard.Select(static card => (int)Math.Round(MonthCards.TimeLeft(card).TotalDays))
        );
        Assert.InRange(profile.mailingGifts.Find(static mail => mail.t == GiftType.MonthCard)!.ab, 1, VL_TimeUtils.Now.AddDays(1).Ticks);
        Assert.Equal(week == VL_DailyReset.GetLastMondayTick(), profile.haveBattlePass);

        void GoTo(int days)
        {
            TestClock.Advance(TimeSpan.FromDays(days));
            GameStartUpManager.ProfileChecker();
            world.Tick();
        }
    }

    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(3155378975999999999)]
    [InlineData(-5)]
    public void ImpossibleDatesAreMended(long date)
    {
        using var world = new World();
        var profile = new UserProfile();
        foreach (var key in Enum.GetValues<VL_CountItem>())
            profile.userCountDown[(int)key] = date;
        (profile.freeGetCardTime, profile.lastEnergyRechargeTime, profile.userCreateAccountTime) = (date, date, date);
        SaveDataManager.SetProfile(profile);

        GameStartUpManager.ProfileChecker();
        VL_DailyReset.CheckAllReset();

        Assert.InRange(CorvinUtils.GetCountDownValue(VL_CountItem.LastLoginDay), 1, VL_TimeUtils.Now.Ticks);
        Assert.InRange(BattlePass.End, VL_TimeUtils.Now, VL_TimeUtils.Now.AddDays(7));
        Assert.InRange(profile.freeGetCardTime, 0, (Clock.UtcNow + CardDraws.FreeInterval).Ticks);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("http://localhost", true)]
    [InlineData("", false)]
    [InlineData("file:///etc nonsense", false)]
    public void TheTimeHostsAreASetting(string? hosts, bool isAsked)
    {
        using var world = new World();
        if (hosts != null)
            world.Preferences.Set(TimeHosts.PreferenceKey, hosts);
        Assert.Equal(isAsked, TimeHosts.FromPreferences(world.Preferences) != null);
    }

    private static void SyncWithNetwork(World world)
    {
        VL_TimeUtils.AdjustTime();
        while (VL_TimeUtils.IsSyncing)
        {
            Thread.Sleep(20); // Keeps game time from racing ahead of the thread that answers.
            world.Tick();
        }
    }

    private static long At(string moment) => DateTime.Parse(moment).Ticks;
}
