namespace GreyBastion.Tests;

/// <summary>The built-in server serves developers only.</summary>
public sealed class DeveloperRequestTests
{
    [Fact]
    public void ASamplePageChangesNeitherProfileNorSave()
    {
        using var session = new Session(missionId: 100101);
        var gems = SaveDataManager.GetProfile().userGem;
        var trial = PageTrial.Begin();
        var page = new UI_WeaponView().Open();
        ServerCommon.AddGem(500);
        SaveDataManager.SaveNow();
        SaveDataManager.DelProfile();
        trial.End();

        Assert.False(page.IsOpen);
        Assert.Equal(gems, SaveDataManager.GetProfile().userGem);
        SaveDataManager.LoadUserProfile_Locally();
        Assert.Equal(gems, SaveDataManager.GetProfile().userGem);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RequestsCountOnlyWithTheTools(bool hasTools)
    {
        using var session = new Session(missionId: 100101);
        DeveloperTools.IsOn = hasTools;
        var (answered, said) = (0, new List<string>());
        var (level, points) = (StaticHelper.GetCurrentWarrior().warriorLv, Currency.PvpPoints.BalanceOf(Session.Profile));

        DeveloperRequests.SendChangeLevel(10, 3, () => answered++);
        DeveloperRequests.SendAddPvpPoints(() => answered++);
        DeveloperRequests.SendRealAddRequest("11002", () => answered++);
        Tool_BasementEditor.CheckAllLoot(said.Add);
        session.Until(() => said.Count > 0);

        Assert.Equal(hasTools ? 3 : 0, answered);
        Assert.Equal(hasTools ? 10 : level, StaticHelper.GetCurrentWarrior().warriorLv);
        Assert.Equal(hasTools, Session.Profile.userSoul == 21);
        Assert.Equal(hasTools ? points + 1000 : points, Currency.PvpPoints.BalanceOf(Session.Profile));
        Assert.Equal($"The server checked {(hasTools ? StaticMissionLoot.missionLootMap.Count : 0)} loot rows.", said.Single());
    }
}
