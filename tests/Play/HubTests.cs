namespace GreyBastion.Tests;

public sealed class HubTests : IDisposable
{
    private readonly Session session = new(missionId: MapManager.Hub);

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_mission_returns_to_the_home_where_it_began()
    {
        PlayAndAbandon();
        Assert.Contains("Play", session.Screen.Words);

        session.Press("Basement");
        session.Until(static () => !MapManager.onLoading);
        PlayAndAbandon();
        Assert.Equal(MapManager.Basement, MapManager.Scene);

        session.Screen.Tap(Key.Escape);
        session.Press("Main menu");
        session.Until(static () => MapManager.IsInHub && !MapManager.onLoading);
        Assert.False(World.Current.Input.IsPointerCaptured);
    }

    [Fact]
    public void The_pause_menu_leads_to_the_basement_from_a_mission_begun_in_the_hub()
    {
        StartMission();
        session.Screen.Tap(Key.Escape);
        session.Press("Go to basement");
        session.Press("Yes");
        session.Until(static () => MapManager.Scene == MapManager.Basement && !MapManager.onLoading);
    }

    [Theory]
    [InlineData("Not enough coins")]
    [InlineData("Your bag is full, and there is no room for the three pieces that you have just won")]
    public void A_message_covers_none_of_the_buttons(string message)
    {
        UIMessageManager.StartMessage(message);
        session.Run(1);
        var ui = session.Screen.World.Interface;
        var toast = ui.VisibleElements().Single(static shown => shown is Panel { Name: "Toast" }).Bounds;
        Assert.DoesNotContain(ui.VisibleElements(), shown => shown is Button { IsFocusable: true } && shown.Bounds.Overlaps(toast));
    }

    [Fact]
    public void The_basement_button_is_marked_while_a_story_step_waits_there()
    {
        Assert.False(NewItemChecker.IsMarked(HubSlot.Basement));
        foreach (var mission in StaticMapMissionData.mapMission.Keys.Where(static id => id is > 100000 and <= 100303))
            Session.Profile.userMissionData[mission] = MissionRules.ThreeStars;
        StoryLadder.Advance(Session.Profile);
        Assert.True(NewItemChecker.IsMarked(HubSlot.Basement));
    }

    [Fact]
    public void What_has_a_dot_on_a_page_has_one_on_its_tile()
    {
        Session.Profile.commonBits = Session.Profile.commonBits.AddBit(FreeOffers.SupplyClaimedBit);
        foreach (var slot in HubButtons.Tiles.Select(static tile => tile.Slot).Append(HubSlot.SupplyPortal))
        {
            session.CloseOffers();
            HubButtons.Find(slot)!.Open();
            session.Run(1);
            var dots = PageStack.Top!.VisibleElements().OfType<Badge>().Count(static dot => dot.IsShown && dot.Colour == Style.Alert);
            Assert.True(PageStack.Top is ScenePage || dots == 0 || NewItemChecker.IsMarked(slot), $"{slot}: {dots}");
        }
    }

    [Fact]
    public void At_the_highest_level_the_hub_leads_to_the_next_rank_and_says_where_that_begins()
    {
        var (profile, warrior) = (Session.Profile, StaticHelper.GetCurrentWarrior());
        (warrior.warriorLv, profile.userReachFloor, profile.userExp, profile.userCoin) = (CommonUtil.MaxLevelWarrior, 3, 50_000, 5_000);
        NewMainUI.instance!.Refresh();
        Assert.Contains("Saved experience: 50,000", session.Screen.Words);
        session.Press("Rank 2");
        session.Press("Rank up");
        var promised = session.Screen.Words.Single(static words => words.StartsWith("Rank up?"));
        session.Press("Confirm");
        Assert.Equal(2, warrior.warriorRank);
        Assert.Contains($"level {warrior.warriorLv},", promised);

        // Nothing is left to save for.
        session.CloseOffers();
        (warrior.warriorLv, warrior.warriorRank) = (CommonUtil.MaxLevelWarrior, 99);
        NewMainUI.instance!.Refresh();
        Assert.Contains("Max level", session.Screen.Words);
    }

