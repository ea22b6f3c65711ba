using System.Security.Cryptography;
using System.Text;

namespace GreyBastion.Tests;

/// <summary>The rewards that come with play.</summary>
public sealed class GoalTests : QuestSession
{
    [Fact]
    public void A_won_mission_feeds_every_kind_of_goal()
    {
        Game.Press("Basement");
        Game.Until(static () => !MapManager.onLoading);
        Game.TakeLift();
        Game.Win();
        Game.Until(static () => Profile.battlePassKill > 0);
        var kills = Profile.battlePassKill;
        var newcomer = new EventGoals(Profile.events.OfType<SpecialEvent>().Single(), Profile, isSolo: true);
        Assert.Equal(kills, DailyTasks.Offered(isSolo: true).Single(static task => task.Kind == DailyMission.KillEnemy).Progress(Profile));
        Assert.Equal(kills, Achievements.getCurrentProgress(AchievementType.NormalMission_KilledEnemy));
        Assert.Equal(kills, newcomer.Progress(newcomer.OfDay(0).Single(static goal => goal.egt == EventGoalType.MinionKilledTotal)));
    }

    [Fact]
    public void A_stage_pays_once_when_its_three_tasks_hold()
    {
        var (warrior, stage) = (StaticHelper.GetCurrentWarrior(), MainQuest.Stages[12]);
        Profile.userSettingMap[MainQuest.mainMissionProgress] = stage.Number;
        (warrior.warriorLv, Profile.userMissionData[101305]) = (CommonUtil.MaxLevelWarrior, 1);
        warrior.warriorGearSlot[500] = DisplayItems.Of(
            StaticWeaponData.equipMap.Values.First(static item => item.itemRarity == RarityType.Legendary).itemId
        )!;
        // A hair style's id may equal a bag id.
        warrior.warriorEquipSlot[EquipmentType.Necklace] = warrior.warriorEquipSlot[EquipmentType.Hair] = 500;
        Assert.False(IsMarked(HubSlot.Quests));

        warrior.warriorEquipSlot[EquipmentType.Ring] = 500;
        Assert.True(IsMarked(HubSlot.Quests));
        var (gems, points) = (Profile.userGem, Profile.userSoul);
        Press(new QP_MainMission(), "Claim");
        Assert.Equal(
            (stage.Number + 1, gems + stage.Gems, points + MainQuest.AbilityPoints, 1),
            (MainQuest.Progress(Profile), Profile.userGem, Profile.userSoul, Owned(stage.Gift))
        );
    }

    [Fact]
    public void Alone_all_milestones_can_be_reached_before_the_dark_zone_opens_but_only_in_order()
    {
        foreach (var task in DailyTasks.Offered(isSolo: true).Where(static task => task.Kind != DailyMission.FinishZombie))
            DailyTasks.AddDailyMileStone(Profile, task.Kind, task.Required);
        foreach (var (index, collected) in new[] { (1, 0), (0, 1), (0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6) })
        {
            MessageQuestRewardHandler.SendGetDailyMilestone(index, static () => { });
            CloseAll();
            Assert.Equal(collected, DailyMilestones.Collected(Profile));
        }
        Assert.Equal(300, DailyMilestones.GetMileStoneRequireScore(5, isSolo: false));
    }

    [Fact]
    public void A_weapon_that_a_goal_will_draw_is_no_box()
    {
        var page = new EventCanvasMain().Open();
        Game.Run(1);
        Game.Screen.Click(page.VisibleElements().OfType<QP_LiteIcon>().First(static cell => cell.cacheItem!.itemType == ItemType.Weapon));
        Game.Run(1);
        Assert.Contains("Basic Weapon", Game.Screen.Words);
        Assert.Contains("Common - Rare", Game.Screen.Words);
    }

