namespace GreyBastion.Tests;

/// <summary>A player starts missions, wins them and takes what they pay.</summary>
public sealed class MissionRulesTests : IDisposable
{
    private readonly World world = new();
    private readonly UserProfile profile;
    private readonly UserWarrior warrior;
    private MessageMissionEnd? result;

    public MissionRulesTests()
    {
        SaveDataManager.LoadUserProfile_Locally();
        profile = SaveDataManager.GetProfile();
        profile.userIntroStep = 5;
        profile.lastEnergyRechargeTime = Clock.UtcNow.Ticks;
        warrior = StaticHelper.GetCurrentWarrior();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void AMissionTakesItsEnergyAndLeadsToItsRoom()
    {
        MissionStart? start = null;
        MessageMissionHandler.onMissionHandler = mission => start = mission;
        profile.playerEnergy = 1;
        MessageMissionHandler.SendMissionRequest(100505, areaId: 4, sessionId: 5);

        Assert.Equal(new MissionStart(100505, 400505, 4, 5), start);
        Assert.Equal(0, profile.playerEnergy);
        Assert.InRange(MessageMissionHandler.randomNumberOfSpecialChest, 2, 3);

        start = null;
        MessageMissionHandler.SendMissionRequest(199999, 0, 0);
        Assert.Null(start);
    }

    [Fact]
    public void OnlyTheFirstVictoryHasAScriptedPrize()
    {
        profile.userIntroStep = 1;
        var scripted = SeedOf(100101);
        Assert.Equal(scripted, SeedOf(100101));
        Assert.NotEqual(scripted, SeedOf(100102));
        Win(100101, score: 1);
        Assert.NotEqual(scripted, SeedOf(100101));

        int SeedOf(int mission)
        {
            Start(mission);
            return profile.gameTracker.lastSeed;
        }
    }

    [Fact]
    public void AVictoryPaysOnceAndStarsAddUpOverRuns()
    {
        Win(100101, score: 3, coins: 10, found: [12001, 9911, 9911, 24004], held: -1);
        Assert.Equal(115, profile.userCoin);
        Assert.Contains(warrior.warriorGearSlot.Values, gear => gear is GameEquip { itemId: 12001, itemMainLevel: 2, equipDef: > 0 });
        Assert.Equal(6, warrior.warriorItemSlot[9911].carryNumber);
        Assert.Empty(warrior.skillCard);
        Assert.Equal("", result!.threeStarReward);

        Win(100101, score: 2);
        Assert.NotEqual("", result!.threeStarReward);
        Win(100101, score: 5);
        Assert.Equal("", result!.threeStarReward);
        Assert.Equal((5, 3), (profile.userMissionData[100101], profile.userMissionBattleTimes[100101].battleTimes));
    }

    [Theory]
    [InlineData(100405, 4, 5, 1)]
    [InlineData(100305, 5, 5, 1)]
    [InlineData(100404, 4, 4, 1)]
    [InlineData(110205, 1, 1, 3)]
    public void DefeatingABossUnlocksTheNextFloor(int mission, int reached, int then, int hardModeFloor)
    {
        (profile.userReachFloor, profile.userDarkReachFloor) = (reached, 1);
        Win(mission, score: 1);
        Assert.Equal((then, hardModeFloor), (profile.userReachFloor, profile.userDarkReachFloor));
    }

    [Fact]
    public void TheBonusItemIsGivenOnlyAfterTheRewardedAd()
    {
        var before = warrior.warriorGearSlot.Count;
        Win(100101, score: 1, found: [12001], held: 0);
        Assert.Equal(before, warrior.warriorGearSlot.Count);
        Assert.Equal(12, GameMissionManager.HandGetMissionAdsHoldItem()!.itemMainLevel);
        Assert.Null(GameMissionManager.HandGetMissionAdsHoldItem());
        Assert.Equal(before + 1, warrior.warriorGearSlot.Count);
    }

    [Theory]
    [InlineData(300, 3, "REJECTED", 0)]
    [InlineData(300, 200, "OK", 1)]
    public void MoreCoinsThanTheEnemiesCarriedAreRefusedWithAnAnswer(int coins, int kills, string status, int wins)
    {
        Win(100101, score: 5, coins, kills: kills);
        Assert.Equal((status, wins), (result!.status, profile.userMissionData.Count));
        Assert.Equal(wins > 0, profile.userCoin > 0);
    }

    [Fact]
    public void EveryBoxOpensOnceTheFirstIsFreeAndTheirPrizesWereShown()
    {
        Start(100101);
        profile.userGem = 100;
        var opened = new List<int>();
        var prizes = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            MessageMissionHandler.onMissionDrawHandler = (prize, box) =>
            {
                opened.Add(box);
                prizes.Add(prize!.itemId);
            };
            MessageMissionHandler.Send3On1Draw(100101, openBoxId: 2);
        }
        Assert.Equal([1, 2, 3], opened.Order());
        Assert.Equal(
            GameMissionManager.VictoryPrizes(100101, MessageMissionHandler.randomSeedForMission).Select(prize => prize.itemId).Order(),
            prizes.Order()
        );
        Assert.InRange(profile.userGem, 80, 85);
    }

