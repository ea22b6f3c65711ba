namespace GreyBastion.Domain;

/// <summary>The beginner's goals, which are reached one after the other. What was done before a goal's turn counts too.</summary>
public static class TutorMissionHelper
{
    private const int ProgressSetting = 2200,
        ReturnedPointsSetting = 2201;

    private const string Rows = """
        goal           target  rewards
        WinMissions    5       7001×500,9911×10
        SpendPoints    3       7003×10
        UpgradeGear    1       7001×500
        LearnSkill     1       7003×10
        OpenChests     5       9911×10,9921×10
        Salvage        1       7001×800
        CombineStones  1       7003×20
        DefeatBosses   3       8508×1
        Finish         1       8502×1,7003×50
        """;

    /// <summary>All goals, in order.</summary>
    public static IReadOnlyList<TutorMission> listOfTutorMission { get; } =
    [.. Sheet.Read(Rows).Select(static row => new TutorMission(row.Named<TutorGoal>("goal"), row["target"], row.Rewards("rewards")))];

    /// <summary>The index of the current goal; the number of goals when all are claimed.</summary>
    public static int GetTutorCode(UserProfile profile) => ServerCommon.GetUserSetting(profile, ProgressSetting);

    /// <summary>Makes a goal the current one.</summary>
    public static void SetTutorCode(UserProfile profile, int index) => ServerCommon.SetUserSetting(profile, ProgressSetting, index);

    /// <summary>Remembers attribute points that a reset takes back, so that they still count as spent.</summary>
    public static void NoteReturnedPoints(UserProfile profile, int points) =>
        ServerCommon.SetUserSetting(profile, ReturnedPointsSetting, ServerCommon.GetUserSetting(profile, ReturnedPointsSetting) + points);

    /// <summary>The progress on a goal, and what completes it.</summary>
    public static int GetTutorGenericProgress(UserProfile profile, int index, out int requireTotal)
    {
        requireTotal = listOfTutorMission[index].Target;
        return listOfTutorMission[index].tutorType switch
        {
            TutorGoal.WinMissions => Math.Max(
                (int)profile.GetOverallCounter(CounterType.MainQuestFinishedTotal),
                profile.userMissionData.Keys.Count(static id => id >= MissionIds.First) // Contracts won before they counted.
            ),
            TutorGoal.SpendPoints => profile.userWarriorMap[StaticHelper.WarriorKey].allocatedLevelPoint
                + ServerCommon.GetUserSetting(profile, ReturnedPointsSetting),
            TutorGoal.UpgradeGear => (int)profile.GetOverallCounter(CounterType.UpgradeGearTotal),
            TutorGoal.LearnSkill => profile.userSkillTree.Count(static skill => (int)skill.Key >= 100 && skill.Value.level > 0),
            TutorGoal.OpenChests => Count(AchievementType.NormalMission_OpenedTreasureBox)
                + Count(AchievementType.ExploreOutside_OpenedTreasureBox),
            TutorGoal.Salvage => Count(AchievementType.General_DecomposeWeapon) + Count(AchievementType.General_DecomposeEquipment),
            TutorGoal.CombineStones => Enumerable
                .Range(0, UpgradeMaterialManager.Tiers)
                .Sum(tier => (int)profile.GetOverallCounter(CounterType.UpgradeMaterial_Rarity_2 + tier)),
            TutorGoal.DefeatBosses => (int)profile.GetOverallCounter(CounterType.BossKilledTotal),
            _ => requireTotal,
        };

        int Count(AchievementType type) => profile.userAchievementMap.GetValueOrDefault(type)?.achievementProgress ?? 0;
    }

    /// <summary>Whether a goal is ahead or unfinished, claimable, or claimed.</summary>
    public static RewardState State(UserProfile profile, int index) =>
        Rewards.StateOf(
            index < GetTutorCode(profile),
            index == GetTutorCode(profile) && GetTutorGenericProgress(profile, index, out var target) >= target
        );
}
