namespace GreyBastion.Tests;

/// <summary>Requests to the built-in server, and its day change.</summary>
public sealed class ResponderTests : RequestFixture
{
    private const int Mission = 100101;

    [Fact]
    public void RequestsWaitTheirTurnEvenWhenAReplySendsThem()
    {
        MessageManager.GetData(
            ActionType.RequestUpdateStory,
            "7",
            isDone =>
            {
                Outcomes.Add(isDone);
                Send(ActionType.RequestUpdateStory, "9");
            }
        );
        Send(ActionType.RequestUpdateStory, "8");
        MessageIntroHandler.SendUserSettingRequestGeneric(2200, 3);
        Assert.Empty(Outcomes);

        Screen.Wait(0.5f);
        Assert.Equal([true, true, true], Outcomes);
        Screen.Wait(1.5f);
        SaveDataManager.LoadUserProfile_Locally();
        Assert.Equal((9, 3), (Profile.userIntroStep, Profile.userSettingMap[2200]));
    }

    [Theory]
    [InlineData(ActionType.NotDefined, "", RequestTexts.Failed)]
    [InlineData(ActionType.CreateGuild, "", RequestTexts.Failed)]
    [InlineData(ActionType.RaidMission, "100101#", RequestTexts.RaidNeedsThreeStars)]
    public void ARefusalClosesTheOverlayAndSaysWhy(ActionType code, string data, int textId)
    {
        Send(code, data);
        UILoadingManager.instance!.EnableLoadingMini(false);
        Screen.Wait(1);

        Assert.Equal([false], Outcomes);
        Assert.False(UILoadingManager.instance.IsBlocking);
        Assert.True(Shows(textId));
    }

    [Fact]
    public void AnHourOfRequestsNeverLosesTheConnection()
    {
        for (var minute = 0; minute < 60; minute++)
        {
            Send(ActionType.RequestUpdateStory, $"{minute}");
            Send(ActionType.NotDefined);
            Screen.Wait(60);
            Assert.False(Shows(RequestTexts.ConnectionLost));
        }
        Assert.Equal((120, 60), (Outcomes.Count, Outcomes.Count(succeeded => succeeded)));
    }

    [Theory]
    [InlineData(0, 0b111, false, 0b111)]
    [InlineData(-3, 0b111, false, 0b111)]
    [InlineData(1, 0b111, true, 0b111)]
    [InlineData(40, (1 << 28) - 1, true, 0)]
    public void ANewDayResetsTheDailyLimits(int daysPassed, int claimedDays, bool isReset, int claimedDaysAfter)
    {
        MessageManager.Connect(new LocalServer.Responder());
        Screen.Wait(0.1f);
        var calendar = Assert.Single(Profile.events.OfType<LoginEvent>(), entry => entry.evid == EventId.MonthlyLogin28Gift);
        (calendar.cb, calendar.tc) = (claimedDays, true);
        Profile.userSettingMap[2530] = Profile.userSettingMap[2541] = Profile.userSettingMap[2542] = 2;
        Profile.commonBits = 0L.AddBit(40).AddBit(22);
        Profile.AddCounter(CounterType.BossKilledTotal, 1);
        Profile.userMissionBattleTimes[Mission] = new() { battleTimes = 5 };

        TestClock.Advance(TimeSpan.FromDays(daysPassed).Add(TimeSpan.FromHours(1)));
        Screen.Wait(0.1f);

        bool[] kept =
        [
            Profile.userSettingMap.ContainsKey(2530),
            Profile.userSettingMap.ContainsKey(2541),
            Profile.commonBits.ContainBit(40),
            Profile.GetDailyCounter(CounterType.BossKilledTotal) > 0,
            Profile.userMissionBattleTimes.ContainsKey(Mission),
            calendar.tc,
        ];
        Assert.All(kept, isKept => Assert.Equal(!isReset, isKept));
        Assert.Equal(claimedDaysAfter, calendar.cb);
        Assert.Equal(
            (2, true, 1u),
            (Profile.userSettingMap[2542], Profile.commonBits.ContainBit(22), Profile.GetOverallCounter(CounterType.BossKilledTotal))
        );
    }
}
