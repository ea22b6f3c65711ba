namespace GreyBastion.Domain;

/// <summary>Which features a player has unlocked: by the record in the profile's settings, or by progress.</summary>
public static class FeatureLocks
{
    /// <summary>A setting has only 32 bits, so the features from 100 on are kept in the next one.</summary>
    private const int FirstSetting = 333333,
        FeaturesPerSetting = 100;

    /// <summary>The mission whose win unlocks combat skills.</summary>
    public const int CombatSkillMission = 100104;

    /// <summary>The floor of the tower whose boss guards the hard floors.</summary>
    public const int HardModeFloor = 3;

    private const int CardBagMission = 100205,
        QuestMission = 100105,
        DailyTaskMission = 100204,
        MissionsBeforeGoals = 3,
        FirstRuneStep = 9;

    /// <summary>Whether the feature is set in the unlock record.</summary>
    public static bool CheckContainBit(UserProfile profile, NewFunctionType feature) =>
        ServerCommon.GetUserSetting(profile, SettingOf(feature)).ContainBit(BitOf(feature));

    /// <summary>Sets the feature in the unlock record.</summary>
    public static void Unlock(UserProfile profile, NewFunctionType feature) =>
        ServerCommon.SetUserSetting(
            profile,
            SettingOf(feature),
            ServerCommon.GetUserSetting(profile, SettingOf(feature)) | 1 << BitOf(feature)
        );

    /// <summary>Whether the player may use the feature, by its record or by progress.</summary>
    public static bool IsOpen(UserProfile profile, NewFunctionType feature) =>
        CheckContainBit(profile, feature)
        || feature switch
        {
            NewFunctionType.Bag => profile.userIntroStep >= 0,
            NewFunctionType.CombatSkill => profile.userMissionData.ContainsKey(CombatSkillMission),
            NewFunctionType.SkillTree or NewFunctionType.Archievement => profile.userIntroStep > 5,
            NewFunctionType.CardBag => profile.userIntroStep > 9 || profile.userMissionData.ContainsKey(CardBagMission),
            NewFunctionType.LeftPanel_MainMission => profile.userMissionData.ContainsKey(QuestMission),
            NewFunctionType.LeftPanel_DailyMission => profile.userMissionData.ContainsKey(DailyTaskMission),
            NewFunctionType.LeftPanel_Training => profile.userMissionData.Count > MissionsBeforeGoals,
            NewFunctionType.SupplyPortal or NewFunctionType.DailyReward => BasementProgress.HasGiftBox(profile),
            NewFunctionType.RuneTutor => profile.userIntroStep >= FirstRuneStep,
            NewFunctionType.DarkMode => TowerProgress.ScoreOf(profile, TowerProgress.BossMission(HardModeFloor)) > 0,
            NewFunctionType.Invasion => BasementProgress.HasInvasions(profile),
            _ => false,
        };

    private static int SettingOf(NewFunctionType feature) => FirstSetting + (int)feature / FeaturesPerSetting;

    private static int BitOf(NewFunctionType feature) => (int)feature % FeaturesPerSetting;
}