    [Fact]
    public void The_newcomer_event_can_be_finished_alone_day_by_day()
    {
        var special = Profile.events.OfType<SpecialEvent>().Single();
        var goals = new EventGoals(special, Profile, isSolo: true);
        var warrior = StaticHelper.GetCurrentWarrior();
        (warrior.warriorLv, Profile.userReachFloor) = (CommonUtil.MaxLevelWarrior, TowerProgress.Floors);
        special
            .c.Values.SelectMany(static day => day.evg)
            .Where(static goal => goal.egt == EventGoalType.WarriorPower)
            .ToList()
            .ForEach(static goal => goal.cta = 1);
        foreach (var counter in Enum.GetValues<CounterType>())
            Profile.OverallCounterAdd(counter, 100_000);
        var (all, gifts) = (special.c.Keys.SelectMany(goals.OfDay).ToList(), special.pgg.Count);
        for (var day = 0; day < 7; day++)
        {
            Assert.Equal(goals.OfDay(day).Count(), special.c.Keys.Sum(goals.CountReady));
            Claim(EventClaimType.GoalType, goals.OfDay(day).Select(static goal => goal.egid));
            Claim(EventClaimType.ProgressType, special.pgg.Keys);
            Skip(TimeSpan.FromDays(1));
        }
        Assert.Equal(
            (all.Sum(static goal => goal.rwp), gifts, all.Count),
            (special.p, int.PopCount(special.pcb), (int)long.PopCount(special.glcb))
        );

        void Claim(EventClaimType kind, IEnumerable<int> ids)
        {
            foreach (var id in ids.Concat(ids))
                EventGiftHandling.SendClaim(special.evid, kind, id, static () => { });
            Game.Run(1.5f);
            CloseAll();
        }
    }

    [Fact]
    public void On_a_server_pvp_goals_follow_the_pvp_record()
    {
        var special = Profile.events.OfType<SpecialEvent>().Single();
        var goals = new EventGoals(special, Profile, isSolo: false);
        var (level, rank) = (Find(EventGoalType.PVPLevel), Find(EventGoalType.PVPRank));
        Assert.Equal((1, 0), (goals.Progress(level), goals.Progress(rank)));
        Profile.pvpTotalRecord.PvpLevel = level.cta;
        Profile.pvpTotalRecord.ModeRecord[MultiPlayMode.Pvp_OneOnOne] = new() { CurrentSegment = 2, CurrentHighestSegment = rank.cta };
        Assert.Equal([RewardState.Ready, RewardState.Ready], new[] { level, rank }.Select(goal => goals.State(0, goal)));

        EventGoal Find(EventGoalType kind) => goals.OfDay(0).Concat(goals.OfDay(1)).First(goal => goal.egt == kind);
    }

    [Fact]
    public void Achievements_pay_level_by_level_and_ten_levels_earn_the_bonus()
    {
        const AchievementType kills = AchievementType.NormalMission_KilledEnemy;
        Achievements.AddProgress(kills, 449);
        var coins = Profile.userCoin;
        while (Achievements.Claim(kills) != null) { }
        Assert.Equal((3, coins + 300), (Achievements.LevelOf(kills), Profile.userCoin));
        Assert.False(IsMarked(HubSlot.Achievements));

        Achievements.AddProgress(kills, 1_000_000);
        while (Achievements.Claim(kills) != null) { }
        var gems = Profile.userGem;
        Press(new UIAchievementHandler(), "Claim");
        Assert.Equal(
            (20, gems + 15, 9),
            (Achievements.LevelOf(kills), Profile.userGem, Achievements.getCurrentProgress(Achievements.Bonus))
        );
    }

    [Fact]
    public void Achievements_come_to_an_end_and_the_bonus_with_them()
    {
        StaticHelper.GetCurrentWarrior().warriorLv = CommonUtil.MaxLevelWarrior;
        foreach (var type in Enum.GetValues<AchievementType>().Where(static type => !Achievements.NeedsOthers(type)))
            Achievements.AddProgress(type, 10_000_000);
        new UIAchievementHandler().Open();
        Game.Run(1);
        Game.Screen.Click("Claim all");
        Game.Run(1);
        Assert.Contains("You have claimed every bonus.", Game.Screen.Words);
        Assert.DoesNotContain(Game.Screen.Words, static words => words is "In progress" or "Claim" or "95 / 95");
        Assert.Equal(0, Achievements.HasCompletedNumberOfAchievement());
    }

    [Theory]
    [InlineData(HubSlot.DailyTasks)]
    [InlineData(HubSlot.Achievements)]
    [InlineData(HubSlot.Events)]
    [InlineData(HubSlot.BattlePass)]
    public void One_press_claims_all_that_waits_on_a_page(HubSlot slot)
    {
        foreach (var task in DailyTasks.Offered(isSolo: true))
            DailyTasks.AddDailyMileStone(Profile, task.Kind, task.Required);
        Achievements.AddProgress(AchievementType.NormalMission_KilledEnemy, 100_000);
        Achievements.AddProgress(AchievementType.NormalMission_FinishedCount, 5);
        Profile.battlePassKill = 1000;
        var coins = Profile.userCoin;
        HubButtons.Find(slot)!.Open();
        Game.Run(1);
        Game.Screen.Click("Claim all");
        Game.Run(3);
        Assert.Equal(0, HubButtons.Find(slot)!.Badge!());
        Assert.True(Profile.userCoin > coins);
        Assert.DoesNotContain(PageStack.Top!.VisibleElements().OfType<TextButton>(), static button => button.Label.Shown == "Claim all");
    }

