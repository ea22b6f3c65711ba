/*
 * Supplies a beginner's and an advanced player's profile to draw and test pages with. The beginner
 * is made anew on each call. The advanced one is costly, so it is built once, kept as JSON and
 * read back into a new object per call; a caller may change its profile without touching
 * another's. Building either goes through WithClock, since dates are needed even when no game
 * runs.
 */
namespace GreyBastion.Desktop;

/// <summary>The two players with whom every page is drawn and tested.</summary>
public static class SampleProfiles
{
    /// <summary>A name of the greatest length, for which every page must have room.</summary>
    private const string LongestName = "Wilhelmina Hammerman";

    /// <summary>
    /// The first is the mission the rich player has reached but not finished; the second is the
    /// most pieces of one item or card handed out at a time.
    /// </summary>
    private const int RichMission = 100801,
        StackSize = 25;

    /// <summary>
    /// Lazy runs the factory once even when several threads ask together, and only the bytes are
    /// shared.
    /// </summary>
    private static readonly Lazy<ReadOnlyMemory<byte>> rich = new(static () => WithClock(static () => MyJsonConverter.ToUtf8(MakeRich())));

    /// <summary>A player who has just begun.</summary>
    public static UserProfile New()
    {
        var profile = WithClock(static () => UserIntroManager.InitializeNewPlayer(1));
        profile.userWarriorMap[1].SetBackStaticContent();
        return profile;
    }

    /// <summary>A player halfway up the tower, with plenty of every currency and things of every kind.</summary>
    public static UserProfile Rich()
    {
        var profile = new UserProfile();
        MyJsonConverter.JsonToClass(profile, rich.Value);
        profile.userWarriorMap[1].SetBackStaticContent();
        return profile;
    }

    /// <summary>A new player's dates come from a game's clock, even before the game starts.</summary>
    public static T WithClock<T>(Func<T> make)
    {
        // Borrows a temporary world only if none is running, and disposes it after make returns.
        // The result must therefore be complete by then, not a lazy sequence that still needs the
        // clock.
        using var world = World.IsRunning ? null : new World();
        return make();
    }

