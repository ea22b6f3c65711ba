namespace GreyBastion.Game;

/// <summary>The pages that open by themselves in the hub, one a visit.</summary>
internal static class HubPopups
{
    private const int DailySupplyMission = 100103,
        ReviewMission = 100305;

    /// <summary>What was offered today in this run: a prompt that was dismissed without an answer must not come straight back.</summary>
    private static readonly PlayerLocal<HashSet<(HubSlot, int Day)>> offered = new(static () => []);

    /// <summary>Opens the first popup that is due; false when there is none.</summary>
    public static bool OpenDue()
    {
        if (GameMissionManager.MissionWithFreeBox is { } won)
        {
            VictoryRewardDialog.OfferHeldItem(() => UIRandomLoot.ShowLoot(won));
            return true;
        }
        if (OpenNewFunction.AnnounceProgress())
            return true;
        var (profile, today) = (SaveDataManager.GetProfile(), DayStamp.Today);
        if (
            profile.starterPackState == StarterPackState.NotOffered
            && ZN_PurchaseCenter.IsOpen
            && Unlocked(HubSlot.StarterPack, MissionIds.First) is { } pack
        )
        {
            profile.starterPackState = StarterPackState.Offered;
            Open(pack);
        }
        else if (
            !profile.hasAskedReview
            && HubButtons.IsShown(HubSlot.ReviewPrompt)
            && Unlocked(HubSlot.ReviewPrompt, ReviewMission) is { } review
            && offered.Value.Add((HubSlot.ReviewPrompt, today))
        )
            Open(review);
        else if (
            profile.lastServerDate < today
            && Unlocked(HubSlot.DailySupply, DailySupplyMission) is { } supply
            && offered.Value.Add((HubSlot.DailySupply, today))
        )
            Open(supply);
        else if (
            MonthlyRewardList.IsReady(profile)
            && ServerCommon.GetUserSetting(profile, DailyLoginManager.OfferedSetting) < today
            && Unlocked(HubSlot.MonthlyCalendar, DailySupplyMission) is { } calendar
        )
        {
            ServerCommon.SetUserSetting(profile, DailyLoginManager.OfferedSetting, today);
            Open(calendar);
        }
        else
            return false;
        return true;
    }

    private static HubLink? Unlocked(HubSlot slot, int missionId) =>
        SaveDataManager.GetProfile().userMissionData.ContainsKey(missionId) ? HubButtons.Find(slot) : null;

    private static void Open(HubLink link)
    {
        SaveDataManager.SaveUserProfile_Locally();
        link.Open();
    }
}