    [Fact]
    public void Quests_advance_step_by_step_and_their_results_come_one_after_the_other()
    {
        (Profile.userIntroStep, Profile.userReachFloor) = (12, 2);
        Game.Until(() => Game.Screen.Words.Contains("Talk to Ysolde"), 2);
        var coins = Profile.userCoin;
        MasterQuestHelper.ReportKills(2, 9);
        MasterQuestHelper.Report(QuestType.Talk, (int)NPCType.IntroNPC);
        MasterQuestHelper.ReportKills(3, 9);
        Assert.Empty(Profile.userFinishQuest);

        MasterQuestHelper.ReportKills(2, 5);
        MasterQuestHelper.Report(QuestType.Purchase, (int)ItemType.NormalRune);
        int[] paid = [CoinsOf(60020000), CoinsOf(60030000)];
        Assert.Equal(coins + paid.Sum(), Profile.userCoin);
        foreach (var amount in paid)
            Game.Until(() => UIQuestResultHandler.instance.VisibleElements().OfType<Label>().Any(label => label.Shown == $"{amount}"), 15);
        Assert.Equal([60040000], Profile.masterQuestMap.Keys);

        static int CoinsOf(int quest) =>
            StaticMasterQuest
                .GetMasterQuest(quest)!
                .questRewardMap.Values.Single(static reward => reward.itemType == ItemType.Coin)
                .itemPurchaseCost;
    }

    [Fact]
    public void A_quest_that_no_panel_has_handed_out_yet_counts_what_is_done_for_it()
    {
        Profile.userIntroStep = 12;
        MasterQuestHelper.Report(QuestType.Purchase, (int)ItemType.NormalRune);
        Assert.Equal([60030000], Profile.userFinishQuest);
    }

    [Theory]
    [InlineData(4, false, false)]
    [InlineData(5, false, true)]
    [InlineData(5, true, true)]
    public void A_filled_achievement_is_announced_at_home(int progress, bool isInBasement, bool isCelebrated)
    {
        OpenNewFunction.EnableNewFunction(NewFunctionType.Archievement);
        if (isInBasement)
            Game.Press("Basement");
        Game.Until(static () => !MapManager.onLoading);
        Achievements.AddProgress(AchievementType.NormalMission_FinishedCount, progress);
        Game.Run(4);
        Assert.Equal(isCelebrated, Game.Screen.Words.Contains("Achievement complete"));
    }

    [Theory]
    [InlineData("check#20#500", 20, 1)]
    [InlineData("forged#20#500", 0, 2)]
    [InlineData("check#2000000#0", 0, 2)]
    [InlineData("check#x", 0, 2)]
    [InlineData(null, 0, 2)]
    public void A_promo_code_pays_once_and_only_for_a_sound_reply(string? reply, int gems, int requests)
    {
        const string phrase = "phrase",
            salt = "0123456789",
            vector = "0123456789abcdef";
        using var cipher = Aes.Create();
        cipher.Key = Rfc2898DeriveBytes.Pbkdf2(phrase, Encoding.UTF8.GetBytes(salt), 65536, HashAlgorithmName.SHA1, 16);
        var body =
            reply == null ? null : Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(reply), Encoding.UTF8.GetBytes(vector)));
        var (asked, answer, before) = (new List<Uri>(), new TaskCompletionSource<string?>(), Profile.userGem);
        var server = new PromoServer(new("https://promo.test:8082"), new(phrase, salt, vector), "check")
        {
            Fetch = address =>
            {
                asked.Add(address);
                return answer.Task;
            },
        };

        Enter("a&b$c");
        Enter("a&b$c");
        answer.SetResult(body);
        CloseAll();
        Enter("a&b$c$again");
        Assert.Equal((before + gems, requests, "?UID=a%26b&PASSWD=c"), (Profile.userGem, asked.Count, asked[0].Query));

        void Enter(string code)
        {
            var page = new VL_PromoCode(server).Open();
            Game.Run(0.2f);
            page.VisibleElements().OfType<TextField>().Single().Text = code;
            Press(page, "Claim");
        }
    }
}