    private static UserProfile MakeRich()
    {
        var profile = ProgressedProfile.Before(RichMission);
        (profile.userCoin, profile.userGem, profile.playerEnergy) = (12_345_678, 98_765, profile.getPlayerEnergyMax());
        profile.userDisplayName = profile.userWarriorMap[1].warriorName = LongestName;
        profile.userWarriorMap[1].warriorMorph = new WarriorLook(profile.userWarriorMap[1]).Morph;
        profile.AddPvpCash(8_000);

        // The daily popups would get in the way of every script.
        profile.lastServerDate = profile.userSettingMap[DailyLoginManager.OfferedSetting] = int.MaxValue;
        // Moves the last taking of the offline reward back by one day.
        profile.userCountDown[(int)VL_CountItem.Offline_LastTakeTime] -= TimeSpan.TicksPerDay;
        profile.userSettingMap[MainQuest.mainMissionProgress] = 2;
        profile.userAchievementMap[AchievementType.General_UpgradedWeapon].achievementProgress = 5;
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillEnemy, 50);
        DailyTasks.AddDailyMileStone(profile, DailyMission.FinishMission, 4);
        profile.userSettingMap[DailyTasks.SettingOf(DailyMission.KillBoss)] = DailyTasks.Collected;
        // Each gift takes the next id, so lastGiftId ends as the id of the last one added.
        foreach (var gift in (GiftID[])[GiftID.DailySupportPack_PACK, GiftID.DailyGemPack_Gem])
            profile.mailingGifts.Add(
                new()
                {
                    id = ++profile.lastGiftId,
                    gid = gift,
                    t = GiftType.MonthCard,
                }
            );
        FeatureLocks.Unlock(profile, NewFunctionType.DarkMode);
        profile.adventureLastArea = 6;
        profile.userReachFloor = MissionIds.ConvertToFloorIdByMissionId(RichMission);
        // Both bounds are exclusive: the missions before RichMission get a record, RichMission
        // itself gets none here.
        foreach (var mission in StaticMapMissionData.mapMission.Keys.Where(static id => id is > 100_000 and < RichMission))
            profile.userMissionData[mission] = 5;
        StoryLadder.Advance(profile);
        // Levels fall from 10 for the first skill to 4 for the seventh, each capped at what that
        // skill allows.
        foreach (var (index, skill) in QP_CombatTreeRule.Skills.Take(7).Index())
            profile.userSkillTree[skill] = new SkillTreeData { level = Math.Min(10 - index, QP_CombatTreeRule.RetuenMaxLevel(skill)) };
        profile.userWarriorMap[1].combatSlot = new() { [0] = (int)SkillTreeType.Skill_Grenade, [1] = (int)SkillTreeType.Skill_TotalShield };
        // The three tables are joined before numbering, so the index runs on through them and
        // Upgraded keeps varying its values.
        var gear = Spread(StaticWeaponData.weaponMap.Keys, 40).Concat(Spread(StaticWeaponData.equipMap.Keys, 40));
        foreach (var (index, id) in gear.Concat(Spread(StaticWeaponData.accessoryMap.Keys, 12)).Index())
            profile.AddThisGameItem(Upgraded(DisplayItems.Of(id)!, index));
        // Ids without a display item are skipped, and the amount is cut to the room left: with
        // room for 10, 10 are added instead of 25.
        var stacks = StaticWeaponData.itemMap.Values.Where(IsKeptInBag).Select(static item => item.itemId);
        foreach (var id in stacks.Concat(Spread(StaticRuneData.stoneMap.Keys, 20)))
            if (DisplayItems.Of(id) is { } stack)
                profile.AddThisGameItem(DisplayItems.Of(id, Math.Min(StackSize, InventoryDataManager.RoomFor(profile, stack))));
        foreach (var id in Spread(StaticCardData.cardIdList, 30))
            InventoryDataManager.AddSkillCardToInventory(profile.userWarriorMap[1], id, 1, StackSize);
        // The best card, which the card page shows first, is in the team.
        var best = profile
            .userWarriorMap[1]
            .skillCard.Values.OrderByDescending(static card => (card.cardStar > 0, card.rarity, card.level));
        // Ties are broken by card id, so the same two cards are chosen each time. ToArray settles
        // the choice before the first card is placed; they go into slots 1 and 2.
        foreach (var (index, card) in best.ThenBy(static card => card.cardId).Take(2).ToArray().Index())
            CardSlots.Place(profile.userWarriorMap[1], index + 1, card.cardId);
        return profile;
    }

    /// <summary>About so many ids, spread evenly over a table.</summary>
    private static IEnumerable<int> Spread(IEnumerable<int> ids, int count)
    {
        // Takes each n-th id in ascending order, n being the whole part of length / count. 200 ids
        // for 40 give n = 5 and 40 ids; 100 give n = 2 and 50; a table of 30 would give n = 0,
        // which is raised to 1, so all 30 come back.
        var all = ids.Order().ToArray();
        return all.Where((_, index) => index % Math.Max(1, all.Length / count) == 0);
    }

    /// <summary>
    /// Leaves out the id range from COIN_ITEMID to 7010, both ends included, and three item types.
    /// </summary>
    private static bool IsKeptInBag(GameItem item) =>
        item.itemId is not (>= StaticWeaponData.COIN_ITEMID and <= 7010)
        && item.itemType is not (ItemType.Emoji or ItemType.HeadIcon or ItemType.Potion);

    private static GameItem Upgraded(GameItem item, int index)
    {
        // Index 0 gives level 1, index 1 level 8, index 6 level 3. The remainder keeps levels
        // between 1 and 40, within the cap set next, and 40 neighbours in a row all differ.
        item.setItemMainLevel(1 + index * 7 % 40);
        item.setMaxLevelCap(40);
        item.quality = index % 5;
        item.itemResearchLv = index % 3 == 0 ? 1 : 0;
        item.isLocked = index % 11 == 0;
        item.isNewItem = index % 7 == 0;
        item.SetBackStaticContent();
        return item;
    }
}