    [Fact]
    public void Thousands_of_attribute_points_are_placed_by_holding_a_button()
    {
        Session.Profile.userSoul = 3000;
        var page = new UIWarriorUpgrade().Open();
        session.Run(1);
        session.Screen.PointAt(page.VisibleElements().OfType<TextButton>().Single(static button => button.Name == "Vigor +1"));
        session.Screen.World.Input.Press(MouseButton.Left);
        session.Run(20);
        session.Screen.World.Input.Release(MouseButton.Left);
        session.Press("Confirm");
        Assert.Equal(
            (0, 3000),
            (
                GameUpgradeCenter.FreePoints(Session.Profile, StaticHelper.GetCurrentWarrior()),
                StaticHelper.GetCurrentWarrior().allocatedLevelPoint
            )
        );
    }

    [Fact]
    public void Every_purse_leads_to_the_store_and_back()
    {
        var page = new UIAchievementHandler().Open();
        session.Run(1);
        foreach (var (balance, offer) in new[] { (Session.Profile.userGem, "6,000 Gems"), (Session.Profile.userCoin, "100,000 Coins") })
        {
            session.Press($"{balance:n0}");
            session.Run(1);
            Assert.Contains(offer, session.Screen.Words);
            session.Screen.Tap(Key.Escape);
            session.Run(1);
            Assert.Same(page, PageStack.Top);
        }
    }

    [Fact]
    public void Energy_and_ad_offers_come_back_while_the_hub_is_open()
    {
        var profile = Session.Profile;
        (profile.playerEnergy, profile.dailyGemViewCount, profile.iapShop_LimitRefreshTimes) = (1, 5, 2);
        TestClock.Advance(TimeSpan.FromMinutes(25));
        session.Run(2);
        Assert.Contains($"3/{profile.getPlayerEnergyMax()}", session.Screen.Words);
        Assert.Contains(session.Screen.Words, static words => words.StartsWith("Next energy: 04:5") || words == "Next energy: 05:00");

        NewMainUI.instance!.Refresh();
        Assert.Equal(5, profile.dailyGemViewCount);
        TestClock.Advance(TimeSpan.FromDays(1));
        NewMainUI.instance!.Refresh();
        Assert.Equal((0, 2), (profile.dailyGemViewCount, profile.iapShop_LimitRefreshTimes));
    }

    /// <summary>The game may have ended between the victory and the first box.</summary>
    [Fact]
    public void The_bonus_item_and_the_free_box_of_a_victory_wait_in_the_hub()
    {
        const int sword = 11105;
        GameMissionManager.StartMission(StaticMapMissionData.GetMissionById(MissionIds.First)!);
        GameMissionManager.CompleteMission(new(MissionIds.First) { Loot = [sword], HeldItem = 0 });
        NewMainUI.instance!.Refresh();
        session.Press("Watch ad");
        session.Until(static () => Session.Profile.userWarriorMap[1].warriorGearSlot.Values.Any(static item => item.itemId == sword));
        session.CloseOffers();
        session.Until(static () => PageStack.Top is UIRandomLoot);
        Assert.NotNull(GameMissionManager.OpenVictoryBox(MissionIds.First, 1));
        PageStack.Top!.Close();
        NewMainUI.instance!.Refresh();
        session.Run(1);
        Assert.IsNotType<UIRandomLoot>(PageStack.Top);
    }

    private void StartMission()
    {
        Assert.True(BattleManager.TryStartMission(TowerProgress.Next(Session.Profile)));
        session.Until(static () =>
            !MapManager.onLoading && BattleBase.instance is { onMission: true } && InterfaceManager.instance!.IsInControl
        );
    }

    private void PlayAndAbandon()
    {
        StartMission();
        BattleManager.instance!.GiveUpMission();
        session.Until(static () => MapManager.IsAtHome && !MapManager.onLoading);
    }
}
