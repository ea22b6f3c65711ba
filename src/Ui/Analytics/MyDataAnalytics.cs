namespace GreyBastion.Ui;

/// <summary>Reports entered and completed levels to install attribution.</summary>
public sealed class MyDataAnalytics
{
    private const int DarkZoneOffset = 100;

    private static readonly WorldLocal<MyDataAnalytics> lastEntry = new(static () => new MyDataAnalytics());

    private int area;
    private int level;

    /// <summary>Reports that the player enters a level.</summary>
    public static void SendLevelEnter(int area, int lv, bool isDark)
    {
        lastEntry.Value = new() { area = isDark ? area + DarkZoneOffset : area, level = lv };
        Send("Enter_");
    }

    /// <summary>Reports the last entered level as completed, whichever mission ended.</summary>
    public static void SendLevelComplete() => Send("Complete");

    private static void Send(string prefix) =>
        Analytics.Report(sink => sink.AttributionEvent($"{prefix}{lastEntry.Value.area}_{lastEntry.Value.level}", "1"));
}
