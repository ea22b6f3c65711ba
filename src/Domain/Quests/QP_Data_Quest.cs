namespace GreyBastion.Domain;

/// <summary>A task of the main quest.</summary>
/// <param name="taskType">What it measures.</param>
/// <param name="requiredNumber">A floor, a power, a number of pieces or a level.</param>
public sealed record QP_Data_Quest(MainMissionTask taskType, int requiredNumber)
{
    private const int BossSession = 5;

    /// <summary>The lowest rarity that counts; null unless the task is about rarity.</summary>
    public RarityType? Rarity =>
        taskType switch
        {
            MainMissionTask.NumberOfRankSR => RarityType.Heroic,
            >= MainMissionTask.NumberOfRankS and <= MainMissionTask.NumberOfRankD => RarityType.Legendary
                - (taskType - MainMissionTask.NumberOfRankS),
            _ => null,
        };

    /// <summary>The measure that completes it.</summary>
    public int Target =>
        taskType switch
        {
            MainMissionTask.FinishArea => 1,
            MainMissionTask.FiveGearOverLevel => 5,
            MainMissionTask.TenGearOveLevel => 10,
            _ => requiredNumber,
        };

    /// <summary>How far the player is.</summary>
    public int Measure(UserProfile profile)
    {
        var warrior = profile.userWarriorMap[1];
        var bossMission = MissionIds.MISSION_INIT_VAL + MissionIds.MISSION_FLOOR_INIT_VAL * requiredNumber + BossSession;
        return taskType switch
        {
            MainMissionTask.FinishArea => profile.userMissionData.ContainsKey(bossMission) ? 1 : 0,
            MainMissionTask.MinPower => Rounding.Nearest(QP_WarriorHelper.SheetOf(warrior).power),
            MainMissionTask.CharacterLevel => CommonUtil.HighestLevelOf(warrior),
            MainMissionTask.FiveGearOverLevel or MainMissionTask.TenGearOveLevel => GearSlot
                .Worn(warrior)
                .Count(item => item.itemMainLevel >= requiredNumber),
            _ => GearSlot.Worn(warrior).Count(item => item.itemRarity >= Rarity),
        };
    }

    /// <summary>Whether the task holds now.</summary>
    public bool IsComplete(UserProfile profile) => Measure(profile) >= Target;
}
