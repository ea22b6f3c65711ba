namespace GreyBastion.Tests;

/// <summary>Every reward brings as much to a player whose bags and stacks are full as to one with room.</summary>
public sealed class RewardTests : RequestFixture
{
    private const int Sword = 11102,
        Mission = 100101;

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    [Fact]
    public void Nothing_is_lost_to_full_bags()
    {
        Prepare();
        var start = Profile;
        foreach (var (name, claim) in Sources())
        {
            var (expected, gained) = (GainFrom(claim, isFull: false), GainFrom(claim, isFull: true));
            Assert.True(expected.Count > 0, $"{name} paid nothing");
            // A claim may also wait until there is room.
            if (gained.Count == 0)
            {
                Warrior.warriorGearSlot.Clear();
                gained = GainFrom(claim);
            }
            Assert.True(expected.SequenceEqual(gained), $"{name}: {string.Join(' ', expected)} became {string.Join(' ', gained)}");
        }

        SortedDictionary<int, long> GainFrom(Action claim, bool? isFull = null)
        {
            if (isFull is { } wanted)
            {
                SaveDataManager.SetProfile(Clone.DeepClone(start));
                Warrior.SetBackStaticContent();
                Fill(wanted);
            }
            var before = Owned();
            claim();
            Screen.Wait(1);
            PageStack.Pages.ToList().ForEach(static page => page.Close());
            return new(
                Owned()
                    .Where(item => item.Value != before.GetValueOrDefault(item.Key))
                    .ToDictionary(item => item.Key, item => item.Value - before.GetValueOrDefault(item.Key))
            );
        }
    }

    /// <summary>Everything is earned but not claimed.</summary>
    private static void Prepare()
    {
        (Profile.userCoin, Profile.battlePassKill, Profile.haveBattlePass) = (1_000_000, 9000, true);
        foreach (var task in DailyTasks.Offered(isSolo: true))
            DailyTasks.AddDailyMileStone(Profile, task.Kind, task.Required);
        foreach (var (index, gift) in new[] { GiftID.DailySupportPack_PACK, GiftID.DailyTrainingPack_PACK, GiftID.Rarity4Weapon }.Index())
            Profile.mailingGifts.Add(
                new()
                {
                    id = index + 1,
                    gid = gift,
                    ab = VL_TimeUtils.Now.AddDays(1).Ticks,
                }
            );
        InventoryDataManager.AddSkillCardToInventory(24001, 5, 600);
    }

    private static void Fill(bool isFull)
    {
        foreach (var item in StaticWeaponData.itemMap.Values.Concat<GameItem>(StaticRuneData.stoneMap.Values))
            if (CommonUtil.GetMaxCarryNumber(Profile, item) is > 1 and < 99999 and var limit)
                Warrior.warriorItemSlot[item.itemId] = DisplayItems.Of(item.itemId, isFull ? limit : 2)!;
        for (var key = 1000; isFull && key < 2000; key++)
            Warrior.warriorGearSlot[key] = new GameWeapon { bagId = key };
    }

    /// <summary>How many pieces of each item the player has anywhere; all gear counts as one kind, because some of it is random.</summary>
    private static Dictionary<int, long> Owned() =>
        Profile
            .userItemInMail.Values.Concat(Warrior.warriorItemSlot.Values)
            .Concat(Warrior.warriorGearSlot.Values)
            .GroupBy(static item => item.IsGear ? Sword : item.itemId, static item => (long)Math.Max(1, item.carryNumber))
            .Append(Amount(StaticWeaponData.COIN_ITEMID, Profile.userCoin))
            .Append(Amount(StaticWeaponData.GEM_ITEMID, Profile.userGem))
            .ToDictionary(static kind => kind.Key, static kind => kind.Sum());

    private static IGrouping<int, long> Amount(int id, double amount) => new[] { (long)amount }.GroupBy(_ => id).Single();

    private IEnumerable<(string Name, Action Claim)> Sources()
    {
        yield return ("A mission", static () => Win(Sword, 9911, 9911, 20101, StaticWeaponData.POTION_ID));
        yield return (
            "A victory box",
            static () =>
            {
                Win();
                (Profile.gameTracker.lastSeed, Profile.gameTracker.drawItem) = (7, []);
                GameMissionManager.OpenVictoryBox(Mission, 1);
            }
        );
        yield return ("A supply box", static () => InventoryUseManager.HandleUseItemRequest(8519, 1, out _));
        yield return (
            "Salvage",
            static () =>
            {
                var sword = Warrior.warriorGearSlot[500] = Goods.MakeGear(Sword, 20);
                sword.bagId = 500;
                InventoryUseManager.HandleDecomposeItem([sword], out _);
            }
        );
        yield return ("Spare cards", () => Send(ActionType.RequestCombineAllPuzzle));
        foreach (var task in DailyTasks.Offered(isSolo: true))
            yield return ($"The task {task.Kind}", () => Send(ActionType.RequestToGetDailyReward, $"{(int)task.Kind}"));
        yield return (
            "The milestones",
            static () =>
            {
                for (var index = 0; index < DailyMilestones.Count; index++)
                    MessageQuestRewardHandler.SendGetDailyMilestone(index, static () => { });
            }
        );
        for (var tier = 0; tier < BattlePass.RewardedTiers; tier++)
        {
            var number = tier;
            yield return ($"Tier {tier}", () => (BattlePass.Claim(number, isVip: false), BattlePass.Claim(number, isVip: true)).ToString());
        }
        foreach (var gift in Profile.mailingGifts.Select(static gift => gift.id).ToList())
            yield return ($"Mail {gift}", () => Send(ActionType.ClaimThisGift, $"{gift}"));
        yield return ("The daily supply", () => Send(ActionType.GetFreeDailySupply));
        yield return ("The monthly calendar", () => Send(ActionType.ClaimDailyLoginReward));
        yield return ("The gift calendar", () => Send(ActionType.RequestBasementDailyReward));
        yield return ("The weekly event", static () => EventWeekGifts.Current().Claim(0));
    }

    private static void Win(params int[] loot)
    {
        GameMissionManager.StartMission(StaticMapMissionData.GetMissionById(Mission)!);
        GameMissionManager.CompleteMission(new(Mission) { Loot = [.. loot], Score = MissionRules.ThreeStars });
    }
}
