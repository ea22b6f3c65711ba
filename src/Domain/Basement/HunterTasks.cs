namespace GreyBastion.Domain;

/// <summary>The chain of hunter tasks. Progress is read from the warrior; only the number of claimed stages is stored.</summary>
public static class HunterTasks
{
    /// <summary>The stage that is worked on; null before the tasks begin and after the last one.</summary>
    public static BasementReward? Current(UserProfile profile) =>
        BasementProgress.HasHunterTasks(profile)
            ? StaticBasementRewardData.basementDict.GetValueOrDefault(profile.basementRewardId + 1)
            : null;

    /// <summary>A stage's two goals, with the warrior's progress.</summary>
    public static HunterGoal[] Goals(BasementReward stage, UserWarrior warrior) =>
        [
            new(stage.taskType1, stage.task1Value, Progress(stage.taskType1, warrior)),
            new(stage.taskType2, stage.task2Value, Progress(stage.taskType2, warrior)),
        ];

    /// <summary>Whether the current stage's reward waits.</summary>
    public static bool CanCollect(UserProfile profile) =>
        Current(profile) is { } stage && Goals(stage, profile.userWarriorMap[1]).All(static goal => goal.IsMet);

    /// <summary>Pays the current stage's gems and opens the next stage.</summary>
    /// <returns>The gems; 0 when its goals aren't met.</returns>
    public static int Collect(UserProfile profile)
    {
        if (!CanCollect(profile))
            return 0;
        var gems = Current(profile)!.rewardValue;
        profile.basementRewardId++;
        InventoryDataManager.AddItemToInventory(profile, StaticWeaponData.GEM_ITEMID, gems);
        return gems;
    }

    private static int Progress(BasementHunterTaskType kind, UserWarrior warrior) =>
        kind switch
        {
            BasementHunterTaskType.HunterLv => CommonUtil.HighestLevelOf(warrior),
            BasementHunterTaskType.WeaponLv => HighestLevel(GearSlot.Weapons, warrior),
            BasementHunterTaskType.EquipLv => HighestLevel(GearSlot.Armour, warrior),
            BasementHunterTaskType.InstallFirstAccessory or BasementHunterTaskType.InstallSecondAccessory =>
                warrior.warriorAccessorySlot.Values.Count(static bagId => bagId > 0),
            _ => 0,
        };

    private static int HighestLevel(IEnumerable<GearSlot> slots, UserWarrior warrior) =>
        slots.Max(slot => slot.ItemOf(warrior)?.itemMainLevel ?? 0);
}
