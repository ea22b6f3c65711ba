using System.Runtime.CompilerServices;

namespace GreyBastion.Ui;

/// <summary>The gameplay analytics events. They are dropped while <see cref="AttributionAgent.IsValidData"/> is false.</summary>
public static class CloudAnalyticsManager
{
    private const int AdSkippedType = 99;

    /// <summary>Reports a request for a new guest account.</summary>
    public static void RegistryRequest() => Count();

    /// <summary>Reports a completed registration.</summary>
    public static void RegistryReturn() => Count();

    /// <summary>Reports a guest login attempt.</summary>
    public static void GuestLoginRequest() => Count();

    /// <summary>Reports a completed guest login.</summary>
    public static void GuestLoginReturn() => Count();

    /// <summary>Reports a Facebook login attempt.</summary>
    public static void FacebookLoginRequest() => Count();

    /// <summary>Reports a completed Facebook login.</summary>
    public static void FacebookLoginReturn() => Count();

    /// <summary>Reports a Google login attempt.</summary>
    public static void GmailLoginRequest() => Count();

    /// <summary>Reports a completed Google login.</summary>
    public static void GmailLoginReturn() => Count();

    /// <summary>Reports a level cap raised with gems.</summary>
    public static void BreakMaxByGem(int usedGem) => Count(usedGem);

    /// <summary>Reports a level cap raised with coins.</summary>
    public static void BreakMaxByIngot(int usedCoin) => Count(usedCoin);

    /// <summary>Reports a payment in the secret shop.</summary>
    public static void RefreshPvpItemShop() => SendSpending("RefreshPvpItemShop", 0, ("RefreshPvpItemShop", 1));

    /// <summary>Reports the first clear of a mission.</summary>
    public static void FirstTimePassMission(int missionId) => Send("MissionCompleteEvent", ("Mission", missionId));

    /// <summary>Reports a revive paid with gems.</summary>
    public static void ReviveByGems(int missionId) => SendSpending("ReviveByGem", 0, ("Mission", missionId));

    /// <summary>Reports an ad watched for energy.</summary>
    public static void WatchVideoForEnergy()
    {
        Count(SaveDataManager.GetProfile().SkippedAdTime >= 1 ? AdSkippedType : 1);
        AttributionAgent.SubmitWatchAds();
    }

    /// <summary>Reports an ad that was not shown; the one event that passes a closed gate.</summary>
    public static void SkippedAd() => Analytics.Report(sink => sink.CustomEvent("Ptest", []));

    /// <summary>Reports energy bought with gems.</summary>
    public static void SpendGemForEnergy() => SendSpending("SpendGemForEnergy", 0, ("SpendGemForEnergy", 1));

    /// <summary>Reports bag slots bought with gems.</summary>
    public static void BuyBagCapacity(double gem) => SendSpending("BuyBagCapacity", gem, ("SpendGemForBag", gem));

    /// <summary>Reports gems spent on a fuse.</summary>
    public static void ForgeUsedGemAmount(int usedGemAmount) => Send("ForgeUsedGemAmount", ("usedGemAmount", usedGemAmount));

    /// <summary>Reports the start of a fuse.</summary>
    public static void ForgeStart(bool isInstant) => Send("ForgeStart", ("ForgeStartType", isInstant ? 1 : 0));

    /// <summary>Reports a draw; a premium one when <paramref name="GemorGold"/> is 1.</summary>
    public static void DrawItem(string itemType, int spentAmount, int GemorGold)
    {
        if (GemorGold == 1)
            DrawPremiumItem(itemType, spentAmount);
        else
            Send("DrawItem", ("DrawType", itemType), ("NumberDraw", spentAmount));
    }

    /// <summary>Reports a premium draw.</summary>
    public static void DrawPremiumItem(string itemType, int spentAmount) =>
        SendSpending("DrawPremiumItem", 0, ("DrawType", itemType), ("NumberDraw", spentAmount));

    /// <summary>Reports a reroll of add-ons.</summary>
    public static void WashAttribute(string itemType, int useGemOrItem, int gemUse)
    {
        Send("WashAttribute", ("DrawType", itemType), ("GEMorGold", useGemOrItem), ("GemUse", gemUse));
        if (useGemOrItem == 1)
            AttributionAgent.SubmitConsumeGem(gemUse, "WashAttribute");
    }

    /// <summary>Reports a paid reset of a mission's battle count.</summary>
    public static void ResetMissionCount(int missionId, double useGem) =>
        SendSpending("ResetMissionCount", useGem, ("MissionId", missionId), ("GemNumber", useGem));

    /// <summary>Reports a star upgrade: 0 timed, 1 instant.</summary>
    public static void UpgradeGearStar(string itemType, int usesGems) =>
        Send("UpgradeGearStar", ("ItemType", itemType), ("Instant", usesGems));

    /// <summary>Reports a locked chest opened with gems.</summary>
    public static void OpenRedChest(int missionId, double useGem) =>
        SendSpending("OpenRedChest", useGem, ("MissionId", missionId), ("GemUse", useGem));

    /// <summary>Sends an event named after the caller, with one parameter of the same name.</summary>
    private static void Count(int value = 1, [CallerMemberName] string name = "") => Send(name, (name, value));

    /// <param name="gems">The gems spent; 0 where the event doesn't know the amount.</param>
    private static void SendSpending(string name, double gems, params (string Key, object Value)[] parameters)
    {
        Send(name, parameters);
        AttributionAgent.SubmitConsumeGem((int)gems, name);
    }

    private static void Send(string name, params (string Key, object Value)[] parameters)
    {
        if (AttributionAgent.IsValidData())
            Analytics.Report(sink => sink.CustomEvent(name, parameters));
    }
}