    [Fact]
    public void LockedChestsHoldWhatTheyShow()
    {
        Start(100303);
        var shown = GameMissionManager.SpecialChestItems(isFree: false);
        List<GameItem>? bought = null;
        MessageMissionHandler.onUnlockChest = items => bought = items;

        profile.userGem = 0;
        MessageMissionHandler.SendUnlockChest(isFree: false);
        Assert.Null(bought);

        // With a full bag it would be paid for nothing.
        profile.userGem = 5000;
        var bag = profile.userWarriorMap[1].warriorGearSlot;
        for (var id = 5000; id < 5999; id++)
            bag[id] = new GameWeapon { bagId = id };
        MessageMissionHandler.SendUnlockChest(isFree: false);
        Assert.Null(bought);
        Assert.Equal(5000, profile.userGem);
        for (var id = 5000; id < 5999; id++)
            bag.Remove(id);

        MessageMissionHandler.SendUnlockChest(isFree: false);
        Assert.Equal(
            shown.Select(gear => (gear.itemId, gear.itemMainLevel, gear.getEquipFinalValue())),
            bought!.Select(gear => (gear.itemId, gear.itemMainLevel, gear.getEquipFinalValue()))
        );
        Assert.Equal(5000 - ServerCommon.CostOfUnlockChest(shown), profile.userGem);
    }

    [Fact]
    public void ARaidNeedsThreeStarsAndATicket()
    {
        RaidResult? raid = null;
        MessageMissionHandler.onRaidReplyHandler = answer => raid = answer;
        profile.playerEnergy = 5;
        InventoryDataManager.AddItemToInventory(MissionRules.RaidTicket, 1);
        Raid();
        Assert.Null(raid);

        profile.userMissionData[100101] = MissionRules.ThreeStars;
        Raid();
        Assert.Equal(3, raid!.Loot.Count);
        Assert.Equal((4, 0), (profile.playerEnergy, InventoryDataManager.GetNumberOfRequireItem(MissionRules.RaidTicket)));

        raid = null;
        MessageMissionHandler.onRaidReplyHandler = answer => raid = answer;
        Raid();
        Assert.Equal((null, 4), (raid, profile.playerEnergy));

        void Raid()
        {
            MessageMissionHandler.SendRaidMission(100101);
            world.Tick();
            world.Tick();
        }
    }

    [Theory]
    [InlineData(7, 1250, 9, 50)]
    [InlineData(9, 1250, 10, 0)]
    [InlineData(12, 1250, 12, 0)]
    [InlineData(7, 599, 7, 599)]
    [InlineData(7, -5_000_000, 7, 0)]
    public void EnergyComesBackWithTime(int energy, int secondsAgo, int then, int leftOver)
    {
        profile.playerEnergy = energy;
        profile.lastEnergyRechargeTime = Clock.UtcNow.AddSeconds(-secondsAgo).Ticks;
        EnergyManager.RestoreProfileEnergy(profile);
        Assert.Equal(then, profile.playerEnergy);
        Assert.Equal(leftOver, (Clock.UtcNow - new DateTime(profile.lastEnergyRechargeTime)).TotalSeconds, tolerance: 5);
    }

    private static void Start(int mission) => MessageMissionHandler.SendMissionRequest(mission, 0, 0);

    private void Win(int mission, int score, int coins = 0, int[]? found = null, int held = -1, int kills = 3)
    {
        Start(mission);
        result = null;
        MessageMissionHandler.onMissionEndHandler = (reply, _) => result = reply;
        MessageMissionHandler.SendMissionComplete(mission, 0, coins, 0, 0, found ?? [], new(score, held, kills, 0, 1));
        Assert.NotNull(result);
    }
}
