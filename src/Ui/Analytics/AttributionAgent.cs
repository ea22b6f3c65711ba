using System.Runtime.CompilerServices;

namespace GreyBastion.Ui;

/// <summary>The gate of the detailed analytics events, and the milestones that are reported to install attribution.</summary>
public static class AttributionAgent
{
    /// <summary>Whether detailed events are reported; false unless a sink asks for them.</summary>
    public static bool IsValidData() => Analytics.Sink is { WantsDetails: true };

    /// <summary>Reports a new registration.</summary>
    public static void SubmitCompleteRegistration() => Submit(1);

    /// <summary>Reports a step of the first run.</summary>
    public static void SubmitTutorStatus(AnalyticEnum step) => Submit(step);

    /// <summary>Reports the first clear of a mission.</summary>
    public static void SubmitMissionComplete(int mission) => Submit(mission);

    /// <summary>Reports the end of the intro mission.</summary>
    public static void SubmitCompleteMission(int mission) => Submit(mission);

    /// <summary>Reports a level-up.</summary>
    public static void SubmitAchievedLevel(int level) => Submit(level);

    /// <summary>Reports that the player chose to rate the game.</summary>
    public static void SubmitClickRate() => Submit(1);

    /// <summary>Reports a real-money purchase.</summary>
    public static void SubmitPurchaseSucceed(float value, string productId) => Submit($"{productId}:{value}");

    /// <summary>Reports a watched ad.</summary>
    public static void SubmitWatchAds() => Submit(1);

    /// <summary>Reports spent gems, and on what.</summary>
    public static void SubmitConsumeGem(int gem, string eventName) => Submit($"{eventName}:{gem}");

    private static void Submit(object value, [CallerMemberName] string name = "")
    {
        if (IsValidData())
            Analytics.Report(sink => sink.AttributionEvent(name, $"{value}"));
    }
}
